using System.Collections.Generic;
using pellatrove.game.controllers;

namespace pellatrove.game.core.controllers.platform;

/// <summary>Moves the platforms of the board.</summary>
[NotBuiltYet]
public class PlatformController : MechanicToCome
{
    /// <summary>Tells the platforms that wait for explosions.</summary>
    public virtual void update(List<Explosion> explosions)
    {
    }

    public virtual void setupSource()
    {
    }
}
