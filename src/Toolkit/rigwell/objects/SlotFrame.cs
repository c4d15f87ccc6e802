namespace rigwell.objects;

/// <summary>A key frame of a slot: which picture it shows, and in which colour.</summary>
public class SlotFrame : Frame
{
    /// <inheritdoc cref="TransformFrame.tweenEasing"/>
    public float tweenEasing = 10;

    /// <summary>Below 0 for nothing.</summary>
    public int displayIndex;

    public bool visible = true;

    /// <summary>NaN when the frame leaves it alone.</summary>
    public float zOrder = float.NaN;

    public ColorTransformLite? color;

    public virtual bool colorChanged =>
        color is not (null or { alphaMultiplier: 1, redMultiplier: 1, greenMultiplier: 1, blueMultiplier: 1 });
}
