using vantex.geom;

namespace rigwell.objects;

/// <summary>What a child needs of its parent while an armature is updated.</summary>
/// <remarks>There is one for all; nobody keeps it beyond the call that gave it.</remarks>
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
