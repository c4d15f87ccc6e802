using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>A gift for the first purchase.</summary>
[NotBuiltYet]
public class NewPayerPromotionDialog : DialogWindowQuorlin;
