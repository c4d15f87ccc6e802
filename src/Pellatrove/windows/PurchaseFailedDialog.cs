using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>Says that a purchase has failed.</summary>
[NotBuiltYet]
public class PurchaseFailedDialog : DialogWindowQuorlin;
