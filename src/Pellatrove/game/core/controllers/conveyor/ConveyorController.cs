using System.Collections.Generic;
using pellatrove.game.controllers;

namespace pellatrove.game.core.controllers.conveyor;

/// <summary>Moves the conveyors of the board.</summary>
[NotBuiltYet]
public class ConveyorController : MechanicToCome
{
    /// <summary>Tells the conveyors that wait for explosions.</summary>
    public virtual void update(List<Explosion> explosions)
    {
    }

    public virtual void setupSource()
    {
    }
}
