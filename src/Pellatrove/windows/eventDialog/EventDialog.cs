using pellatrove.windows.@base;

namespace pellatrove.windows.eventDialog;

/// <summary>What there is to win in the season's event.</summary>
[NotBuiltYet]
public class EventDialog : DialogWindowQuorlin;
