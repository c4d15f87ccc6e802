using System.Collections.Generic;

namespace pellatrove.booster;

/// <summary>The boosters of a level.</summary>
[NotBuiltYet]
public class BoosterController
{
    public static readonly List<string> BOOSTERS_MOVES_LIST = ["bonusMoves", "bonusAskedMoves", "bonus_moves_wand"];

    /// <summary>Whether a booster brings more moves.</summary>
    public static bool isBonusMoves(string? name) => name != null && BOOSTERS_MOVES_LIST.Contains(name);

    /// <summary>Takes the chosen start boosters off the player's stock.</summary>
    public virtual void useStartBoosters()
    {
    }

    /// <summary>Whether the player is using one.</summary>
    public virtual bool isHandler() => false;
}
