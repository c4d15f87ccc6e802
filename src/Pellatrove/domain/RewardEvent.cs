namespace pellatrove.domain;

/// <summary>A gift of a seasonal event.</summary>
[NotBuiltYet]
public class RewardEvent : BillingAction;
