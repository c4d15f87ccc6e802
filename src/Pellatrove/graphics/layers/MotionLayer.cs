using pellatrove.game;

namespace pellatrove.graphics.layers;

/// <summary>The portals of the stones that travel.</summary>
[NotBuiltYet]
public class MotionLayer
{
    /// <summary>Shows that a portal has been hit.</summary>
    public virtual void explode(GameCell cell)
    {
    }
}
