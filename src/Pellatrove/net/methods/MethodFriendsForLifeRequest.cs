using System.Collections.Generic;

namespace pellatrove.net.methods;

/// <summary>Asks which friends can be asked for a life.</summary>
public class MethodFriendsForLifeRequest(string? network, List<string> friends) : FriendsMethod("friends.getForLifeRequest", network, friends);
