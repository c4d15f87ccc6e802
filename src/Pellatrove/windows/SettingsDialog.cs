using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>Music, sounds, language and the like.</summary>
[NotBuiltYet]
public class SettingsDialog : DialogWindowQuorlin;
