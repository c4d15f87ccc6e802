/*
 * Reports the use of a booster in a level. Online or not, emulateServerResponse takes the booster
 * from the local store and answers with the boosters that are left.
 */
using pellatrove.domain;
using pellatrove.localProgress.user;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Uses a booster in a level.</summary>
public class MethodLevelBooster : Method
{
    /// <param name="delayed">More boosters follow at once.</param>
    public MethodLevelBooster(int level, string boosterName, bool delayed) : base("level.booster")
    {
        _delayed = delayed;
        setParams(new MethodParams { lv = level, booster = boosterName });
    }

    public override void addParamsIntoDictionary(ValueMap map)
    {
        // Read when the map is filled, not at construction, so filling it again gives a newer
        // time.
        map["time"] = Repository.getInstance().timeUtil.serverTimeMs;
        map["lv"] = _params!.lv;
        map["booster"] = _params.booster;
    }

    public override ValueMap? emulateServerResponse()
    {
        var player = LocalUserDataProcessor.getInstance().user;
        // Comes before getBoosters, so that the answer shows the stock after use.
        player.useBooster(_params!.booster!);
        return makeResponse(new ValueMap { ["changed"] = true, ["boosters"] = player.getBoosters() });
    }
}
