using pellatrove.windows.@base;

namespace pellatrove.ui.comix;

/// <summary>Tells a piece of the story in pictures.</summary>
[NotBuiltYet]
public class ComixDialog : DialogWindowQuorlin;
