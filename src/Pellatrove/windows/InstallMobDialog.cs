using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>Tells players on the web of the game for phones.</summary>
[NotBuiltYet]
public class InstallMobDialog : DialogWindowQuorlin;
