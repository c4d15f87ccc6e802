namespace Platform;

/// <summary>Hears from the store.</summary>
public interface IStoreListener
{
    void Ready();
    void LoadFailed(string reason);

    /// <param name="receipt">Names this purchase, and no other.</param>
    /// <returns>Whether the player has it already; otherwise <see cref="IStore.Confirm"/> follows.</returns>
    bool Bought(string id, string receipt);

    /// <param name="reason">"UserCancelled" when the player has changed his mind.</param>
    void BuyFailed(string id, string reason);
}
