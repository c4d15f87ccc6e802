using pellatrove.game;

namespace pellatrove.graphics.gfx;

/// <summary>A ghost that sits among the stones.</summary>
[NotBuiltYet]
public class GhostGfx : ArmatureMultilevelGfx
{
    public virtual void setGhostStone(GameStone stone)
    {
    }
}
