/*
 * Builds the lottery.spin call, whose only own parameter says which lottery, and leaves the result
 * to the answer.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Turns the wheel of a lottery.</summary>
public class MethodLotterySpin : Method
{
    public MethodLotterySpin(string lottery) : base("lottery.spin") => setParams(new MethodParams { lottery = lottery });

    public override void addParamsIntoDictionary(ValueMap map) => map["lottery"] = _params!.lottery;
}
