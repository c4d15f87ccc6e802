namespace pellatrove.graphics.gfx;

/// <summary>A flower that collects stones of certain colours.</summary>
[NotBuiltYet]
public class FlowerGfx : ArmatureGfx;
