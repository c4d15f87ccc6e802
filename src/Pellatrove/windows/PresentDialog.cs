using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>A present for a level.</summary>
[NotBuiltYet]
public class PresentDialog : DialogWindowQuorlin;
