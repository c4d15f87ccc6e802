using pellatrove.windows.@base;

namespace pellatrove.windows.prefailDialog;

/// <summary>Offers more moves before a level is lost.</summary>
[NotBuiltYet]
public class LevelPrefailDialog : DialogWindowQuorlin;
