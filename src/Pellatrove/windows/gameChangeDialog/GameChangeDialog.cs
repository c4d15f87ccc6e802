using System.Collections.Generic;
using pellatrove.windows.@base;

namespace pellatrove.windows.gameChangeDialog;

/// <summary>Shows the player another game of ours.</summary>
[NotBuiltYet]
public class GameChangeDialog : DialogWindowQuorlin
{
    /// <summary>How often each game was shown since this one was started; none before the first.</summary>
    public static Dictionary<string, int>? showTimesDict;

    /// <summary>The player wants to see no more of them.</summary>
    public static bool dontShowAgain;
}
