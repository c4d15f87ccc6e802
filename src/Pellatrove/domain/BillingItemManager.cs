namespace pellatrove.domain;

/// <summary>Everything that can be bought.</summary>
[NotBuiltYet]
public class BillingItemManager;
