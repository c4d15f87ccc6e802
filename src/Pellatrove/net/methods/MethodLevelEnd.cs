/*
 * Reports a level's result and books it in the local store. The first emulateServerResponse call
 * settles it: it records the scores, opens what a win unlocks and checks the reserved lives. The
 * result is cached, so a repeated call doesn't book it twice. Online, null leaves the answer to
 * the server; offline, the cached result with boosters, lives and currency is the answer. Records
 * opened or completed here are marked NEED_SYNC, and checkServerResponse has levels and locations
 * marked as synced after an answer without an error.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.net.apiconnector;

namespace pellatrove.net.methods;

/// <summary>Tells how a level ended. The game itself knows what the result opens and brings.</summary>
public class MethodLevelEnd : Method
{
    const string CHANNEL = "Emulate";
    const string NEED_SYNC = LocalRecords.NEED_SYNC;

    static readonly TimeSpan DAY = TimeSpan.FromDays(1);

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
    /// <summary>
    /// Turns true when the result is settled and stays so, since the cache is never cleared.
    /// </summary>
    public override bool hasLocalChanges => _cachedResponse != null;

    int lv => _params!.lv!.Value;
    /// <summary>
    /// MAX_LINEAR_LEVELS itself is still a linear level; bonus levels start above it.
    /// </summary>
    bool isBonusLevel => lv > LocationManager.MAX_LINEAR_LEVELS;

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["lv"] = _params!.lv;
        map["scores"] = _params.scores;
        map["star"] = _params.star;
        map["completed"] = _params.completed;
        map["sig"] = _params.sig;
        map["testAB"] = _params.testAB;
        map["simpleCombCount"] = _params.simpleCombCount;
        map["combineBonusCount"] = _params.combineBonusCount;
        map["failGoalMissed"] = _params.failGoalMissed;
        map["failCombMissed"] = _params.failCombMissed;
    }

    public override ValueMap? emulateServerResponse()
    {
        // Runs before the online check, so the result is in the local store even if the server
        // doesn't answer.
        _cachedResponse ??= settle();
        if (isOnline()) return null;
        addTurboResponseData(_cachedResponse);
        return makeResponse(_cachedResponse);
    }

    /// <summary>Adds what only the server could say while it can be reached.</summary>
    public virtual void addTurboResponseData(ValueMap payload)
    {
        // Read at each offline answer rather than when the result was settled, so the numbers are
        // those of the moment.
        payload["boosters"] = store.user.getBoosters();
        payload["lives"] = store.user.getLives();
        payload["currency"] = store.user.getCurrency();
    }

    public override void checkServerResponse(ValueMap data)
    {
        // After an error nothing is marked as synced, so the local changes still count as unsent.
        if (data.ContainsKey("error")) Cc.warnch(method, "Bad data recieved");
        else store.sync.makeLevelsAndLocationsSynced();
    }

    /// <summary>Writes the result down, once for each level played.</summary>
    ValueMap settle()
    {
        var completed = _params!.completed == true;
        // Must be read before updateLevelParams records this result, or a first win could look
        // like a repeated one and lose its rewards.
        var wonBefore = store.levels.findLevel(lv)?.integer("completed") > 0;
        var payload = new ValueMap { ["specialOffer"] = new List<object?>(), ["chest"] = null, ["quest"] = null };
        payload["ended"] = store.levels.updateLevelParams(lv, completed, _params.scores!.Value, _params.star!.Value);
        if (completed) open(payload, LocationManager.getLocationFromLevel(lv)!, wonBefore);
        store.user.checkReservedLives(!completed);
        // Comes after the changes to levels, locations, rewards and lives, so that one flush
        // covers them all.
        store.flush();
        return payload;
    }

    /// <summary>
    /// Opens what a win unlocks. In a linear location that ends with level 20, winning 15 opens the
    /// next level, and winning 20 also completes the location and opens the next one. In a bonus
    /// location the last level completes it but opens nothing further.
    /// </summary>
    void open(ValueMap payload, LocationData location, bool wonBefore)
    {
        var isLast = lv == location.levelEnd;
        if (!isLast || !isBonusLevel) payload["openedLv"] = changed(store.levels.openNextLevel(lv));
        // Tried after every linear win, not just the last level of a location.
        if (!isBonusLevel) openBonusLocation(payload, location);
        if (!isLast) return;

        changed(store.locations.completeLocation(location.location));
        // Checking wonBefore keeps a replay of the last level from giving the rewards again.
        if (!wonBefore && location is { isBonus: true, rewards.Count: > 0 })
        {
            payload["bonusRewards"] = location.rewards.ConvertAll<object?>(static reward => reward.toHash());
            store.applyRewards(location.rewards);
        }
        if (!isBonusLevel)
        {
            Cc.logch(CHANNEL, "Open location ", location.location);
            // The entry openedLv is set by now, because each won linear level opens the next one
            // above.
            payload["rewardLocation"] = opened(store.locations.openNextLocation(location.location), payload["openedLv"]);
        }
        if (!wonBefore) reportCompleted(location.location);
    }

    static void openBonusLocation(ValueMap payload, LocationData location)
    {
        // Null means that no bonus location opens now, and the payload stays as it is.
        if (store.locations.tryOpenBonusLocation(location.location) is not { } bonus) return;

        Cc.logch(CHANNEL, "Open bonus location ", location.numBonusLocation);
        // Only the first level of the bonus location is created here; winning it opens the next
        // through openNextLevel.
        var first = LocationManager.getLocationById(location.numBonusLocation).levelBegin;
        payload["openedBonusLv"] = changed(store.levels.createLevel(first));
        payload["rewardBonusLocation"] = opened(bonus, payload["openedBonusLv"]);
    }

    static ValueMap opened(ValueMap location, object? level) => new() { ["location"] = changed(location), ["level"] = level };

    /// <summary>
    /// Marks the record itself, not a copy, and returns it so that the call fits inside an
    /// expression.
    /// </summary>
    static ValueMap changed(ValueMap record)
    {
        record[NEED_SYNC] = true;
        return record;
    }

    static void reportCompleted(int location)
    {
        var properties = new Dictionary<string, object?> { ["Number"] = location };
        var added = Repository.getInstance().user.findLocation(location)?.added;
        // A date without a time zone is read as local time and turned into UTC, to match the Unix
        // epoch it's compared with.
        const DateTimeStyles LOCAL = DateTimeStyles.AssumeLocal | DateTimeStyles.AdjustToUniversal;
        // Whole days only: 60 hours give 2.5, cut to 2. If the date is missing or unreadable, the
        // event goes out without LocationLength.
        if (DateTime.TryParse(added, CultureInfo.InvariantCulture, LOCAL, out var day))
            properties["LocationLength"] = (int)((DateTime.UnixEpoch.AddMilliseconds(UserLocalTimestamp.now) - day) / DAY);
        Trackers.AMPLITUDE.trackAmplitude("LocationComplete", properties);
    }
}
