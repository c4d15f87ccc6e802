namespace pellatrove.graphics.gfx;

/// <summary>A fish in ice.</summary>
[NotBuiltYet]
public class FishGfx : ArmatureMultilevelGfx;
