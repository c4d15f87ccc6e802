using pellatrove.game.controllers;

namespace pellatrove.game.core.controllers.platform;

/// <summary>Trigger stones, which set platforms and conveyors going.</summary>
[NotBuiltYet]
public class PlatformTrigerStonesController : MechanicToCome
{
    public virtual void setupSource()
    {
    }
}
