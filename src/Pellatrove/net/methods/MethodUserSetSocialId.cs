using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Ties the player to an account in the social network.</summary>
public class MethodUserSetSocialId(string fbId, string? fbToken) : Method("user.setSocialId")
{
    protected string _fbId = fbId;
    protected string _fbToken = fbToken ?? "";

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["socialId"] = _fbId;
        map["userToken"] = _fbToken;
    }
}
