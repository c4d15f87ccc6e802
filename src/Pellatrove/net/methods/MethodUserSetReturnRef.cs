using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells which link brought the player back to the game.</summary>
public class MethodUserSetReturnRef(string mobileRef, string? mobileCampaign) : OnlineOnlyMethod("user.setReturnRefParams")
{
    protected string _mobileRef = mobileRef;
    protected string _mobileCampaign = mobileCampaign ?? "";

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["ref"] = _mobileRef;
        map["campaign"] = _mobileCampaign;
    }
}
