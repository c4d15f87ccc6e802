using System.Collections.Generic;
using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.requirements;

namespace pellatrove;

/// <summary>What the board of a level is built from.</summary>
public class FieldBuilderDO
{
    public LevelSource? levelSource;
    public BalanceDataSource balanceData = new();
    public List<LevelRequirement> requirements = [];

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

    /// <summary>The same seed and the same moves give the same level. -1 draws a seed.</summary>
    public int replaySeed = -1;

    public bool gameModeBossFight;
    public bool gameModeBossAI;
    public bool gameModeHard;

    public StartBoosterDataSource? boosters;
}
