namespace pollywink.ui.menu;

/// <summary>Leads to the offer for those who have never paid, or not for long.</summary>
public class PollywinkFirstPaymentButtonQuorlin : PollywinkSaleButtonQuorlin
{
    public override bool checkSaleVisible() => _action is { available: true, isPaymentAction: true };
}
