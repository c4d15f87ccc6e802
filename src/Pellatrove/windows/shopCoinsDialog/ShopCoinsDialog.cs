using pellatrove.windows.@base;

namespace pellatrove.windows.shopCoinsDialog;

/// <summary>Sells coins.</summary>
[NotBuiltYet]
public class ShopCoinsDialog : DialogWindowQuorlin;
