using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>A lost level can be tried again.</summary>
[NotBuiltYet]
public class LevelRetryDialog : DialogWindowQuorlin;
