using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>Presents a booster that the player has just got to know.</summary>
[NotBuiltYet]
public class BoosterUnlockDialog : DialogWindowQuorlin;
