using dorrel.console;
using pellatrove.domain.answers;
using pellatrove.domain.mails;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>A call about one location of the map.</summary>
public abstract class LocationMethod : PlainMethod
{
    protected LocationMethod(string method, int location, int maxTries = 1, bool delayed = false)
        : base(method, new MethodParams { location = location }, maxTries, delayed) { }

    protected int place => _params!.location!.Value;
}

/// <summary>Asks what a location needs to be opened.</summary>
public class MethodLocationRequirements(string network, int location)
    : PlainMethod("location.requirements", new MethodParams { network = network, location = location });

/// <summary>Opens a location.</summary>
public class MethodLocationOpen(int location) : LocationMethod("location.open", location);

/// <summary>Buys a location.</summary>
public class MethodLocationBuy(int location) : LocationMethod("location.buy", location);

/// <summary>Tells that the player has seen who lives in a location.</summary>
public class MethodLocationCatShowed(int location) : LocationMethod("location.catShowed", location, MULTI_TRIES, delayed: true)
{
    static LocalUserLocationsProcessor locations => LocalUserDataProcessor.getInstance().locations;

    public override ValueMap? emulateServerResponse()
    {
        locations.updateCatShowed(place, true);
        return makeResponse(new ValueMap { ["location"] = locations.findLocation(place) });
    }

    public override void checkServerResponse(ValueMap data)
    {
        if (data.ContainsKey("error")) Cc.warnch(method, "Bad data recieved");
        else if (locations.findLocation(place) != null) locations.makeLocationSynced(place);
    }
}

/// <summary>Asks for the coins that lie in a location.</summary>
public class MethodLocationCoinsInfo(int location) : LocationMethod("location.coinsInfo", location);

/// <summary>Takes the coins that lie in a location.</summary>
public class MethodLocationTakeCoins(int location) : LocationMethod("location.takeCoins", location);

/// <summary>Takes what lies in the letter box of a location.</summary>
public class MethodClaimMailBoxReward(int location) : LocationMethod("location.claimMailBoxRewards", location)
{
    const string REWARDED = "mailboxRewarded";

    public override ValueMap? emulateServerResponse()
    {
        if (isOnline()) return null;
        if (LocationManager.getLocationById(place).mailBox is not { needStars: > 0 } box)
            return fail($"location {place} does not have a mailbox");

        var store = LocalUserDataProcessor.getInstance();
        if (store.locations.findLocation(place) is not { } record) return fail($"userLocation {place} does not exist");
        if (record.flag(REWARDED)) return makeResponse(new ValueMap { ["completed"] = false, ["err_msg"] = "already rewarded" });

        // First, because the rewards are saved at once.
        store.locations.updateBoolField(place, REWARDED, true);
        return makeResponse(open(box, store, record));
    }

    static ValueMap open(MailBoxInfo box, LocalUserDataProcessor store, ValueMap record)
    {
        var rewards = box.rewards ?? [];
        store.applyRewards(rewards);
        return new ValueMap
        {
            ["completed"] = true,
            ["currency"] = store.user.getCurrency(),
            ["boosters"] = store.user.getBoosters(),
            ["lives"] = store.user.getLives(),
            ["reward"] = rewards.ConvertAll<object?>(static reward => new ValueMap { ["name"] = reward.name, ["count"] = reward.count }),
            ["location"] = record,
        };
    }

    static ValueMap? fail(string reason)
    {
        Cc.error("MethodClaimMailBoxReward.emulateServerResponse :: " + reason);
        return null;
    }
}
