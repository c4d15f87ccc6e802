using vantex.geom;

namespace pellatrove.tutorial.blockerData;

/// <summary>A circular hole in the dimmed screen of the tutorial.</summary>
[NotBuiltYet]
public class CircleBlockerData
{
    public Point global;
}
