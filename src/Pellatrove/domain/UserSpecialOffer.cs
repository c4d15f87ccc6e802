using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>The offers that run for this player besides the sale.</summary>
public class UserSpecialOffer : IParse
{
    public UserSpecialOffer(List<object?>? data) => parseArray(data);

    public virtual List<BillingAction> data { get; private set; } = [];
    public virtual bool hasOffer => data.Count > 0;

    /// <summary>Does nothing: offers come as a list.</summary>
    public virtual void parse(ValueMap? data) { }

    public virtual void parseArray(List<object?>? data) =>
        this.data = [.. (data ?? []).Select(static offer => new BillingAction(offer as ValueMap))];
}
