using System.Collections.Generic;
using com.morvane.pellatrove.analytics;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.net.methodsParams;

namespace pellatrove.net.methods;

/// <summary>Begins a level, which may cost a life.</summary>
public class MethodLevelBegin : Method
{
    bool _isCounted;

    /// <param name="addLevel">Opens the level if the player hasn't come so far.</param>
    /// <param name="sendLevel">Asks for the text of the level.</param>
    public MethodLevelBegin(int lv, int testAB, bool addLevel, bool sendLevel) : base("level.begin") =>
        setParams(new LevelBeginParams { lv = lv, testAB = testAB, addLevel = addLevel, sendLevel = sendLevel });

    int lv => _params!.lv!.Value;
    bool sendLevel => ((LevelBeginParams)_params!).sendLevel;

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["lv"] = _params!.lv;
        map["testAB"] = _params.testAB;
        map["addLevel"] = ((LevelBeginParams)_params).addLevel;
        map["sendLevel"] = sendLevel;
    }

    /// <summary>Only the server has texts of levels. Without them the level doesn't begin, and no life is at stake.</summary>
    public override ValueMap? emulateServerResponse()
    {
        if (isOnline() || !sendLevel) count();
        else if (_isCounted) LocalUserDataProcessor.getInstance().user.checkReservedLives(false);
        return sendLevel ? null : makeResponse(new ValueMap());
    }

    void count()
    {
        if (_isCounted) return;
        _isCounted = true;
        var store = LocalUserDataProcessor.getInstance();
        if (costsLife(store)) store.user.removeLife();
        if (!isOnline()) reportNewLocation(store);
        store.levels.incrementLevelTries(lv);
        // While the level loads, nobody notices that saving takes its time.
        store.flush();
    }

    static bool costsLife(LocalUserDataProcessor store)
    {
        var game = Repository.getInstance();
        return game.gameConfig.firstLevelsWithUnlimitedLife < game.user.findLastLevel() && !store.user.hasUnlimitedLives();
    }

    void reportNewLocation(LocalUserDataProcessor store)
    {
        var location = LocationManager.getLocationFromLevel(lv)!;
        var level = store.levels.findLevel(lv);
        if (lv != location.levelBegin || level?.integer("completed") > 0 || level?.integer("attempts") > 0) return;
        Trackers.AMPLITUDE.trackAmplitude("LocationStart", new Dictionary<string, object?> { ["Number"] = location.location });
    }
}
