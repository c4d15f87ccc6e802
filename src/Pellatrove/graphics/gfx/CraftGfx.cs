namespace pellatrove.graphics.gfx;

/// <summary>A crate.</summary>
[NotBuiltYet]
public class CraftGfx : ArmatureMultilevelGfx;
