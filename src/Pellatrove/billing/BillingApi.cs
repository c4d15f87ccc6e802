namespace pellatrove.billing;

/// <summary>Carries out purchases.</summary>
[NotBuiltYet]
public class BillingApi
{
    /// <summary>The player gets what he has paid for, though the game ended in between.</summary>
    public virtual void checkForNotFinishedPurchaes() { }
}
