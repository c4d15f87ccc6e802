using System.Collections.Generic;
using pellatrove.ui.field.interfaces;

namespace pellatrove.booster;

/// <summary>The boosters of a level.</summary>
[NotBuiltYet]
public class BoosterController
{
    public static readonly List<string> BOOSTERS_LIST =
    [
        "wand", "move", "paw", "bonusMoves", "bonusAskedMoves", "lollipop", "makeSuper", "makeIceCream", "explodeSquare",
    ];

    /// <summary>Those that are used on the board.</summary>
    public static readonly List<string> BOOSTERS_FIELD_LIST = ["wand", "move", "paw", "lollipop"];

    public static readonly List<string> BOOSTERS_MOVES_LIST = ["bonusMoves", "bonusAskedMoves", "bonus_moves_wand"];

    /// <summary>Whether a booster brings more moves.</summary>
    public static bool isBonusMoves(string? name) => name != null && BOOSTERS_MOVES_LIST.Contains(name);

    /// <summary>The buttons of the level.</summary>
    public virtual IBoostersPanel? boostersUI { get; set; }

    /// <summary>A booster that the player needn't own: in lessons, and in levels that are played back.</summary>
    public virtual string? testBooster { get; set; }

    /// <summary>Puts the booster in use away.</summary>
    public virtual void useCancel() { }

    /// <summary>The level is over.</summary>
    public virtual void preDestroy() { }

    /// <summary>Takes the chosen start boosters off the player's stock.</summary>
    public virtual void useStartBoosters()
    {
    }

    /// <summary>Whether the player is using one.</summary>
    public virtual bool isHandler() => false;
}
