using pellatrove.windows.@base;

namespace pellatrove.windows.eventDialog;

/// <summary>What the player has won in the season's event.</summary>
[NotBuiltYet]
public class GetEventDialog : DialogWindowQuorlin;
