using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells that a step in the social network is done.</summary>
public class MethodQuestCompleteSocial : Method
{
    public MethodQuestCompleteSocial(string name) : base("quest.completeSocial")
    {
        setOnNetworkErrorHandlers(null, dummyNetworkErrorCallback);
        setParams(new MethodParams { name = name });
    }

    public override void addParamsIntoDictionary(ValueMap map) => map["name"] = _params!.name;
}
