using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.domain.singleton;
using vantex.events;

namespace pellatrove.billing;

/// <summary>Buys the offer that the network pays part of for those who have never paid.</summary>
[NotBuiltYet]
public class NewPlayerPromotionHelper : EventDispatcher, ISingleton
{
    static NewPlayerPromotionHelper? _instance;

    protected readonly Repository _repository = Repository.getInstance();

    public static NewPlayerPromotionHelper getInstance() => _instance ??= new NewPlayerPromotionHelper();

    public virtual void destroy() => _instance = null;

    /// <summary>Ends in "billingSuccess" or "billingFail", sent here.</summary>
    public virtual void buyNewPlayerPromo(BillingItem item) => dispatchEvent(new Event(BillingApi.BILLING_FAIL));
}
