using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Asks for the offer that a status in the social network brings.</summary>
public class MethodStatusOfferInfo : Method
{
    public MethodStatusOfferInfo(string network) : base("status.offerInfo") => setParams(new MethodParams { network = network });

    public override void addParamsIntoDictionary(ValueMap map) => map["network"] = _params!.network;
}
