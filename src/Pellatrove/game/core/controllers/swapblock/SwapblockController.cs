using pellatrove.game.controllers;

namespace pellatrove.game.core.controllers.swapblock;

/// <summary>Barriers between cells that wander over the board.</summary>
[NotBuiltYet]
public class SwapblockController : MechanicToCome
{
    public virtual void setupSource()
    {
    }
}
