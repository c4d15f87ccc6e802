using pellatrove.localProgress.user;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Gives the player an item of the shop. Offline the game sells it itself.</summary>
public abstract class LocalPurchaseMethod(string method, string item) : Method(method)
{
    const int NOT_SOLD = 470;

    public override ValueMap? emulateServerResponse()
    {
        if (isOnline()) return null;

        var store = LocalUserDataProcessor.getInstance();
        if (!store.shop.buy(item))
            return new ValueMap { ["error"] = new ValueMap { ["code"] = NOT_SOLD, ["message"] = $"{item} is not sold" } };
        return makeResponse(new ValueMap
        {
            ["currency"] = store.user.getCurrency(),
            ["boosters"] = store.user.getBoosters(),
            ["lives"] = store.user.getLives(),
            ["completed"] = true,
        });
    }
}
