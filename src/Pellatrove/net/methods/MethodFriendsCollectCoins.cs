namespace pellatrove.net.methods;

/// <summary>Takes the coins that lie in a friend's location.</summary>
public class MethodFriendsCollectCoins(string? network, string friend) : FriendMethod("friends.collectCoins", network, friend);
