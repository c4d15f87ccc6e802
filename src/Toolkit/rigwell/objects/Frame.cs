namespace rigwell.objects;

/// <summary>A key frame: from when and for how long it holds, and what it sets off.</summary>
public class Frame
{
    /// <summary>In milliseconds.</summary>
    public int position;

    /// <inheritdoc cref="position"/>
    public int duration;

    public string? action;
    public string? @event;
    public string? sound;
    public CurveData? curve;

    public virtual void dispose() { }
}
