using System.Globalization;
using System.Text;

namespace pellatrove.game;

/// <summary>The scoreboard of a level: named counts that the mechanics add to and the goals read.</summary>
public class LevelCounter
{
    public const string ICE_CELL = "ice";
    public const string PUDDLE_CELL = "puddle";
    public const string POSTER = "poster";
    public const string SCORES = "scores";
    public const string MOVE_COUNT = "move_count";
    public const string AI_MOVE_COUNT = "ai_move_count";
    public const string BOSS_SPAWN_COUNT = "boss_spawn_count";
    public const string RUNE_COUNT_ON_FIELD = "rune_count_on_field";
    public const string HAS_MOVES = "has_moves";
    public const string MOVES_MADE = "moves_made";
    public const string STONE_COUNT = "stone_count";
    public const string MARK = "mark";
    public const string BOSS_AI_COUNT = "boss_ai_count";
    public const string INK_ELEMENT = "ink_element";
    public const string MOTION_IN_PORTAL = "motion_in_portal";
    public const string PLATFORM_PERIOD = "platform_period";
    public const string PLATFORM_MOVED = "platform_moved";
    public const string PLATFORM_MOVED_BACK = "platform_moved_back";
    public const string CONVEYOR_PERIOD = "conveyor_period";
    public const string CONVEYOR_MOVED = "conveyor_moved";
    public const string SWAPBLOCK_PERIOD = "swapblock_period";
    public const string SWAPBLOCK_MOVED = "swapblock_moved";
    public const string SWAPBLOCK_MOVED_BACK = "swapblock_moved_back";
    public const string FLOWER_DECREMENT = "flower_decrement";
    public const string COLUMN_DESTROY = "column_destroy";

    /// <summary>The <see cref="mode"/> of a level with a limit of moves; not a counter.</summary>
    public const string MODE_MOVES = "modeMoves";

    public const string RUNE_ESCAPE_MOVE = "runeEscapeMove";
    public const string STONE_COLLECT_MOVE = "stoneCollectMove_";
    public const string BUY_BOOSTER_COUNT = "buyBoosterCount_";

    /// <summary>Followed by a booster's name: the price at which the level offers it.</summary>
    public const string BUY_BOOSTER_PRICE = "buyBoosterPrice_";

    public const string VERSION = "version";
    public const int LAST_5MOVES = 5;

    string? _uniqueID;

    /// <summary>Tells counters apart. Made on first use, because copies are made by the thousand.</summary>
    public string uniqueID => _uniqueID ??= Random.Shared.NextDouble().ToString("G15", CultureInfo.InvariantCulture);

    public Dictionary<string, int> data { get; private set; } = [];

    public string? mode { get; set; }

    public bool noAvailableMoves { get; set; }

    /// <summary>While false, nothing is written.</summary>
    public bool enabled { get; set; } = true;

    /// <summary>Moves that the player has left.</summary>
    public int movesLeft => getValue(HAS_MOVES) - getValue(MOVE_COUNT);

    public virtual int getValue(string key) => data.GetValueOrDefault(key);

    public void setCounterValue(string key, int value)
    {
        if (enabled)
            data[key] = value;
    }

    public virtual void addCounterValue(string key, int value) => setCounterValue(key, getValue(key) + value);

    public virtual void decrementCounterValue(string key, int value) => setCounterValue(key, getValue(key) - value);

    public virtual void clear() => data = [];

    public virtual LevelCounter copy() => new() { data = new Dictionary<string, int>(data) };

    /// <summary>What this counter holds more, or less, than another one. Keys that only the other has play no part.</summary>
    public virtual LevelCounter difference(LevelCounter counter)
    {
        var result = new LevelCounter();
        foreach (var (key, value) in data)
        {
            var change = value - counter.getValue(key);
            if (change != 0)
                result.data[key] = change;
        }
        return result;
    }

    /// <summary>Takes over the counts of another counter. A fast copy shares them: what one writes, both read.</summary>
    public virtual void applyCopy(LevelCounter copy, bool fastCopy)
    {
        if (fastCopy)
        {
            data = copy.data;
            return;
        }
        data.Clear();
        foreach (var (key, value) in copy.data)
            setCounterValue(key, value);
    }

    public virtual string toString()
    {
        var text = new StringBuilder("DestroyCounter:\n");
        foreach (var (key, value) in data)
            text.Append(CultureInfo.InvariantCulture, $"{key}: {value}\n");
        return text.ToString();
    }

    public override string ToString() => toString();
}
