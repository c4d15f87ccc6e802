using pellatrove.domain;
using pellatrove.game;

namespace com.morvane.pellatrove.analytics;

/// <summary>What happened in a level, for its report.</summary>
public static class CategoryLevels
{
    public const string CONTINUE = "Levels:ContinueWindow";
    public const string START = "Levels:Start";
    public const string OVER_LOSE_SCORE = "Levels:LoseReason:Points";
    public const string OVER_LOSE_ICE = "Levels:LoseReason:IceField";
    public const string OVER_LOSE_RUNE = "Levels:LoseReason:Runes";
    public const string OVER_LOSE_MARK = "Levels:LoseReason:Mark";
    public const string OVER_LOSE_WATER = "Levels:LoseReason:Water";
    public const string OVER_RESULT_WIN = "Levels:Results:Win";
    public const string OVER_RESULT_LOSE = "Levels:Results:Lose";
    public const string OVER_LOSE_STREAK = "Levels:LoseStreak";
    public const string OVER_EXIT = "Levels:Over:Exit";
    public const string OVER_WIN_WITH_BOOSTER = "Levels:Over:Win:WithBoosters";
    public const string OVER_WIN_WITHOUT_BOOSTER = "Levels:Over:Win:WithoutBoosters";
    public const string OVER_LOSE_WITH_BOOSTER = "Levels:Over:Lose:WithBoosters";
    public const string OVER_LOSE_WITHOUT_BOOSTER = "Levels:Over:Lose:WithoutBoosters";
    public const string OVER_WIN_WITH_PAYMENT = "Levels:Over:Win:WithPayment";
    public const string OVER_WIN_WITHOUT_PAYMENT = "Levels:Over:Win:WithoutPayment";
    public const string OVER_LOSE_WITH_PAYMENT = "Levels:Over:Lose:WithPayment";
    public const string OVER_LOSE_WITHOUT_PAYMENT = "Levels:Over:Lose:WithoutPayment";
    public const string OVER_FIRST_TIME = "Levels:Over:FirstTime";
    public const string MOVE_OK = "Levels:Moves:Effective";
    public const string MOVE_FAIL = "Levels:Moves:NotEffective";
    public const string NO_MOVES = "Levels:NoMoves";
    public const string SUPER_AUTO = "Levels:CoolDiamonds:Auto:";
    public const string SUPER_MANUAL = "Levels:CoolDiamonds:Manual:";
    public const string FULLSCREEN = "Levels:FullscreenPlaying";
    public const string LOSE_ENERGY = "Energy:LoseOne";
    public const string TIME_MANUAL = "Levels:Time:Complete:Manual";
    public const string TIME_AUTO = "Levels:Time:Complete:Auto";
    public const string SO_CLOSE = "Levels:NearlyWon";
    public const string REPLAYS_SUCCESS = "Levels:Replays:Success";
    public const string REPLAYS_FAIL = "Levels:Replays:Fail";
    public const string PROGRESS_OPEN_LEVEL = "Progress:OpenLevelsPerSession";
    public const string GEN_READY_COMBINATIONS = "Levels:GenAttempsEnd:ReadyCombinations";
    public const string GEN_NO_MOVES = "Levels:GenAttempsEnd:NoMoves";
    public const string OUR_ANALYTICS_LEVEL_001 = "Levels:OurAnalytics:level_001";
    public const string LOCATION_OPEN = "Progress:Location:Open";

    // Of one level.

    /// <summary>Moves of the player that made something explode, and those that did not.</summary>
    public static int moveOk, moveFail;

    /// <summary>The player has used a booster, or bought one.</summary>
    public static bool boosterUsed, paymentUsed;

    /// <summary>All moves of the player, and those before the first that served a goal, -1 while there is none.</summary>
    public static int moves, movesBeforeGoal;

    /// <summary>How near the player is to the goals, from 0 to 1.</summary>
    public static double progress;

    /// <summary>How often each bonus came about by itself, and by a move of the player.</summary>
    public static Dictionary<string, int> superComboAuto = [], superComboManual = [];

    /// <summary>What the player made in the level, and what he could have made.</summary>
    public static int simpleCombBonus, combineBonusCount, failGoalMissed, countCombMissed;

    /// <summary>The board had a move that makes a bonus.</summary>
    public static bool hasBonusCombination;

    public static int shuffles;

    /// <summary>Stones of goals that squares have hit.</summary>
    public static int squaresCount;

    public static bool isBossAI;
    public static double bossAIProgress;

    public static int createdSwipesCount;

    /// <summary>The chains that the player drew, and the stones in them.</summary>
    public static int activatedSwipesCount, swipedSwipesCount;

    /// <summary>For each booster bought: whether the level was nearly won then, and how near the player was to the goals.</summary>
    public static Dictionary<string, List<bool>> fuuuBooster = [];
    public static Dictionary<string, List<float>> goalsBooster = [];

    /// <summary>The number of possible moves before each one, -1 where it wasn't known.</summary>
    public static List<int> availableMovesList = [];

    /// <summary>Films for more moves that were offered, begun, and seen to the end.</summary>
    public static int videoAdsGenerated, videoAdsClick, videoAdsViewed;
    public static string videoAdsName = "";

    // Longer than a level.

    /// <summary>Levels that the player has opened and tried since the game was started.</summary>
    public static int LEVELS_OPENED, attemptsBySession;

    /// <summary>0 outside a level.</summary>
    public static int currentLevel, currentAttempt;

    public static int levelVersion;

    /// <summary>Levels won and tried since the game was started, those for the first time and those again. -1 while none has ended.</summary>
    public static int completeMaxLevel = -1, completeReplay = -1;
    public static int progressAttempts, replayAttempts;

    /// <summary>The places of the window, and the number of the present one, -1 on a board that is no larger than it.</summary>
    public static int camerasCount, currentCamera;

    /// <summary>When the last level began to load, and to be played, in seconds since 1970.</summary>
    public static double loadLevelTime, startLevelTime;

    /// <summary>A move has begun, and its first combinations are still to be counted.</summary>
    public static bool superComboUserMove;

    /// <summary>The move that the player could have been advised to make.</summary>
    public static Combination? hintManagerCombination;

    /// <summary>A new level begins.</summary>
    public static void clear()
    {
        (moveOk, moveFail, moves, movesBeforeGoal, shuffles, squaresCount) = (0, 0, 0, -1, 0, 0);
        (boosterUsed, paymentUsed, hasBonusCombination, isBossAI) = (false, false, false, false);
        (progress, bossAIProgress) = (0, 0);
        (simpleCombBonus, combineBonusCount, failGoalMissed, countCombMissed) = (0, 0, 0, 0);
        (createdSwipesCount, activatedSwipesCount, swipedSwipesCount) = (0, 0, 0);
        (superComboAuto, superComboManual, fuuuBooster, goalsBooster, availableMovesList) = ([], [], [], [], []);
        (videoAdsGenerated, videoAdsClick, videoAdsViewed, videoAdsName) = (0, 0, 0, "");
    }

    public static void addMoves() => moves++;

    /// <summary>A combination has made a bonus.</summary>
    public static void addCombo(Dictionary<string, int> map, string bonusName)
    {
        map[bonusName] = map.GetValueOrDefault(bonusName) + 1;
        if (superComboUserMove) simpleCombBonus++;
    }

    /// <summary>Two bonuses were swapped.</summary>
    public static void addSuperCombo(string bonusName)
    {
        if (superComboUserMove) combineBonusCount++;
    }

    public static void addShuffle() => shuffles++;

    public static void setAvailableBonusCombinations(List<Combination>? combinations, BonusCollector bonusCollector) =>
        hasBonusCombination = combinations?.Exists(move => bonusCollector.getBonus(move) != StoneEffect.NONE) == true;

    public static void checkBonusMissed()
    {
        if (hasBonusCombination) countCombMissed++;
    }

    /// <summary>Counts a move that was not the advised one.</summary>
    public static void checkGoalMissed(List<Combination> combinations)
    {
        if (hintManagerCombination is not { } hint) return;
        List<GameStone> advised = [.. hint.stones, hint.stone];
        if (!combinations.Exists(made => checkEqualsStones([.. made.stones, made.stone], advised))) failGoalMissed++;
        hintManagerCombination = null;
    }

    /// <summary>The move served a goal.</summary>
    public static void checkGoal()
    {
        if (movesBeforeGoal < 0) movesBeforeGoal = moves - 1;
    }

    public static bool checkEqualsStones(List<GameStone> stones1, List<GameStone> stones2) =>
        stones1.Count == stones2.Count && stones1.TrueForAll(stones2.Contains);

    public static void addAvailableMovesList(List<Combination>? combinations) => availableMovesList.Add(combinations?.Count ?? -1);

    /// <returns>With two decimals, the rest cut off.</returns>
    public static float getAvailableMovesListAvg()
    {
        var known = availableMovesList.Where(static count => count >= 0).ToList();
        return known.Count == 0 ? 0 : (int)((float)((double)known.Sum() / known.Count) * 100f) / 100f;
    }

    /// <param name="isFuuu">Whether the level was nearly won.</param>
    public static void addBuyedBooster(string booster, bool isFuuu)
    {
        if (!fuuuBooster.TryGetValue(booster, out var near)) fuuuBooster[booster] = near = [];
        if (!goalsBooster.TryGetValue(booster, out var goals)) goalsBooster[booster] = goals = [];
        near.Add(isFuuu);
        goals.Add((float)progress);
    }

    public static void setVideoAdsGenerated(string name)
    {
        videoAdsGenerated++;
        videoAdsName += name + ", ";
    }

    public static void setVideoAdsClick() => videoAdsClick++;
    public static void setVideoAdsViewed() => videoAdsViewed++;

    /// <summary>A level has ended.</summary>
    /// <param name="isReplay">The player had won it before.</param>
    public static void setProgressSession(bool isCompleted, bool isReplay)
    {
        var won = isCompleted ? 1 : 0;
        if (isReplay)
        {
            completeReplay = Math.Max(0, completeReplay) + won;
            replayAttempts++;
        }
        else
        {
            completeMaxLevel = Math.Max(0, completeMaxLevel) + won;
            progressAttempts++;
        }
    }

    /// <param name="level">The level that begins, 0 when one has ended.</param>
    public static void setCurrentAttemptByLevel(int level)
    {
        attemptsBySession++;
        if (level == 0) currentAttempt = 0;
        else if (Repository.getInstance().user?.findLevel(level) is { } known) currentAttempt = known.attempts + 1;
    }
}
