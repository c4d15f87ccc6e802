namespace pellatrove.graphics.gfx;

/// <summary>A net without a stone.</summary>
[NotBuiltYet]
public class EmptyNetGfx : ArmatureMultilevelGfx;
