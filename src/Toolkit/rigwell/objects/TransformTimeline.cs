using vantex.geom;

namespace rigwell.objects;

/// <summary>How one bone moves in an animation.</summary>
public class TransformTimeline : Timeline
{
    /// <summary>The bone's.</summary>
    public string name = "";

    /// <summary>Whether global frames have been brought into the space of the bone's parent.</summary>
    public bool transformed;

    public DBTransform originTransform = new();
    public Point originPivot = new(0, 0);
    public float offset;
}
