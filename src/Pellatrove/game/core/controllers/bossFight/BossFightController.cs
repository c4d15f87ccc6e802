using System.Collections.Generic;
using pellatrove.game.controllers;
using pellatrove.game.requirements;

namespace pellatrove.game.core.controllers.bossFight;

/// <summary>The fight against a boss.</summary>
[NotBuiltYet]
public class BossFightController : MechanicToCome
{
    public virtual bool isBossLevel => false;

    /// <summary>Counts what the tasks of the fight want.</summary>
    public virtual LevelCounter? bossCounter => null;

    /// <summary>The tasks of the moment, by their goals.</summary>
    public virtual Dictionary<LevelRequirement, BossFightData> active { get; } = [];

    public virtual bool isRequirementActive(LevelRequirement requirement) => false;
}
