using vantex.geom;

namespace rigwell.objects;

/// <summary>What a parent hands down to those that hang on it.</summary>
/// <remarks>There is one for all: nobody keeps it beyond the update of one child.</remarks>
public class ParentTransformObject
{
    public static readonly ParentTransformObject helper = new();

    public DBTransform parentGlobalTransform;
    public Matrix parentGlobalTransformMatrix;

    public virtual ParentTransformObject setTo(DBTransform transform, Matrix matrix)
    {
        (parentGlobalTransform, parentGlobalTransformMatrix) = (transform, matrix);
        return this;
    }

    public virtual void release() => (parentGlobalTransform, parentGlobalTransformMatrix) = (null!, null!);
}
