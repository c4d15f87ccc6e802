using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Takes the reward for the status in the social network.</summary>
public class MethodStatusOfferGet : Method
{
    public MethodStatusOfferGet(string network) : base("status.offerGet") => setParams(new MethodParams { network = network });

    public override void addParamsIntoDictionary(ValueMap map) => map["network"] = _params!.network;
}
