/*
 * Reports a level left early and books it locally as not completed, with no scores or stars. The
 * answer is made from the local store, online or not.
 */
using pellatrove.localProgress.user;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Leaves a level before its end, which loses it.</summary>
public class MethodLevelClose : Method
{
    public MethodLevelClose(int level) : base("level.close") => setParams(new MethodParams { lv = level });

    public override void addParamsIntoDictionary(ValueMap map) => map["lv"] = _params!.lv;

    public override ValueMap? emulateServerResponse()
    {
        var store = LocalUserDataProcessor.getInstance();
        // MethodLevelEnd passes true for a lost level too. This runs before getLives, so the
        // answer holds the lives after the check.
        store.user.checkReservedLives(true);
        return makeResponse(new ValueMap
        {
            ["ended"] = store.levels.updateLevelParams(_params!.lv!.Value, completed: false, scores: 0, star: 0),
            ["boosters"] = store.user.getBoosters(),
            ["lives"] = store.user.getLives(),
        });
    }
}
