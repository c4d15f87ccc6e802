/*
 * Builds the quest.addCompletedInviteFriendTask call, which carries one friend's social id from
 * the constructor through MethodParams into the request map.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Ends the tasks of inviting friends, for developers.</summary>
public class MethodFinishInviteTasks : Method
{
    public MethodFinishInviteTasks(string friendSocialId) : base("quest.addCompletedInviteFriendTask") =>
        setParams(new MethodParams { friendSocialId = friendSocialId });

    public override void addParamsIntoDictionary(ValueMap map) => map["friendSocialId"] = _params!.friendSocialId;
}
