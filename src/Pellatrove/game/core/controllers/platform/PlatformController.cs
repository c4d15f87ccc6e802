using System.Collections.Generic;

namespace pellatrove.game.core.controllers.platform;

/// <summary>Moves the platforms of the board.</summary>
[NotBuiltYet]
public class PlatformController
{
    /// <summary>Tells the platforms that wait for explosions.</summary>
    public virtual void update(List<Explosion> explosions)
    {
    }
}
