/*
 * Builds the level.boosterSimplification call; the constructor's indexByBooster is kept and sent
 * under the plural key indexByBoosters, next to the level as lv.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells how much boosters have made a level easier.</summary>
public class MethodLevelBoosterSimplification : Method
{
    public MethodLevelBoosterSimplification(int level, int indexByBooster) : base("level.boosterSimplification") =>
        setParams(new MethodParams { lv = level, indexByBoosters = indexByBooster });

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["lv"] = _params!.lv;
        map["indexByBoosters"] = _params.indexByBoosters;
    }
}
