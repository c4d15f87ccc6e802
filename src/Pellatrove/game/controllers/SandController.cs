using System.Collections.Generic;

namespace pellatrove.game.controllers;

/// <summary>Sand that creeps onto neighbouring stones.</summary>
[NotBuiltYet]
public class SandController : MechanicToCome
{
    /// <summary>Counts the stones that were freed of sand.</summary>
    public const string SAND_DESTROY = "destroySand_destroy";

    public virtual void updateSandCount(bool force = false)
    {
    }

    /// <summary>Sand that an explosion step hit does not creep this turn.</summary>
    public virtual void update(List<Explosion> explosions)
    {
    }
}
