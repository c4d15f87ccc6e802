using pellatrove.windows.@base;

namespace pellatrove.windows.buyLifeDialog;

/// <summary>Sells lives, or says when the next one comes.</summary>
[NotBuiltYet]
public class BuyLifeDialog : DialogWindowQuorlin;
