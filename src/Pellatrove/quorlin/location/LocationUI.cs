using pellatrove.ui.constructor;

namespace pellatrove.quorlin.location;

/// <summary>The picture of a group of locations, built from the layout in their own pack.</summary>
[NotBuiltYet]
public class LocationUI(Location location) : UIConstructor
{
    public virtual Location location { get; } = location;
}
