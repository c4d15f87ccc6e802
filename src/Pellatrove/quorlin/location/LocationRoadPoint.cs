using pellatrove.quorlin.animation;

namespace pellatrove.quorlin.location;

/// <summary>The button of a level on the map's road.</summary>
[NotBuiltYet]
public class LocationRoadPoint : RigwellAnimationClip;
