/*
 * Builds the friends.top call and answers it with nobody() where no request is needed.
 */
using System.Collections.Generic;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Asks how far the friends have come.</summary>
public class MethodFriendsTop : FriendsMethod
{
    public MethodFriendsTop(string? network, List<string> friends) : base("friends.top", network, friends) => _maxTries = MULTI_TRIES;

    public override ValueMap? emulateServerResponse()
    {
        // An empty friends text skips the request even online, as does being offline.
        if (isOnline() && _params!.friends != "") return null;
        skipRequest();
        return nobody();
    }
}
