using System.Collections.Generic;

namespace pellatrove.net.methods;

/// <summary>Asks which friends can be invited.</summary>
public class MethodFriendsForInvite(string? network, List<string> friends) : FriendsMethod("friends.getForInvite", network, friends);
