using System.Collections.Generic;
using pellatrove.domain;
using pellatrove.game;

namespace com.morvane.pellatrove.analytics;

/// <summary>What happened in a level, for its report.</summary>
[NotBuiltYet]
public static class CategoryLevels
{
    /// <summary>Levels that the player has opened and tried since the game was started.</summary>
    public static int LEVELS_OPENED, attemptsBySession;

    public static int createdSwipesCount;

    /// <summary>The chains that the player drew, and the stones in them.</summary>
    public static int activatedSwipesCount;
    public static int swipedSwipesCount;

    /// <summary>Moves of the player that made something explode, and those that did not.</summary>
    public static int moveOk;
    public static int moveFail;

    public static int currentLevel => Repository.getInstance().currentLevel;
    public static int currentAttempt => Repository.getInstance().sesionAttempt;

    /// <summary>From 0 to 1.</summary>
    public static double progress;

    /// <summary>What the player made in the level, and what he could have made.</summary>
    public static int simpleCombBonus, combineBonusCount, failGoalMissed, countCombMissed;

    public static bool isBossAI;
    public static double bossAIProgress;
    public static int levelVersion;

    /// <summary>The places of the window, and the number of the present one, -1 on a board that is no larger than it.</summary>
    public static int camerasCount, currentCamera;

    /// <summary>When the last level began to load, in seconds since 1970.</summary>
    public static double loadLevelTime;

    /// <summary>A move has begun, and its first combinations are still to be counted.</summary>
    public static bool superComboUserMove;

    /// <summary>The move that the player could have been advised to make.</summary>
    public static Combination? hintManagerCombination;

    public static void clear()
    {
    }

    /// <summary>The player has used a booster, or bought one.</summary>
    public static bool boosterUsed, paymentUsed;

    public static void addShuffle() { }

    /// <param name="isFuuu">Whether the level was nearly won.</param>
    public static void addBuyedBooster(string booster, bool isFuuu) { }

    /// <summary>A film for more moves was offered, begun, and seen to the end.</summary>
    public static void setVideoAdsGenerated(string name) { }
    public static void setVideoAdsClick() { }
    public static void setVideoAdsViewed() { }

    public static void setAvailableBonusCombinations(List<Combination>? combinations, BonusCollector bonusCollector)
    {
    }

    public static void addAvailableMovesList(List<Combination>? combinations)
    {
    }
}
