using pellatrove.windows.friendsInviteDialog;

namespace pollywink.windows;

/// <inheritdoc/>
public class PollywinkFriendsInviteDialog : FriendsInviteDialog;
