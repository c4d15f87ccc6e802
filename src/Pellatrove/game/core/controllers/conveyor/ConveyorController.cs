using System.Collections.Generic;

namespace pellatrove.game.core.controllers.conveyor;

/// <summary>Moves the conveyors of the board.</summary>
[NotBuiltYet]
public class ConveyorController
{
    /// <summary>Tells the conveyors that wait for explosions.</summary>
    public virtual void update(List<Explosion> explosions)
    {
    }
}
