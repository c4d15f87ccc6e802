using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>Something that the player gets, and how much of it.</summary>
public class Reward(ValueMap data)
{
    /// <summary>A single coin, for its picture.</summary>
    public const string TH_COIN = "coin_one";

    public const string TH_COINS = "coins";
    public const string TH_WAND = "wand";
    public const string TH_PAW = "paw";
    public const string TH_MOVE = "move";
    public const string TH_LOLIPOP = "lollipop";
    public const string TH_MAKE_ICECREAM = "makeIceCream";
    public const string TH_MAKE_SUPER = "makeSuper";
    public const string TH_EXPLODE_SQUARE = "explodeSquare";
    public const string TH_LIFE = "Life";
    public const string TH_UNLIM_LIFE = "unlimitedLives";
    public const string TH_BONUS_MOVES = "bonusMoves";
    public const string TH_RESTORE_LIFE = "restoreLife";
    public const string TH_BONUS_ASKED_MOVES = "bonusAskedMoves";

    /// <summary>The first one that an item of the shop has in its own name is its main reward.</summary>
    public static readonly List<string> ALL_REWARD =
    [
        TH_WAND, TH_PAW, TH_MOVE, TH_COINS, TH_UNLIM_LIFE, TH_LOLIPOP, TH_MAKE_SUPER, TH_MAKE_ICECREAM, TH_EXPLODE_SQUARE,
    ];

    public static readonly List<string> BOOSTER_REWARD =
    [
        TH_WAND, TH_PAW, TH_MOVE, TH_BONUS_MOVES, TH_LOLIPOP, TH_MAKE_SUPER, TH_MAKE_ICECREAM, TH_BONUS_ASKED_MOVES,
        TH_EXPLODE_SQUARE,
    ];

    public virtual string? name { get; } = data.text("name");
    public virtual int count { get; private set; } = data.integer("count");

    /// <summary>The moves that a booster of moves adds; 0 for the usual number.</summary>
    public virtual int movesCount { get; } = data.integer("movesCount");

    /// <summary>Comes on top of the count.</summary>
    public virtual int extraCount { get; } = data.integer("extraCount");

    public virtual int countPlusExtras => count + extraCount;
    public virtual bool isBooster => isBoosterByName(name);

    public static bool isBoosterByName(string? name) => name != null && BOOSTER_REWARD.Contains(name);

    public virtual ValueMap toHash() => new() { ["name"] = name, ["count"] = count, ["extraCount"] = extraCount };

    public virtual void modifyCount(int newCount) => count = newCount;
}
