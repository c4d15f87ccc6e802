namespace pellatrove.billing;

/// <summary>Carries out purchases.</summary>
[NotBuiltYet]
public class BillingApi;
