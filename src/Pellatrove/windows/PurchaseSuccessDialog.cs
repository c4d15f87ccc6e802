using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>Shows what was bought.</summary>
[NotBuiltYet]
public class PurchaseSuccessDialog : DialogWindowQuorlin;
