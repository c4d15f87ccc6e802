using System.Collections.Generic;
using pellatrove.game.requirements;

namespace pellatrove.game.core.controllers.bossFight;

/// <summary>The opponent that plays on the same board.</summary>
[NotBuiltYet]
public class BossAIController
{
    /// <summary>The opponent's goals that count stones, by the name of the kind that they count.</summary>
    public virtual Dictionary<string, LevelRequirement> bossStoneCheckers() => [];

    public virtual void update()
    {
    }
}
