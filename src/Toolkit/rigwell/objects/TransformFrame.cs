using vantex.geom;

namespace rigwell.objects;

/// <summary>A key frame of a bone.</summary>
public class TransformFrame : Frame
{
    /// <summary>Towards the next frame; 10 when the file gives none, NaN when nothing may move.</summary>
    /// <seealso cref="utils.MathUtil.getEaseValue"/>
    public float tweenEasing = 10;

    public int tweenRotate;
    public bool tweenScale;
    public bool visible = true;

    /// <summary>Seen from the armature. Only files with global transforms have it.</summary>
    public DBTransform global = new();

    public DBTransform transform = new();
    public Point pivot = new(0, 0);
    public Point scaleOffset = new(0, 0);
}
