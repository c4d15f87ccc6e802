using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>The offer for players who have never paid, always with the same item.</summary>
public class NewPlayerPromoBillingAction : BillingAction
{
    public override void parse(ValueMap? data) => itemInfo = Repository.getInstance().billingItemManager.getNewPayerPromotionOffer();
}
