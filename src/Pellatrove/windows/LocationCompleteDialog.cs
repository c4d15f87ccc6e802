using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>Praises the player for the last level of a location.</summary>
[NotBuiltYet]
public class LocationCompleteDialog : DialogWindowQuorlin;
