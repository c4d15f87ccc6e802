using System.IO;
using System.Text.Json;

namespace Platform;

/// <summary>Stands for the store that a desktop doesn't have. It says so, and takes no money.</summary>
public sealed class TestStore : IStore
{
    /// <summary>The shipped file with the prices of all products.</summary>
    public const string Prices = "testStore";

    const string Title = "Test store: no money is charged";

    static readonly JsonSerializerOptions _format = new(JsonSerializerDefaults.Web) { WriteIndented = true };

    Dictionary<string, StoreProduct> _products = [];
    List<StoreSale> _sales = [];
    IStoreListener _listener = null!;

    /// <summary>Every purchase that was ever made here.</summary>
    public static string SalesFile => Path.Combine(Host.Folders.Saves, "test-store.json");

    public StoreMood Mood { get; set; }

    public void Load(IReadOnlyCollection<StoreItem> items, IStoreListener listener)
    {
        _listener = listener;
        if (Mood != StoreMood.Silent)
            StandIn.Later(() => Open(items));
    }

    public StoreProduct? Find(string id) => _products.GetValueOrDefault(id);

    public void Buy(string id) => StandInWindow.Ask(Title, $"{_products[id].Title}\n{_products[id].PriceText}",
        ("Buy", () => Sell(id)),
        ("Fail", () => _listener.BuyFailed(id, "PaymentDeclined")),
        ("Cancel", () => _listener.BuyFailed(id, "UserCancelled")));

    public void Confirm(string id)
    {
        var place = _sales.FindIndex(sale => sale.Product == id && !sale.IsConfirmed);
        if (place < 0)
            return;
        _sales[place] = _sales[place] with { IsConfirmed = true };
        TrySave();
    }

    void Open(IReadOnlyCollection<StoreItem> items)
    {
        if (Mood == StoreMood.Failing || !TryReadSales())
        {
            _listener.LoadFailed("PurchasingUnavailable");
            return;
        }
        var known = JsonSerializer.Deserialize<List<StoreProduct>>(Host.Shipped.Text(Prices) ?? "[]", _format)!;
        _products = known.Where(product => items.Any(item => item.Id == product.Id)).ToDictionary(static product => product.Id);
        _listener.Ready();
        foreach (var sale in _sales.Where(static sale => !sale.IsConfirmed).ToList())
            Tell(sale);
    }

    /// <summary>Whatever happens next, the purchase is written down.</summary>
    void Sell(string id)
    {
        var sale = new StoreSale(Guid.NewGuid().ToString("N"), id, IsConfirmed: false);
        _sales.Add(sale);
        if (TrySave())
        {
            Tell(sale);
            return;
        }
        _sales.Remove(sale);
        _listener.BuyFailed(id, "PurchasingUnavailable");
    }

    void Tell(StoreSale sale)
    {
        if (_listener.Bought(sale.Product, sale.Receipt))
            Confirm(sale.Product);
    }

    /// <summary>A file that can't be read is left alone, and the store stays closed.</summary>
    bool TryReadSales()
    {
        try
        {
            _sales = SafeFile.Read(SalesFile) is { } sales ? JsonSerializer.Deserialize<List<StoreSale>>(sales, _format)! : [];
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            Host.Log.Write(LogKind.Warning, $"The purchases in {SalesFile} can't be read: {e.Message}");
            return false;
        }
    }

    bool TrySave()
    {
        try
        {
            // At once in its place: a game server outside the game looks there.
            SafeFile.Place(new() { [SalesFile] = JsonSerializer.SerializeToUtf8Bytes(_sales, _format) }, static _ => { });
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Host.Log.Write(LogKind.Warning, $"The purchases can't be saved: {e.Message}");
            return false;
        }
    }
}
