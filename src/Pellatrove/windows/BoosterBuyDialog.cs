using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>Sells a booster.</summary>
[NotBuiltYet]
public class BoosterBuyDialog : DialogWindowQuorlin;
