using dorrel.console;
using pellatrove.domain.billingItem;
using pellatrove.domain.singleton;
using pellatrove.game;
using pellatrove.net;
using pellatrove.net.methods;
using Platform;
using vantex.events;

namespace pellatrove.billing;

/// <summary>Sells through the device's store. What is paid for stays pending there until the player has it.</summary>
/// <remarks>Sends "complete" when the store is ready, and "error" when it can't be reached.</remarks>
public class MobileBillingApi : EventDispatcher, IStoreListener, ISingleton
{
    public const float INITILIZE_TIMEOUT = 15;
    public const string ERROR_TIMEOUT = "timeout";
    public const int MAX_PRODUCTS_RETRY = 5;

    /// <summary>Follows an item's name in that of the product which only shows its old price.</summary>
    public const string OLD_PRICE = "_oldprice";

    const string CHANNEL = "MobileBillingApi";
    const string NOT_FOUND = "Not found";

    static MobileBillingApi? _instance;

    /// <summary>The application's id: the store knows the products of many games.</summary>
    protected readonly string _productBundlePrefix;

    protected readonly Dictionary<string, StoreItem> _builder = [];

    /// <summary>Products that are paid for and not confirmed, with their receipts, in the order in which they were bought.</summary>
    protected readonly OrderedDictionary<string, string> _ownProducts = [];

    /// <summary>The product that the player is buying.</summary>
    protected string? _currentId;
    protected Action<string, string>? _onSuccess;
    protected Action<string>? _onFail;
    protected int _retryCount;

    public MobileBillingApi()
    {
        SingletonManager.getInstance().addSingleton(this);
        _productBundlePrefix = ApplicationConfig.getInstance().appId is { Length: > 0 } id ? id + "." : "";
        Cc.logch(CHANNEL, "Product prefix: " + _productBundlePrefix);
    }

    public static MobileBillingApi getInstance() => _instance ??= new MobileBillingApi();

    /// <summary>The store has said what it sells.</summary>
    public virtual bool initialized { get; protected set; }

    public virtual void destroy()
    {
        clearCallbacks();
        Delayed.killCallsTo(onTimeout);
        _instance = null;
    }

    // Products

    public virtual bool hasProduct(string gameId) => initialized && Host.Store.Find(gameIdToRealId(gameId)) != null;

    /// <param name="consumable">Can be bought again.</param>
    public virtual void addProduct(string gameId, bool consumable)
    {
        var id = gameIdToRealId(gameId);
        _builder[id] = new StoreItem(id, consumable);
    }

    public virtual void initProductList()
    {
        _retryCount = 0;
        load();
    }

    public virtual BillingItemPriceData getItemPriceData(string? gameId)
    {
        if (gameId == null || !initialized || Host.Store.Find(gameIdToRealId(gameId)) is not { } product)
            return new BillingItemPriceData { priceText = NOT_FOUND, currency = "USD" };

        var old = Host.Store.Find(gameIdToRealId(gameId) + OLD_PRICE);
        return new BillingItemPriceData
        {
            priceText = product.PriceText,
            localizedPrice = (float)product.Price,
            currency = product.Currency,
            isAvaliable = product.IsForSale,
            oldPriceText = old?.PriceText,
            localizedOldPrice = (float)(old?.Price ?? 0),
        };
    }

    void load()
    {
        Cc.logch(CHANNEL, $"initProductList : {_builder.Count}");
        Delayed.killCallsTo(onTimeout);
        Delayed.call0(INITILIZE_TIMEOUT, onTimeout);
        Host.Store.Load([.. _builder.Values], this);
    }

    /// <summary>The store may still answer.</summary>
    void onTimeout()
    {
        Cc.logch(CHANNEL, "Initalization timeout");
        DispatchErrorEvent(ERROR_TIMEOUT);
    }

    void IStoreListener.Ready()
    {
        Delayed.killCallsTo(onTimeout);
        Cc.logch(CHANNEL, "OnInitialized!");
        initialized = true;
        dispatchEvent(new Event(Event.COMPLETE));
    }

    void IStoreListener.LoadFailed(string reason)
    {
        Delayed.killCallsTo(onTimeout);
        Cc.logch(CHANNEL, "failed " + reason);
        if (++_retryCount < MAX_PRODUCTS_RETRY)
        {
            Cc.logch(CHANNEL, $"retry {_retryCount}/{MAX_PRODUCTS_RETRY}");
            load();
            return;
        }
        Cc.logch(CHANNEL, "all retries failed");
        ApiConnector.getInstance().call(new MethodSendDeviceLog("billing_error"));
        DispatchErrorEvent(reason);
    }

    // Purchases

    /// <summary>A product that is paid for already costs nothing again. For one that isn't for sale nobody is called.</summary>
    /// <param name="onSuccess">Gets the product and its receipt. The purchase is still to be confirmed.</param>
    /// <param name="onFail">Gets the store's reason.</param>
    public virtual void buyProduct(string gameId, Action<string, string> onSuccess, Action<string> onFail)
    {
        var id = gameIdToRealId(gameId);
        Cc.logch(CHANNEL, "Buying " + id);
        (_currentId, _onSuccess, _onFail) = (id, onSuccess, onFail);
        if (_ownProducts.TryGetValue(id, out var receipt))
        {
            Cc.logch(CHANNEL, $"Aleady bought product: '{id}'");
            onBought(id, receipt);
        }
        else if (initialized && Host.Store.Find(id) is { IsForSale: true } product)
        {
            Cc.logch(CHANNEL, $"Purchasing product asychronously: {product}");
            Host.Store.Buy(id);
        }
        else
        {
            Cc.logch(CHANNEL, "BuyProductID: FAIL. Not purchasing product, either is not found or is not available for purchase");
            clearCallbacks();
        }
    }

    /// <summary>What is paid for and not confirmed.</summary>
    public virtual List<string> getNotFinishedProducts() => [.. _ownProducts.Keys.Select(realIdToGameId)];

    /// <summary>The player has it.</summary>
    public virtual void confirmPurchase(string gameId)
    {
        var id = gameIdToRealId(gameId);
        Cc.logch(CHANNEL, "Confirm Purchase " + id);
        Host.Store.Confirm(id);
        _ownProducts.Remove(id);
    }

    public virtual void clearCallbacks() => (_currentId, _onSuccess, _onFail) = (null, null, null);

    bool IStoreListener.Bought(string id, string receipt)
    {
        onBought(id, receipt);
        return false;
    }

    void IStoreListener.BuyFailed(string id, string reason)
    {
        Cc.logch(CHANNEL, "failed " + reason);
        var onFail = _onFail;
        clearCallbacks();
        onFail?.Invoke(reason);
    }

    /// <summary>The store also tells of purchases of earlier runs, for which nobody waits.</summary>
    void onBought(string id, string receipt)
    {
        Cc.logch(CHANNEL, "Purchase succsed");
        _ownProducts[id] = receipt;
        if (id != _currentId) return;

        var onSuccess = _onSuccess;
        clearCallbacks();
        onSuccess?.Invoke(realIdToGameId(id), receipt);
    }

    // Names

    public virtual string realIdToGameId(string storeId) =>
        _productBundlePrefix == "" ? storeId : storeId.Replace(_productBundlePrefix, "");

    public virtual string gameIdToRealId(string gameId) => _productBundlePrefix + gameId;
}
