using pellatrove.windows.@base;

namespace pollywink.windows;

/// <summary>The tasks of the player.</summary>
[NotBuiltYet]
public class QuestDialog : DialogWindowQuorlin;
