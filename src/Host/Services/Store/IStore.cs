namespace Platform;

/// <summary>The store through which the player pays with money.</summary>
public interface IStore
{
    /// <summary>Learns what these products cost. The listener hears of it later, and then of everything that is bought.</summary>
    void Load(IReadOnlyCollection<StoreItem> items, IStoreListener listener);

    /// <summary>None before the store is ready, and for what it doesn't sell.</summary>
    StoreProduct? Find(string id);

    /// <summary>Lets the player pay for a product that is for sale.</summary>
    void Buy(string id);

    /// <summary>The player has what was paid for. Until then each <see cref="Load"/> tells of the purchase again, in later runs, too.</summary>
    void Confirm(string id);
}
