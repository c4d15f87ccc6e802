using System.Globalization;
using pellatrove.game.stonesComponents;
using pellatrove.misc;

namespace pellatrove.game.requirements;

/// <summary>One goal of a level.</summary>
public class LevelRequirement
{
    /// <summary>The value of the key "goal" that makes a limit of moves one that the player must not exceed.</summary>
    public const string GOAL_FAIL = "fail";

    /// <summary>The headings of the goal dialog by the type of the first goal that has one.</summary>
    static readonly Dictionary<string, string> HEADINGS = new()
    {
        [RequirementTypes.BONUS_BONUS] = "mix_start",
        [RequirementTypes.BOSS_AI] = "bossfight_ai_start",
        [RequirementTypes.BOSS_FIGHT] = "bossfight_start",
        [RequirementTypes.CELL_COLOR] = "colorcells_start",
        [RequirementTypes.FISH] = "crowns_start",
        [RequirementTypes.MILK] = "friends_start",
        [RequirementTypes.POSTER] = "posters_start",
        [RequirementTypes.RUNE] = "tickets_start",
        [RequirementTypes.BLOCKER] = "cleanup_start",
        [RequirementTypes.COLUMN] = "cleanup_start",
        [RequirementTypes.ICE] = "cleanup_start",
        [RequirementTypes.INK_ELEMENT] = "cleanup_start",
        [RequirementTypes.PUDDLE] = "cleanup_start",
        [RequirementTypes.WATER] = "cleanup_start",
    };

    /// <summary>Tells goals apart; drawn outside the level's stream, so that no replay depends on it.</summary>
    public readonly string uniqueID = Random.Shared.NextDouble().ToString("G15", CultureInfo.InvariantCulture);

    public string? type;

    /// <summary>What the type leaves open: the covering, the colour of cells, the pair of bonus stones, the kind of milk.</summary>
    public string? subType;

    /// <summary>The name of a kind of stones.</summary>
    public string? stone;

    public int count;

    /// <summary>What dialogs show before the level; 0 shows the count itself.</summary>
    public int startCount;

    /// <summary>To a camera, the goal is reached when nothing of it is left in the window.</summary>
    public bool allOnTheField;

    /// <summary>The player must stay within the count.</summary>
    public bool goal;

    public List<StoneEffect>? effects;

    /// <summary>What each counted item takes off a boss.</summary>
    public int damage;

    /// <summary>The place among the goals of a boss fight.</summary>
    public int queue;

    public Area? area;

    protected readonly ValueMap _requirement;
    protected readonly string _name;

    /// <summary>What has come on top of the count during play.</summary>
    protected int _addCount;

    /// <summary>Reads the record that level data gives for a goal.</summary>
    public LevelRequirement(ValueMap? requirement = null)
    {
        _requirement = requirement ?? [];
        type = _requirement.text("type");
        count = _requirement.integer("count");
        allOnTheField = _requirement.flag("allOnTheField");
        stone = _requirement.text("stone");
        goal = _requirement.text("goal") == GOAL_FAIL;
        effects = parseEffects((List<object?>?)_requirement["effects"]);
        subType = _requirement.text("subType");
        damage = _requirement.integer("damage");
        queue = _requirement.integer("queue");
        area = (Area?)_requirement["area"];
        startCount = _requirement.integer("startCount");
        _name = createName();
        bossSettings = new BossSettings().parse(_requirement["bossSettings"]);
    }

    /// <summary>By what the goal is called: the first word of its record that says enough.</summary>
    public virtual string name => _name;

    /// <summary>How the boss of the level behaves.</summary>
    public virtual BossSettings? bossSettings { get; set; }

    public virtual object? getParam(string key) => _requirement[key];

    public virtual string? getType() => type;
    public virtual string? getSubType() => subType;
    public virtual string? getStone() => stone;
    public virtual List<StoneEffect>? getEffects() => effects;
    public virtual int getDamage() => damage;
    public virtual int getCount() => count + _addCount;
    public virtual int getStartCount() => startCount > 0 ? startCount : getCount();
    public virtual bool isGoalFail() => goal;

    /// <summary>The most exact word for what the goal counts.</summary>
    public virtual string? getKey() => subType ?? stone ?? type;

    /// <summary>What the goal counts spreads over the board, so that what is left says more than what is done.</summary>
    public virtual bool isSpreading() =>
        type is RequirementTypes.WATER or RequirementTypes.INK_ELEMENT || subType == RequirementSubtype.SAND;

    /// <summary>Whom the player has to beat: a boss, or an opponent who moves in turn with him.</summary>
    public bool isFight => type is RequirementTypes.BOSS_FIGHT or RequirementTypes.BOSS_AI;

    /// <summary>Whether both goals count the same things.</summary>
    public virtual bool isSame(LevelRequirement requirement) =>
        (effects == null || requirement.effects == null || effects.SequenceEqual(requirement.effects))
        && type == requirement.type && subType == requirement.subType && stone == requirement.stone;

    public static LevelRequirement? findSameRequirement(LevelRequirement? requirement, List<LevelRequirement> requirements) =>
        requirement == null ? null : requirements.Find(requirement.isSame);

    /// <summary>The text of the heading under which dialogs show these goals. A fight is more than the rest.</summary>
    public static string getTxtIdByRequirements(List<LevelRequirement>? requirements)
    {
        foreach (var requirement in (requirements ?? []).OrderByDescending(static goal => goal.isFight))
            if (requirement.type is { } type && HEADINGS.TryGetValue(type, out var heading)) return heading;
        return "collect_start";
    }

    // Changes during play

    public virtual void updateCount(int value) => count = value;
    public virtual void updateDamage(int value) => damage = value;
    public virtual void updateQueue(int value) => queue = value;
    public virtual void addCountAdd(int value) => _addCount += value;
    public virtual void addCountReset() => _addCount = 0;

    /// <summary>Effects may come as such, or as records that name them.</summary>
    public virtual List<StoneEffect>? parseEffects(List<object?>? data) => data?.ConvertAll(static element => element switch
    {
        StoneEffect effect => effect,
        ValueMap record => StoneEffect.getEffect(record.text(record.ContainsKey("id") ? "id" : "name")),
        _ => StoneEffect.NONE,
    });

    public virtual string createName() =>
        new[] { type, subType, stone }.FirstOrDefault(static word => word != null && RequirementTypes.ALL.Contains(word))
        ?? "WO-WO-WO";
}
