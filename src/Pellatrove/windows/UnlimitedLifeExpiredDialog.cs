using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>The time of unlimited lives is over.</summary>
[NotBuiltYet]
public class UnlimitedLifeExpiredDialog : DialogWindowQuorlin;
