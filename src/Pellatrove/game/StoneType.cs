using pellatrove.game.stones;
using pellatrove.sound;

namespace pellatrove.game;

/// <summary>A kind of stone: one entry that answers what the rules want to know of it. Kinds are compared by reference.</summary>
/// <remarks>
/// An entry says only in what its kind differs: with <c>barrier: true</c> from a common blocker, which stays in its place, is hit by
/// matches beside it and hinders everybody; without it from a stone that can be dragged and hinders nobody.
/// </remarks>
public sealed partial class StoneType
{
    // These stand above the kinds, which enter themselves.
    static int ID_HELPER = 1;

    /// <summary>All kinds, in the order of their numbers.</summary>
    public static readonly List<StoneType> kinds = [];

    // A new kind goes to the end: replays and the generators of stones count by the numbers.

    public static readonly StoneType REGULAR_ANY = new("regular_any");

    public static readonly StoneType RANDOM = new("random_type")
    {
        canMatch = true, behaviour = static () => new RandomStoneInfo(),
    };

    public static readonly StoneType PLATFORM_BTN = new("platform_btn", barrier: true)
    {
        behaviour = static () => new TrigerStoneInfo(), hitBeside = HitBeside.NEVER, hinders = Hindered.GHOSTS,
        breaks = static level => level == 0 ? Sounds.STONE_MASK_UNLOCK : Sounds.CLICK,
    };

    public static readonly StoneType PLATFORM_LEVER = new("platform_lever", barrier: true)
    {
        behaviour = static () => new TrigerStoneInfo(), hitBeside = HitBeside.NEVER, hinders = Hindered.GHOSTS,
        breaks = static level => level == 0 ? Sounds.STONE_MASK_UNLOCK : Sounds.CLICK,
    };

    public static readonly StoneType RED = colour("red", ScoreType.RED);
    public static readonly StoneType BLUE = colour("blue", ScoreType.BLUE);
    public static readonly StoneType GREEN = colour("green", ScoreType.GREEN);
    public static readonly StoneType YELLOW = colour("yellow", ScoreType.YELLOW);
    public static readonly StoneType ORANGE = colour("orange", ScoreType.ORANGE);
    public static readonly StoneType PURPLE = colour("purple", ScoreType.PURPLE);
    public static readonly StoneType PINK = colour("pink", ScoreType.PINK);

    public static readonly StoneType EMPTY = new("empty")
    {
        behaviour = static () => new EmptyStoneInfo(), hinders = Hindered.GHOSTS | Hindered.SAND | Hindered.WATER,
    };

    public static readonly StoneType EMPTY_NET = new("empty_net", barrier: true)
    {
        behaviour = static () => new EmptyNetStoneInfo(), hitBeside = HitBeside.NEVER,
        hinders = Hindered.GHOSTS | Hindered.SAND | Hindered.PASSERS,
    };

    public static readonly StoneType EMPTY_COLUMN = new("empty_column")
    {
        behaviour = static () => new EmptyColumnStoneInfo(), inLevels = false, hinders = Hindered.WATER,
    };

    public static readonly StoneType SUPER = new("super") { isSuperStone = true, behaviour = static () => new SuperStoneInfo() };

    public static readonly StoneType ICE_CREAM = new("ice_cream")
    {
        isSuperStone = true, behaviour = static () => new IceCreamStoneInfo(),
    };

    public static readonly StoneType PLATE = new("plate", barrier: true)
    {
        behaviour = static () => new PlateStoneInfo(),
        breaks = static level => level switch { 1 => Sounds.BREAK_WOOD, 2 or 3 => Sounds.BREAK_STONE, _ => null },
        worth = ScoreController.SCORES_DESTROYED_PLATE, worthAsGoal = ScoreController.SCORES_BLOCKER_GOAL, scoreType = ScoreType.PLATE,
    };

    public static readonly StoneType WATER = new("water", barrier: true)
    {
        behaviour = static () => new WaterStoneInfo(), hitBeside = HitBeside.BY_ALL,
        hinders = Hindered.GHOSTS | Hindered.INKWELLS | Hindered.SAND | Hindered.PASSERS | Hindered.HAND,
        worth = ScoreController.SCORES_DESTROYED_WATER, worthAsGoal = ScoreController.SCORES_BLOCKER_GOAL, scoreType = ScoreType.WATER,
    };

    public static readonly StoneType LOCK = new("lock", barrier: true)
    {
        behaviour = static () => new LockStoneInfo(), hitBeside = HitBeside.NEVER,
        hinders = Hindered.GHOSTS | Hindered.SAND | Hindered.PASSERS, breaks = static _ => Sounds.STONE_MASK_UNLOCK,
        worth = ScoreController.SCORES_DESTROYED_LOCK, scoreType = ScoreType.LOCK,
    };

    public static readonly StoneType RUNE_CLAW = oneRune("rune_claw");
    public static readonly StoneType RUNE_BALL = oneRune("rune_ball");
    public static readonly StoneType RUNE_PAW = oneRune("rune_paw");
    public static readonly StoneType RUNE_EYE = oneRune("rune_eye");
    public static readonly StoneType RUNE_ANY = new("runeany") { behaviour = static () => new RuneStoneInfo() };

    public static readonly StoneType MILK = new("milk")
    {
        behaviour = static () => new MilkStoneInfo(), inLevels = false, hitBeside = HitBeside.BY_MATCHES,
        hinders = Hindered.GHOSTS | Hindered.CAMERA | Hindered.HAND,
        worth = ScoreController.SCORES_MILK, scoreType = ScoreType.MILK,
    };

    public static readonly StoneType SWIRL = new("swirl")
    {
        behaviour = static () => new SwirlStoneInfo(), hitBeside = HitBeside.ONCE_BY_MATCHES,
        hinders = Hindered.GHOSTS | Hindered.HAND,
        worth = ScoreController.SCORES_DESTROYED_SWIRL, scoreType = ScoreType.SWIRL,
    };

    public static readonly StoneType FISH = new("fish", barrier: true)
    {
        behaviour = static () => new FishStoneInfo(), hitBeside = HitBeside.BY_ALL,
        hinders = Hindered.GHOSTS | Hindered.INKWELLS | Hindered.SAND | Hindered.CAMERA | Hindered.HAND,
    };

    public static readonly StoneType CHEST = new("chest", barrier: true)
    {
        behaviour = static () => new ChestStoneInfo(), hinders = Hindered.GHOSTS | Hindered.INKWELLS,
    };

    public static readonly StoneType SWIPE = new("swipe") { isSuperStone = true, behaviour = static () => new SwipeStoneInfo() };

    public static readonly StoneType HORN = new("horn", barrier: true)
    {
        behaviour = static () => new HornStoneInfo(), hinders = Hindered.GHOSTS | Hindered.SAND, breaks = static _ => Sounds.HORN_DESTROY,
        worth = ScoreController.SCORES_DESTROYED_HORN, scoreType = ScoreType.HORN,
    };

    public static readonly StoneType CRAFT = new("craft") { canMatch = true, behaviour = static () => new CraftStoneInfo() };

    public static readonly StoneType CRAFT_DESTROYED = new("craft_destroyed")
    {
        canMatch = true, behaviour = static () => new CraftStoneInfo(), inLevels = false,
    };

    public static readonly StoneType GLASS = new("glass") { canMatch = true, behaviour = static () => new GlassStoneInfo(), hinders = Hindered.WATER };
    public static readonly StoneType BLOCKER_MOVED = new("blocker_moved") { behaviour = static () => new CraftStoneInfo() };

    public static readonly StoneType INKWELL = new("inkwell", barrier: true)
    {
        behaviour = static () => new InkwellStoneInfo(), hinders = Hindered.GHOSTS | Hindered.INKWELLS | Hindered.HAND,
        breaks = static _ => "", worth = ScoreController.SCORES_DESTROYED_INKWELL, scoreType = ScoreType.INKWELL,
    };

    public static readonly StoneType MOTION = new("motion")
    {
        behaviour = static () => new MotionStoneInfo(), hinders = Hindered.GHOSTS | Hindered.INKWELLS | Hindered.SAND | Hindered.WATER,
    };

    public static readonly StoneType GHOST = new("ghost", barrier: true)
    {
        behaviour = static () => new GhostStoneInfo(), hinders = Hindered.SAND | Hindered.PASSERS,
    };

    public static readonly StoneType FLOWER = new("flower", barrier: true)
    {
        behaviour = static () => new FlowerStoneInfo(), hitBeside = HitBeside.BY_ITS_COLOURS,
        hinders = Hindered.GHOSTS | Hindered.ROADS | Hindered.CAMERA,
    };

    /// <summary>The seven colours.</summary>
    public static readonly List<StoneType> regulars = kinds.FindAll(static kind => kind.regular);

    /// <summary>The kinds that level data can name.</summary>
    public static readonly Dictionary<string, StoneType> all =
        kinds.Where(static kind => kind.inLevels).ToDictionary(static kind => kind.name);

    /// <summary>A copy of the seven colours, free to change.</summary>
    public static List<StoneType> regularsTypes => [.. regulars];

    /// <summary>The kind that level data calls by this name, <see cref="EMPTY"/> when there is none.</summary>
    public static StoneType getStoneType(string? typeName) =>
        typeName != null && all.TryGetValue(typeName, out var kind) ? kind : EMPTY;

    public static StoneType? findStoneType(string name, IEnumerable<StoneType> types) =>
        types.FirstOrDefault(kind => kind.name.ToUpperInvariant() == name.ToUpperInvariant());

    /// <summary>The colour that a number from 0 up to, but not including, 1 stands for.</summary>
    public static StoneType getRandomRegular(double random) => regulars[(int)(regulars.Count * random)];

    public static HashSet<StoneType> build(IEnumerable<StoneType> list) => [.. list];

    static StoneType colour(string name, ScoreType scoreType) => new(name)
    {
        regular = true, canMatch = true, behaviour = static () => new RegularStoneInfo(), scoreType = scoreType,
    };

    static StoneType oneRune(string name) => new(name)
    {
        rune = true, behaviour = static () => new RuneStoneInfo(), hinders = Hindered.GHOSTS,
    };
}
