using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Lets the player do the quests of the social network again, for developers.</summary>
public class MethodUserResetSocialQuest : Method
{
    public MethodUserResetSocialQuest(string? currentUserId) : base("user.resetSocialQuest") =>
        setParams(new MethodParams { socialId = currentUserId });

    public override void addParamsIntoDictionary(ValueMap map) => map["socialId"] = _params!.socialId;
}
