using vantex.geom;

namespace rigwell.objects;

/// <summary>A part of an armature that can be hit.</summary>
public interface IAreaData
{
    void dispose();
}

/// <inheritdoc cref="IAreaData"/>
public abstract class AreaData : IAreaData
{
    public string name = "";
    public float width;
    public float height;
    public DBTransform transform = new();
    public Point pivot = new(0, 0);

    public virtual void dispose() => (transform, pivot) = (null!, null!);
}

/// <inheritdoc cref="IAreaData"/>
public class EllipseData : AreaData;

/// <inheritdoc cref="IAreaData"/>
public class RectangleData : AreaData;
