using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>Asks the player to log in.</summary>
[NotBuiltYet]
public class FBConnectDialog : DialogWindowQuorlin;
