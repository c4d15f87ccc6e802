using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>Lets the player choose between two saved games.</summary>
[NotBuiltYet]
public class AccountSyncDialog : DialogWindowQuorlin;
