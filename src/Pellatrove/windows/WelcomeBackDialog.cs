using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>A present for players who were away.</summary>
[NotBuiltYet]
public class WelcomeBackDialog : DialogWindowQuorlin;
