using pellatrove.windows.@base;

namespace pellatrove.windows.friendsListDialog;

/// <summary>Lets the player choose friends.</summary>
[NotBuiltYet]
public class FriendsListDialog : DialogWindowQuorlin;
