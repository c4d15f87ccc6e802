using pellatrove.windows.@base;

namespace pellatrove.windows.actionDialog;

/// <summary>A sale in several steps.</summary>
[NotBuiltYet]
public class ActionManyStatesDialog : DialogWindowQuorlin;
