using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Moves the player to another group of those in which things are tried out.</summary>
public class MethodUserSetTestAB : Method
{
    public MethodUserSetTestAB(int testAB) : base("user.setTestAB") => setParams(new MethodParams { testAB = testAB });

    public override void addParamsIntoDictionary(ValueMap map) => map["testAB"] = _params!.testAB;
}
