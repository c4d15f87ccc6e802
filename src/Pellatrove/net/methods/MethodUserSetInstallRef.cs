using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells which link brought the player to install the game.</summary>
public class MethodUserSetInstallRef(string mobileRef, string? mobileCampaign) : OnlineOnlyMethod("user.setInstallRefParams")
{
    protected string _mobileRef = mobileRef;
    protected string _mobileCampaign = mobileCampaign ?? "";

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["ref"] = _mobileRef;
        map["campaign"] = _mobileCampaign;
    }
}
