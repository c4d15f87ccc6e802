using pellatrove.game.stones;

namespace pellatrove.game;

/// <summary>What a kind can be asked.</summary>
public sealed partial class StoneType
{
    /// <summary>An explosion's view waits for the animation of such a stone; the game's constants say for which.</summary>
    public bool waitForExplosion;
    public bool rune;
    public readonly bool barrier;
    public bool canMatch;
    public bool regular;
    public bool isSuperStone;

    StoneType(string name, bool barrier = false)
    {
        this.name = name;
        this.barrier = barrier;
        id = ID_HELPER++;
        kinds.Add(this);
        if (!barrier) return;

        behaviour = static () => new FixedStoneInfo();
        hitBeside = HitBeside.BY_MATCHES;
        hinders = Hindered.ALL;
    }

    public string name { get; }
    public int id { get; }

    /// <summary>Level data can name the kind. The others come from the rules only.</summary>
    public bool inLevels { get; private init; } = true;

    /// <summary>Makes what decides how a stone moves and takes hits; none for a kind that no stone should have.</summary>
    public Func<StoneInfo>? behaviour { get; private init; }

    /// <summary>What explodes beside such a stone and damages it.</summary>
    public HitBeside hitBeside { get; private init; }

    /// <summary>For whom such a stone is in the way.</summary>
    public Hindered hinders { get; private init; }

    /// <summary>The sound of a hit, by the level before it; none leaves the explosion its own.</summary>
    public Func<int, string?>? breaks { get; private init; }

    /// <summary>The points for a hit on a blocker, 0 for none.</summary>
    public int worth { get; private init; }

    /// <summary>The same while a goal wants such stones, 0 for no difference.</summary>
    public int worthAsGoal { get; private init; }

    /// <summary>The colour of the points.</summary>
    public ScoreType scoreType { get; private init; } = ScoreType.WHITE;

    public static bool isCanMatch(StoneType kind) => kind.canMatch;
    public static bool isRegular(StoneType kind) => kind.regular;
    public static bool isSuper(StoneType kind) => kind.isSuperStone;
    public static bool isRune(StoneType kind) => kind.rune;
    public static bool isBarrier(StoneType kind) => kind.barrier;

    public override string ToString() => name;
}

/// <summary>What damages the stones beside it. Each blast says to which of these it belongs.</summary>
public enum HitBeside
{
    NEVER,

    /// <summary>Matches, and the blasts that count as such.</summary>
    BY_MATCHES,

    /// <summary>All that explodes, but for two super stones at once.</summary>
    BY_ALL,

    /// <summary>Matches, if nothing else has hit the stone before.</summary>
    ONCE_BY_MATCHES,

    /// <summary>Stones of the colours that it collects.</summary>
    BY_ITS_COLOURS,
}

/// <summary>For whom a stone can be in the way.</summary>
[Flags]
public enum Hindered
{
    NOBODY = 0,

    /// <summary>A ghost can't appear in its place.</summary>
    GHOSTS = 1,

    /// <summary>An inkwell spills nothing onto it.</summary>
    INKWELLS = 2,

    /// <summary>Ink that a level has put under it doesn't grow.</summary>
    INK = 4,

    /// <summary>Runes can't appear or leave in its place, nor is the cell painted.</summary>
    RUNES = 8,

    /// <summary>It is cleared from the way of travelling stones.</summary>
    ROADS = 16,

    /// <summary>The camera moves on when it is gone.</summary>
    CAMERA = 32,

    /// <summary>The hand that opens a level frees it.</summary>
    HAND = 64,

    /// <summary>Bonus stones and boosters that choose their targets themselves look for it, after those that they know by name.</summary>
    PLAYER = 128,

    /// <summary>No sand creeps onto it.</summary>
    SAND = 256,

    /// <summary>No water floods it. It never floods blockers.</summary>
    WATER = 512,

    /// <summary>All that cross the board.</summary>
    PASSERS = RUNES | ROADS | CAMERA,

    ALL = GHOSTS | INKWELLS | INK | PASSERS | HAND | PLAYER | SAND | WATER,
}
