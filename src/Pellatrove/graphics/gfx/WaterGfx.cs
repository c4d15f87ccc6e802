namespace pellatrove.graphics.gfx;

/// <summary>Water that spreads over the board.</summary>
[NotBuiltYet]
public class WaterGfx : ArmatureMultilevelGfx;
