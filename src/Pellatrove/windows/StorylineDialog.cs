using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>A cat tells a piece of the story.</summary>
[NotBuiltYet]
public class StorylineDialog : DialogWindowQuorlin;
