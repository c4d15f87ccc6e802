using System.Collections.Generic;
using System.Linq;

namespace pellatrove.game;

/// <summary>The kinds of stones. Every kind exists once and is compared by reference.</summary>
public sealed class StoneType
{
    // Stands above the kinds, because they take their numbers from it.
    static int ID_HELPER = 1;

    public static readonly StoneType REGULAR_ANY = new("regular_any");
    public static readonly StoneType RANDOM = new("random_type") { canMatch = true };
    public static readonly StoneType PLATFORM_BTN = new("platform_btn") { barrier = true };
    public static readonly StoneType PLATFORM_LEVER = new("platform_lever") { barrier = true };
    public static readonly StoneType RED = new("red") { regular = true, canMatch = true };
    public static readonly StoneType BLUE = new("blue") { regular = true, canMatch = true };
    public static readonly StoneType GREEN = new("green") { regular = true, canMatch = true };
    public static readonly StoneType YELLOW = new("yellow") { regular = true, canMatch = true };
    public static readonly StoneType ORANGE = new("orange") { regular = true, canMatch = true };
    public static readonly StoneType PURPLE = new("purple") { regular = true, canMatch = true };
    public static readonly StoneType PINK = new("pink") { regular = true, canMatch = true };
    public static readonly StoneType EMPTY = new("empty");
    public static readonly StoneType EMPTY_NET = new("empty_net") { barrier = true };
    public static readonly StoneType EMPTY_COLUMN = new("empty_column");
    public static readonly StoneType SUPER = new("super") { isSuperStone = true };
    public static readonly StoneType ICE_CREAM = new("ice_cream") { isSuperStone = true };
    public static readonly StoneType PLATE = new("plate") { barrier = true };
    public static readonly StoneType WATER = new("water") { barrier = true };
    public static readonly StoneType LOCK = new("lock") { barrier = true };
    public static readonly StoneType RUNE_CLAW = new("rune_claw") { rune = true };
    public static readonly StoneType RUNE_BALL = new("rune_ball") { rune = true };
    public static readonly StoneType RUNE_PAW = new("rune_paw") { rune = true };
    public static readonly StoneType RUNE_EYE = new("rune_eye") { rune = true };
    public static readonly StoneType RUNE_ANY = new("runeany");
    public static readonly StoneType MILK = new("milk");
    public static readonly StoneType SWIRL = new("swirl");
    public static readonly StoneType FISH = new("fish") { barrier = true };
    public static readonly StoneType CHEST = new("chest") { barrier = true };
    public static readonly StoneType SWIPE = new("swipe") { isSuperStone = true };
    public static readonly StoneType HORN = new("horn") { barrier = true };
    public static readonly StoneType CRAFT = new("craft") { canMatch = true };
    public static readonly StoneType CRAFT_DESTROYED = new("craft_destroyed") { canMatch = true };
    public static readonly StoneType GLASS = new("glass") { canMatch = true };
    public static readonly StoneType BLOCKER_MOVED = new("blocker_moved");
    public static readonly StoneType INKWELL = new("inkwell") { barrier = true };
    public static readonly StoneType MOTION = new("motion");
    public static readonly StoneType GHOST = new("ghost") { barrier = true };
    public static readonly StoneType FLOWER = new("flower") { barrier = true };

    /// <summary>The seven colours.</summary>
    public static readonly List<StoneType> regulars = [RED, BLUE, GREEN, YELLOW, ORANGE, PURPLE, PINK];

    /// <summary>The kinds that level data can name. Milk, the stones of a column and used craft stones come from the rules only.</summary>
    public static readonly Dictionary<string, StoneType> all = new StoneType[]
    {
        REGULAR_ANY, RANDOM, PLATFORM_BTN, PLATFORM_LEVER, RED, BLUE, GREEN, YELLOW, ORANGE, PURPLE, PINK, EMPTY, EMPTY_NET,
        SUPER, ICE_CREAM, PLATE, WATER, LOCK, RUNE_CLAW, RUNE_BALL, RUNE_PAW, RUNE_EYE, RUNE_ANY, SWIRL, FISH, CHEST, SWIPE,
        HORN, CRAFT, GLASS, BLOCKER_MOVED, INKWELL, MOTION, GHOST, FLOWER,
    }.ToDictionary(kind => kind.name);

    /// <summary>An explosion's view waits for the animation of such a stone; the game's constants say for which.</summary>
    public bool waitForExplosion;
    public bool rune;
    public bool barrier;
    public bool canMatch;
    public bool regular;
    public bool isSuperStone;

    StoneType(string name)
    {
        this.name = name;
        id = ID_HELPER++;
    }

    public string name { get; }
    public int id { get; }

    /// <summary>A copy of the seven colours, free to change.</summary>
    public static List<StoneType> regularsTypes => [.. regulars];

    /// <summary>The kind that level data calls by this name, <see cref="EMPTY"/> when there is none.</summary>
    public static StoneType getStoneType(string? typeName) =>
        typeName != null && all.TryGetValue(typeName, out var kind) ? kind : EMPTY;

    public static StoneType? findStoneType(string name, IEnumerable<StoneType> types) =>
        types.FirstOrDefault(kind => kind.name.ToUpperInvariant() == name.ToUpperInvariant());

    /// <summary>The colour that a number from 0 up to, but not including, 1 stands for.</summary>
    public static StoneType getRandomRegular(double random) => regulars[(int)(regulars.Count * random)];

    public static bool isCanMatch(StoneType kind) => kind.canMatch;
    public static bool isRegular(StoneType kind) => kind.regular;
    public static bool isSuper(StoneType kind) => kind.isSuperStone;
    public static bool isRune(StoneType kind) => kind.rune;
    public static bool isBarrier(StoneType kind) => kind.barrier;

    public static HashSet<StoneType> build(IEnumerable<StoneType> list) => [.. list];

    public override string ToString() => name;
}
