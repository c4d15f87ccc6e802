using System.Globalization;
using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.game.quests;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.net.apiconnector;
using pellatrove.net.methodsParams;

namespace pellatrove.net.methods;

/// <summary>Opens a level, for developers.</summary>
public class MethodLevelOpen(int level) : PlainMethod("level.open", new MethodParams { lv = level });

/// <summary>Begins a level, which may cost a life.</summary>
public class MethodLevelBegin : PlainMethod
{
    /// <param name="addLevel">Opens the level if the player hasn't come so far.</param>
    /// <param name="sendLevel">Asks for the text of the level.</param>
    public MethodLevelBegin(int lv, int testAB, bool addLevel, bool sendLevel)
        : base("level.begin", new LevelBeginParams { lv = lv, testAB = testAB, addLevel = addLevel, sendLevel = sendLevel }) { }

    int lv => _params!.lv!.Value;
    bool sendLevel => ((LevelBeginParams)_params!).sendLevel;

    /// <summary>Only the server has texts of levels. Without them the level doesn't begin, and no life is at stake.</summary>
    public override ValueMap? emulateServerResponse()
    {
        if (sendLevel || (isOnline() && isToldTooLate(LocalUserDataProcessor.getInstance()))) return null;

        count();
        return makeResponse(new ValueMap());
    }

    /// <summary>The server's answer doesn't hold the life that it keeps back.</summary>
    public override void checkServerResponse(ValueMap data) => count();

    void count()
    {
        var store = LocalUserDataProcessor.getInstance();
        if (costsLife(store)) store.user.removeLife();
        if (!isOnline()) reportNewLocation(store);
        store.levels.incrementLevelTries(lv);
    }

    public static bool costsLife(LocalUserDataProcessor store)
    {
        var game = Repository.getInstance();
        return game.gameConfig.firstLevelsWithUnlimitedLife < game.user.findLastLevel() && !store.user.hasUnlimitedLives();
    }

    /// <summary>Unlimited lives end before the next batch: the server would take a life.</summary>
    static bool isToldTooLate(LocalUserDataProcessor store) =>
        store.user.hasUnlimitedLives() && !store.user.hasUnlimitedLives(ApiConnector.FLUSH_INTERVAL);

    void reportNewLocation(LocalUserDataProcessor store)
    {
        var location = LocationManager.getLocationFromLevel(lv)!;
        var level = store.levels.findLevel(lv);
        if (lv != location.levelBegin || level?.integer("completed") > 0 || level?.integer("attempts") > 0) return;
        Trackers.AMPLITUDE.trackAmplitude("LocationStart", new ValueMap { ["Number"] = location.location });
    }
}

/// <summary>Uses a booster in a level.</summary>
/// <param name="delayed">More boosters follow at once.</param>
public class MethodLevelBooster(int level, string boosterName, bool delayed)
    : Method("level.booster", new MethodParams { lv = level, booster = boosterName }, delayed: delayed)
{
    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["time"] = Repository.getInstance().timeUtil.serverTimeMs;
        map["lv"] = _params!.lv;
        map["booster"] = _params.booster;
    }

    public override ValueMap? emulateServerResponse()
    {
        var player = LocalUserDataProcessor.getInstance().user;
        player.useBooster(_params!.booster!);
        return makeResponse(new ValueMap { ["changed"] = true, ["boosters"] = player.getBoosters() });
    }
}

/// <summary>Tells how much boosters have made a level easier.</summary>
public class MethodLevelBoosterSimplification(int level, int indexByBooster)
    : PlainMethod("level.boosterSimplification", new MethodParams { lv = level, indexByBoosters = indexByBooster })
{
    public override ValueMap? emulateServerResponse()
    {
        LocalUserDataProcessor.getInstance().levels.setIndexByBoosters(_params!.lv!.Value, _params.indexByBoosters!.Value);
        return makeResponse(new ValueMap());
    }
}

/// <summary>Leaves a level before its end, which loses it.</summary>
public class MethodLevelClose(int level) : PlainMethod("level.close", new MethodParams { lv = level })
{
    public override ValueMap? emulateServerResponse()
    {
        var store = LocalUserDataProcessor.getInstance();
        store.user.checkReservedLives(true);
        LocalWin.forget();
        return makeResponse(new ValueMap
        {
            ["ended"] = store.levels.updateLevelParams(_params!.lv!.Value, completed: false, scores: 0, star: 0),
            ["boosters"] = store.user.getBoosters(),
            ["lives"] = store.user.getLives(),
        });
    }
}

/// <summary>Tells how a level ended. The game itself knows what the result opens and brings.</summary>
public class MethodLevelEnd : PlainMethod
{
    const string CHANNEL = "Emulate";
    const string NEED_SYNC = LocalRecords.NEED_SYNC;

    static readonly TimeSpan DAY = TimeSpan.FromDays(1);

    [Injected] protected QuestManager _quest;

    /// <summary>The result, while the server's answer is awaited. If none comes, this is the answer.</summary>
    ValueMap? _cachedResponse;

    public MethodLevelEnd(int lv, int scores, int star, bool completed, int testAB) : base("level.end") => setParams(new MethodParams
    {
        lv = lv,
        scores = scores,
        star = star,
        completed = completed,
        sig = SignatureUtil.make(lv, scores, star, completed),
        testAB = testAB,
        simpleCombCount = CategoryLevels.simpleCombBonus,
        combineBonusCount = CategoryLevels.combineBonusCount,
        failGoalMissed = CategoryLevels.failGoalMissed,
        failCombMissed = CategoryLevels.countCombMissed,
    });

    static LocalUserDataProcessor store => LocalUserDataProcessor.getInstance();
    public override bool hasLocalChanges => _cachedResponse != null;
    public override bool needsAnswer => true;

    int lv => _params!.lv!.Value;
    bool isBonusLevel => lv > LocationManager.MAX_LINEAR_LEVELS;

    [AfterInjection]
    public virtual void initialize() => addQuestData(_params!);

    /// <summary>Takes along what the level has brought for the player's quest.</summary>
    public virtual void addQuestData(MethodParams @params)
    {
        var progress = _quest.getPostLevelItems().ConvertAll<object?>(static item => item.questData.retrieveData());
        if (progress.Count > 0) @params.quest = JsonExtension.toJson(progress);
    }

    public override ValueMap? emulateServerResponse()
    {
        if (_cachedResponse != null && !isOnline()) Cc.logch(CHANNEL, "Using cached response for level.end ");
        _cachedResponse ??= settle();
        if (isOnline()) return null;
        addTurboResponseData(_cachedResponse);
        return makeResponse(_cachedResponse);
    }

    /// <summary>Adds what only the server could say while it can be reached.</summary>
    public virtual void addTurboResponseData(ValueMap payload)
    {
        payload["boosters"] = store.user.getBoosters();
        payload["lives"] = store.user.getLives();
        payload["currency"] = store.user.getCurrency();
    }

    public override void checkServerResponse(ValueMap data)
    {
        if (data.ContainsKey("error")) Cc.warnch(method, "Bad data recieved");
        else store.sync.makeLevelsAndLocationsSynced();
        noteSaved();
    }

    /// <summary>Writes the result down, once for each level played.</summary>
    ValueMap settle()
    {
        var completed = _params!.completed == true;
        var wonBefore = store.levels.findLevel(lv)?.integer("completed") > 0;
        var payload = new ValueMap { ["specialOffer"] = new List<object?>(), ["chest"] = null, ["quest"] = null };
        payload["ended"] = store.levels.updateLevelParams(lv, completed, _params.scores!.Value, _params.star!.Value);
        if (completed) open(payload, LocationManager.getLocationFromLevel(lv)!, wonBefore);
        store.user.checkReservedLives(!completed);
        store.flush();
        noteSaved();
        return payload;
    }

    /// <summary>The result is saved, by the game or from the server's answer. What a first win brings is still to be seen.</summary>
    void noteSaved()
    {
        LocalWin.forget();
        if (_params!.completed == true && store.levels.findLevel(lv)?.integer("completed") == 1) LocalWin.unseen = lv;
    }

    void open(ValueMap payload, LocationData location, bool wonBefore)
    {
        var isLast = lv == location.levelEnd;
        if (!isLast || !isBonusLevel) payload["openedLv"] = changed(store.levels.openNextLevel(lv));
        if (!isBonusLevel) openBonusLocation(payload, location);
        if (!isLast) return;

        // Who was led straight into the level may never have come to its location.
        store.locations.createLocation(location.location);
        changed(store.locations.completeLocation(location.location));
        if (!wonBefore && location is { isBonus: true, rewards.Count: > 0 })
        {
            payload["bonusRewards"] = location.rewards.ConvertAll<object?>(static reward => reward.toHash());
            store.applyRewards(location.rewards);
        }
        if (!isBonusLevel)
        {
            Cc.logch(CHANNEL, "Open location ", location.location);
            payload["rewardLocation"] = opened(store.locations.openNextLocation(location.location), payload["openedLv"]);
        }
        if (!wonBefore) reportCompleted(location.location);
    }

    static void openBonusLocation(ValueMap payload, LocationData location)
    {
        if (store.locations.tryOpenBonusLocation(location.location) is not { } bonus) return;

        Cc.logch(CHANNEL, "Open bonus location ", location.numBonusLocation);
        var first = LocationManager.getLocationById(location.numBonusLocation).levelBegin;
        payload["openedBonusLv"] = changed(store.levels.createLevel(first));
        payload["rewardBonusLocation"] = opened(bonus, payload["openedBonusLv"]);
    }

    static ValueMap opened(ValueMap location, object? level) => new() { ["location"] = changed(location), ["level"] = level };

    static ValueMap changed(ValueMap record)
    {
        record[NEED_SYNC] = true;
        return record;
    }

    static void reportCompleted(int location)
    {
        var properties = new ValueMap { ["Number"] = location };
        var added = Repository.getInstance().user.findLocation(location)?.added;
        const DateTimeStyles LOCAL = DateTimeStyles.AssumeLocal | DateTimeStyles.AdjustToUniversal;
        if (DateTime.TryParse(added, CultureInfo.InvariantCulture, LOCAL, out var day))
            properties["LocationLength"] = (int)((DateTime.UnixEpoch.AddMilliseconds(UserLocalTimestamp.now) - day) / DAY);
        Trackers.AMPLITUDE.trackAmplitude("LocationComplete", properties);
    }
}
