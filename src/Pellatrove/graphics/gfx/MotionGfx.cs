namespace pellatrove.graphics.gfx;

/// <summary>A stone that travels along a road.</summary>
[NotBuiltYet]
public class MotionGfx : ArmatureGfx;
