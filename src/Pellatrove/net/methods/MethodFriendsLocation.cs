/*
 * Builds the friends.location call on top of FriendMethod and sets its limit to MULTI_TRIES.
 */
namespace pellatrove.net.methods;

/// <summary>Asks for a friend's locations.</summary>
public class MethodFriendsLocation : FriendMethod
{
    public MethodFriendsLocation(string? network, string friend) : base("friends.location", network, friend) => _maxTries = MULTI_TRIES;
}
