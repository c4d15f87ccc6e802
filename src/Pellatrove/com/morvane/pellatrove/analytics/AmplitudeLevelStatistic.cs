using pellatrove;
using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.data;
using pellatrove.game.quests;
using pellatrove.game.replay;
using pellatrove.location;
using pellatrove.misc;

namespace com.morvane.pellatrove.analytics;

/// <summary>The report of one level: one when it begins, and one with all that has happened when it ends.</summary>
public class AmplitudeLevelStatistic
{
    public const string RESULT_WIN = "win";
    public const string RESULT_LOSS = "loss";
    public const string RESULT_QUIT = "quit";

    const double NONE = -1;
    const string SIBLING = "QUENBY";

    /// <summary>The service takes no longer texts.</summary>
    const int REPLAY_PART = 1000;

    // How near the player was to the goals when he first bought a booster, and first used one.
    protected double _goalCoins = NONE, _goalBooster = NONE;

    protected readonly Dictionary<string, int> _boosterList = [];

    /// <summary>What the boosters have cost that were bought in the level.</summary>
    protected int _sumCoins;
    protected int _countBoosters;
    protected string? _videoLot;

    static User user => Repository.getInstance().user;

    /// <summary>A film for this offer was seen to the end.</summary>
    public virtual void setVideoShow(string lotId) => _videoLot = lotId;

    /// <param name="goal">How near the player is to the goals, from 0 to 1. So with the next one.</param>
    public virtual void boosterBuy(string boosterId, int coins, double goal)
    {
        _sumCoins += coins;
        if (_goalCoins < 0) _goalCoins = goal;
    }

    public virtual void boosterUse(string boosterId, double goal)
    {
        _boosterList[boosterId] = getBoosterCount(boosterId) + 1;
        _countBoosters++;
        if (_goalBooster < 0) _goalBooster = goal;
    }

    public virtual int getBoosterCount(string key) => _boosterList.GetValueOrDefault(key);

    public static int starsFor(int scores, StarsDataSource stars) => StarLevel.getStar(scores, stars.gold, stars.silver, stars.bronze).value;

    public virtual void levelStart(int level)
    {
        var now = TimeUtil.localTimeSeconds;
        var properties = new ValueMap
        {
            ["Level"] = level,
            ["Location"] = locationOf(level),
            ["Attempt"] = attemptAt(level),
            ["FirstComplete"] = level >= user.findLastLevel(),
            ["PlayerProfile"] = user.profileType,
            ["LoadingTime"] = (int)Math.Ceiling(now - CategoryLevels.loadLevelTime),
            ["LevelVersion"] = CategoryLevels.levelVersion,
            ["Coins"] = user.currency.coins,
        };
        if (user.boosters is { } boosters)
        {
            (properties["Wands"], properties["Paws"]) = (boosters.wand, boosters.paw);
            (properties["Move"], properties["Lollipop"]) = (boosters.move, boosters.lollipop);
            if (PlatformInfo.game == SIBLING)
            {
                properties["ExplodeSquare"] = boosters.explodeSquare;
                properties["MakeSuper"] = boosters.makeSuper;
                properties["MakeIceCream"] = boosters.makeIceCream;
            }
        }
        properties["Lives"] = user.lives.hasUnlimitedLife ? "unlim" : TextForm.of(user.lives.lives);
        (CategoryLevels.currentLevel, CategoryLevels.startLevelTime) = (level, now);
        Trackers.AMPLITUDE.trackAmplitude("LevelStart", properties);
    }

    /// <param name="isFuuu">The level was nearly won.</param>
    /// <param name="missedReqs">What the goals still wanted, as JSON; none after a win.</param>
    public virtual void levelEnd(
        int level, string result, StarsDataSource starsData, LevelCounter levelCounter, bool isFuuu, string? missedReqs)
    {
        var isWon = result == RESULT_WIN;
        var properties = new ValueMap();
        addResult(properties, level, result, starsData, levelCounter);
        addBoosters(properties);
        addPlay(properties, level, levelCounter);
        if (!isWon) properties["RequirementsMissed"] = missedReqs;
        if (CategoryLevels.createdSwipesCount >= 1)
        {
            properties["SwipesCreated"] = CategoryLevels.createdSwipesCount;
            properties["SwipesActivated"] = CategoryLevels.activatedSwipesCount;
            properties["SwipesSwiped"] = CategoryLevels.swipedSwipesCount;
        }
        if (CategoryLevels.isBossAI) properties["BossGoal"] = isWon ? 0 : CategoryLevels.bossAIProgress;
        if (!isWon)
        {
            properties["FuuFactor"] = isFuuu;
            user.setLoseLifeInfo(level);
        }
        CategoryLevels.currentLevel = 0;
        addFilmsAndReplay(properties);
        addStartBoosters(properties);
        addPurchases(properties);
        addQuest(properties, level, isWon);
        Trackers.AMPLITUDE.trackAmplitude("LevelEnd", properties);
    }

    static void addResult(ValueMap properties, int level, string result, StarsDataSource starsData, LevelCounter levelCounter)
    {
        var isWon = result == RESULT_WIN;
        var (limit, made) = (levelCounter.getValue(LevelCounter.HAS_MOVES), levelCounter.getValue(LevelCounter.MOVES_MADE));
        // The profile still has the life that a lost level costs.
        var livesLeft = user.lives.lives - (isWon ? 0 : 1);

        properties["SimpleCombQuantity"] = CategoryLevels.simpleCombBonus;
        properties["CombineBonusQuantity"] = CategoryLevels.combineBonusCount;
        properties["FailGoalMissed"] = CategoryLevels.failGoalMissed;
        properties["FailCombMissed"] = CategoryLevels.countCombMissed;
        properties["Level"] = level;
        properties["Goal"] = isWon ? 1 : CategoryLevels.progress;
        properties["Result"] = result;
        properties["Stars"] = starsFor(levelCounter.getValue(LevelCounter.SCORES), starsData);
        properties["MovesLeft"] = limit - made;
        properties["NoMoves"] = made < 1;
        properties["LengthAttempt"] = FPSCounter.getInstance().seconds;
        properties["FirstLifeLost"] = !isWon && user.levelFirstLifeLost < 1 && livesLeft < user.lives.maxLives;
        properties["FirstAllLivesLost"] = !isWon && user.levelFirstAllLivesLost < 1 && livesLeft < 1;
        properties["FirstTotalDie"] = !isWon && user.levelFirstTotalDie < 1 && livesLeft < 1;
        properties["LivesLeft"] = livesLeft;
        properties["FirstComplete"] = level >= user.findLastLevel();
        properties["Attempt"] = attemptAt(level);
    }

    void addBoosters(ValueMap properties)
    {
        properties["PaymentUse"] = CategoryLevels.paymentUsed;
        properties["BoostUse"] = CategoryLevels.boosterUsed;
        properties["Wand"] = getBoosterCount("wand");
        properties["Paw"] = getBoosterCount("paw");
        properties["Move"] = getBoosterCount("move");
        properties["Lollipop"] = getBoosterCount("lollipop");
        properties["Bonus_moves3"] = getBoosterCount("bonusAskedMoves");
        properties["Bonus_moves5"] = getBoosterCount("bonusMoves");
        properties["FirstBoost_goal"] = _goalBooster;
        properties["FirstPayment_goal"] = _goalCoins;
        properties["Payed"] = _sumCoins;
    }

    void addPlay(ValueMap properties, int level, LevelCounter levelCounter)
    {
        properties["Location"] = locationOf(level);
        properties["Shuffles"] = CategoryLevels.shuffles;
        properties["BoostStreak"] = _countBoosters;
        properties["MovesBeforeGoal"] = CategoryLevels.movesBeforeGoal;
        properties["SetMoves"] = levelCounter.getValue(LevelCounter.HAS_MOVES);
        properties["ActivatedCats"] = CategoryLevels.squaresCount;
        properties["Score"] = levelCounter.getValue(LevelCounter.SCORES);
        properties["PlayerProfile"] = user.profileType;
        properties["ScreenNum"] = CategoryLevels.currentCamera + 1;
        properties["ScreenCount"] = CategoryLevels.camerasCount;
        properties["LevelVersion"] = CategoryLevels.levelVersion;
        properties["AvailableMovesList"] = CategoryLevels.availableMovesList;
        properties["AvailableMovesAvg"] = CategoryLevels.getAvailableMovesListAvg();
    }

    void addFilmsAndReplay(ValueMap properties)
    {
        if (_videoLot != null) properties["VideoAds"] = _videoLot;
        _videoLot = null;
        var part = 0;
        foreach (var text in ReplayRecorder.getInstance().record.Chunk(REPLAY_PART)) properties[$"Replay_{++part}"] = new string(text);
        if (CategoryLevels.videoAdsGenerated < 1) return;
        properties["VideoAdsGenerated"] = CategoryLevels.videoAdsGenerated;
        properties["VideoAdsClick"] = CategoryLevels.videoAdsClick;
        properties["VideoAdsViewed"] = CategoryLevels.videoAdsViewed;
        properties["VideoAdsName"] = CategoryLevels.videoAdsName;
    }

    static void addStartBoosters(ValueMap properties)
    {
        if (PlatformInfo.game != SIBLING) return;
        var chosen = Repository.getInstance().selectedStartBoosters;
        properties["ExplodeSquare"] = chosen.ContainsKey("explodeSquare") ? 1 : 0;
        properties["MakeSuper"] = chosen.ContainsKey("makeSuper") ? 1 : 0;
        properties["MakeIceCream"] = chosen.ContainsKey("makeIceCream") ? 1 : 0;
    }

    static void addPurchases(ValueMap properties)
    {
        foreach (var (booster, near) in CategoryLevels.fuuuBooster)
        {
            for (var i = 0; i < near.Count; i++)
            {
                properties[$"fuuu_{booster}_{i + 1}"] = near[i];
                properties[$"goals_{booster}_{i + 1}"] = CategoryLevels.goalsBooster[booster][i];
            }
        }
    }

    /// <summary>The quest learns of this level only later.</summary>
    static void addQuest(ValueMap properties, int level, bool isWon)
    {
        if (user.quest?.tasks is not { } tasks) return;

        properties["QuestProgress"] = tasks.ConvertAll(task => (int)(Math.Min((double)countOf(task) / task.need, 1) * 100));
        properties["QuestTasks"] = tasks.ConvertAll(static task => task.type);
        if (user.quest.added is { } added && tasks.TrueForAll(task => task.completed == 1 || isDoneNow(task)))
            properties["QuestCompleteDays"] = (int)(Platform.Host.Time.GetUtcNow().UtcDateTime - added).TotalDays;

        bool isDoneNow(QuestData task) =>
            task.type == "LevelQuest" && task.completed == 0 && isWon && task.count < level && task.need == level;

        int countOf(QuestData task) =>
            task.type == "LevelQuest" && task.completed == 0 && isWon && task.count < level ? level : task.count;
    }

    static int locationOf(int level) => LocationManager.getLocationFromLevel(level, allowNull: true)?.location ?? 1;

    static int attemptAt(int level) => (user.findLevel(level)?.attempts ?? 0) + 1;
}
