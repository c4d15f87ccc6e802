using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.requirements;
using pellatrove.state;

namespace pellatrove;

/// <summary>What the board of a level is built from.</summary>
public class FieldBuilderDO
{
    public LevelSource? levelSource;
    public BalanceDataSource balanceData = new();
    public List<LevelRequirement> requirements = [];
    public CamerasDataSource cameras = new(CamerasDataSource.DEFAULT_MODE, false, null, []);

    public GhostDataSource ghosts = new(0, 0, 0, null);

    /// <summary>A creature opens the level; until then there are no barriers.</summary>
    public bool hand = true;

    public int levelForAnalytics = 1;
    public int levelVersion;

    /// <summary>Stones keep the colours that the level gives them.</summary>
    public bool saveColor;
    public bool randomizeColor;

    /// <summary>How often the player has lost this level since the last win.</summary>
    public int loseStreak;
    public int indexByBoosters;
    public bool allowSimplification;
    public int uniqueStonePercent;
    public bool fallingUniqueStones;

    /// <summary>The level begins with a fall of stones.</summary>
    public bool fallingStart;

    /// <summary>The same seed and the same moves give the same level.</summary>
    public int replaySeed = GameStateData.NO_SEED;

    public bool gameModeBossFight;
    public bool gameModeBossAI;
    public bool gameModeHard;

    public StartBoosterDataSource? boosters;

    /// <summary>How many posters of a kind may hang, where the level limits them.</summary>
    public Dictionary<string, int> postersLimit = [];

    /// <summary>The moves that each climbing stone takes away when it leaves the board.</summary>
    public int climbPenalty;

    /// <summary>Climbing stones don't cross holes.</summary>
    public bool climbNeighbourOnly;

    /// <summary>Bonuses prefer travelling stones that nothing blocks.</summary>
    public bool motionPriorityFree;

    /// <summary>The age from which a horn takes a bonus stone, and how many it takes at a time.</summary>
    public HornDataSource hornData = new(1, 1);

    /// <summary>The moves between two spills of an inkwell, and the cells of each.</summary>
    public InkWellDataSource inkwellData = new(1, 1);

    public virtual LevelRequirement? getRequirementByType(string type) => requirements.Find(goal => goal.getType() == type);

    public virtual LevelRequirement? getRequirementBySubtype(string subtype) =>
        requirements.Find(goal => goal.getSubType() == subtype);

    /// <summary>The goal that counts this kind of stones.</summary>
    public virtual LevelRequirement? getRequirementByStone(string stoneType) =>
        requirements.Find(goal => goal.getType() == RequirementTypes.STONE && goal.stone == stoneType);

    /// <summary>All that the level itself says. What depends on the player keeps its default, and nothing opens the level.</summary>
    public static FieldBuilderDO from(DataSources level) => new()
    {
        levelSource = new LevelSource(level),
        balanceData = level.balanceData,
        requirements = level.requirements,
        cameras = level.cameras,
        ghosts = level.ghostData,
        hand = false,
        levelVersion = level.levelVersion,
        saveColor = level.saveColor,
        randomizeColor = level.randomizeColor,
        allowSimplification = level.balanceData.allowSimplification,
        uniqueStonePercent = (int)level.balanceData.stones.uniqueStonePercent,
        fallingUniqueStones = level.balanceData.stones.fallingUniqueStones,
        fallingStart = level.balanceData.stones.fallingStart,
        gameModeBossFight = level.hasRequirement(RequirementTypes.BOSS_FIGHT),
        gameModeBossAI = level.hasRequirement(RequirementTypes.BOSS_AI),
        gameModeHard = level.hardLevel,
        boosters = level.boosters,
        postersLimit = level.postersLimit,
        climbPenalty = level.climbPenalty,
        climbNeighbourOnly = level.climbNeighbourOnly,
        motionPriorityFree = level.motionPriorityFree,
        hornData = level.horn,
        inkwellData = level.inkwell,
    };
}
