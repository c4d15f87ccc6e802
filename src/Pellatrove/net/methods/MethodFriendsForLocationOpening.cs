using System.Collections.Generic;

namespace pellatrove.net.methods;

/// <summary>Asks which friends can help to open a location.</summary>
public class MethodFriendsForLocationOpening(string? network, List<string> friends) : FriendsMethod("friends.getForLocationOpening", network, friends);
