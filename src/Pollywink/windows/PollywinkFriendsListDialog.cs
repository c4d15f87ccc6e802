using pellatrove.windows.friendsListDialog;

namespace pollywink.windows;

/// <inheritdoc/>
public class PollywinkFriendsListDialog : FriendsListDialog;
