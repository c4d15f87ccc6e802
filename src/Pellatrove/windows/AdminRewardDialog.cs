using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>A present from the makers of the game.</summary>
[NotBuiltYet]
public class AdminRewardDialog : DialogWindowQuorlin;
