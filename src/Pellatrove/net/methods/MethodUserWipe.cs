/*
 * Builds the user.wipe call and, on mobile, clears the local user before the request is left to
 * the server.
 */
using pellatrove.domain;
using pellatrove.localProgress.user;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Lets the player begin anew, for developers. What is saved on this device goes first.</summary>
public class MethodUserWipe : Method
{
    public MethodUserWipe(string? currentUserId, string? dbShard) : base("user.wipe") =>
        setParams(new MethodParams { socialId = currentUserId, dbShard = dbShard });

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["socialId"] = _params!.socialId;
        // A null or empty shard is left out of the request.
        if (!string.IsNullOrEmpty(_params.dbShard)) map["dbShard"] = _params.dbShard;
    }

    public override ValueMap? emulateServerResponse()
    {
        // This step is here for its side effect: the local user is cleared even if the server's
        // wipe fails later.
        if (Repository.getInstance().isMobile) LocalUserDataProcessor.getInstance().clearLocalUser();
        return null;
    }
}
