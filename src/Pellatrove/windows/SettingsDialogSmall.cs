using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>The settings during a level.</summary>
[NotBuiltYet]
public class SettingsDialogSmall : DialogWindowQuorlin;
