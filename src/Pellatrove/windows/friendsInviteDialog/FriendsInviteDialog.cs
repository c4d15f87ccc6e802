using pellatrove.windows.@base;

namespace pellatrove.windows.friendsInviteDialog;

/// <summary>Lets the player invite friends.</summary>
[NotBuiltYet]
public class FriendsInviteDialog : DialogWindowQuorlin;
