using System.Collections.Generic;

namespace pellatrove.game.controllers;

/// <summary>Water that spreads over the board.</summary>
[NotBuiltYet]
public class WaterController : MechanicToCome
{
    /// <summary>Counts the destroyed water stones.</summary>
    public const string WATER_DESTROY = "water_destroy";

    public virtual void updateWaterCount(bool force = false)
    {
    }

    /// <summary>Water that an explosion step hit does not spread this turn.</summary>
    public virtual void update(List<Explosion> explosions)
    {
    }
}
