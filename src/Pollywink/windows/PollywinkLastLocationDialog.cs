using pellatrove.windows.@base;

namespace pollywink.windows;

/// <summary>Says that a cat can't be visited yet.</summary>
[NotBuiltYet]
public class PollywinkLastLocationDialog : DialogWindowQuorlin;
