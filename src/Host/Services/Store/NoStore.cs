namespace Platform;

/// <summary>Stands for the store that a desktop doesn't have: it never opens, so nothing has a price in money.</summary>
public sealed class NoStore : IStore
{
    public void Load(IReadOnlyCollection<StoreItem> items, IStoreListener listener) { }

    public StoreProduct? Find(string id) => null;

    public void Buy(string id) { }

    public void Confirm(string id) { }
}
