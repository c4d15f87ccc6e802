using pellatrove.windows.@base;

namespace pellatrove.windows.actionDialog;

/// <summary>A special offer.</summary>
[NotBuiltYet]
public class UniversalActionDialog : DialogWindowQuorlin;
