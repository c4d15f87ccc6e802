/*
 * Claims the rewards of a location's mailbox. Online, emulateServerResponse returns null and
 * changes nothing locally. Offline it checks the mailbox and the player's record of the location,
 * marks the record as rewarded, applies the rewards and builds the answer from the local store.
 */
using dorrel.console;
using pellatrove.domain.answers;
using pellatrove.domain.mails;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Takes what lies in the letter box of a location.</summary>
public class MethodClaimMailBoxReward(int location) : LocationMethod("location.claimMailBoxRewards", location)
{
    const string REWARDED = "mailboxRewarded";

    public override ValueMap? emulateServerResponse()
    {
        if (isOnline()) return null;
        // A mailbox with needStars of 0 is treated like no mailbox at all.
        if (LocationManager.getLocationById(location).mailBox is not { needStars: > 0 } box)
            return fail($"location {location} does not have a mailbox");

        var store = LocalUserDataProcessor.getInstance();
        if (store.locations.findLocation(location) is not { } record) return fail($"userLocation {location} does not exist");
        // A repeated claim gets a real answer with completed set to false, while missing data is
        // only logged and gives null.
        if (record.flag(REWARDED)) return makeResponse(new ValueMap { ["completed"] = false, ["err_msg"] = "already rewarded" });

        // First, because the rewards are saved at once.
        store.locations.updateBoolField(location, REWARDED, true);
        return makeResponse(open(box, store, record));
    }

    static ValueMap open(MailBoxInfo box, LocalUserDataProcessor store, ValueMap record)
    {
        var rewards = box.rewards ?? [];
        // Must come before the answer is built, so that currency, boosters and lives are read with
        // the rewards included.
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

    /// <summary>
    /// Returns null in every case, so that a failed check can log its reason and leave in one
    /// statement.
    /// </summary>
    static ValueMap? fail(string reason)
    {
        Cc.error("MethodClaimMailBoxReward.emulateServerResponse :: " + reason);
        return null;
    }
}
