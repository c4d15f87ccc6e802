using pellatrove.windows.@base;

namespace pellatrove.windows.eventDialog;

/// <summary>Invites the player to the season's event.</summary>
[NotBuiltYet]
public class EventCallDialog : DialogWindowQuorlin;
