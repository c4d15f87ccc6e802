/*
 * Builds the level.open call, whose only own parameter is the level number, sent as lv.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Opens a level, for developers.</summary>
public class MethodLevelOpen : Method
{
    public MethodLevelOpen(int level) : base("level.open") => setParams(new MethodParams { lv = level });

    public override void addParamsIntoDictionary(ValueMap map) => map["lv"] = _params!.lv;
}
