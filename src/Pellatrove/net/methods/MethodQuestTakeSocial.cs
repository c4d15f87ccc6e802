using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Takes the reward for the steps in the social network.</summary>
public class MethodQuestTakeSocial : Method
{
    public MethodQuestTakeSocial(string? network) : base("quest.takeSocial")
    {
        setOnNetworkErrorHandlers(null, dummyNetworkErrorCallback);
        setParams(new MethodParams { network = network });
    }

    public override void addParamsIntoDictionary(ValueMap map) => map["network"] = _params!.network;
}
