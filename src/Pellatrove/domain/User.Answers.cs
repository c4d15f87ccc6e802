/*
 * Merges server answers into the live profile, which parse builds afresh elsewhere in the class.
 * updateData hands each section to its object or to a helper, then tells the Repository. An
 * "updates" section only waits in _deferredUpdate until updateUserIfNeed sends it through
 * updateData; the constructor also does that once, right after parse. In the helpers an absent key
 * leaves its state alone, while a key without a usable value can clear it.
 */
using dorrel.console;
using pellatrove.domain.answers;
using pellatrove.domain.top;
using pellatrove.game.events;
using pellatrove.game.quests;
using pellatrove.misc;

namespace pellatrove.domain;

// How the profile follows the answers of the server.
public partial class User
{
    const string CHANNEL = "User";

    /// <summary>Takes over what an answer says about the player. Some keys count by being there, whatever their value.</summary>
    public virtual void updateData(ValueMap? response)
    {
        if (response == null) return;
        boosters.parse(response.part("boosters"));
        lives.parse(response.part("lives"));
        counters.parse(response.part("counters"));
        socialQuest.parse(response.part("socialQuest"));
        currency.parse(response.part("currency"));
        inviteInstallQuest.parse(response.part("inviteInstallQuest"));
        updateQuestAndSale(response);
        updateProfile(response);
        updateOffers(response);
        updateProgress(response);
        updateSwitches(response);
        if (response.ContainsKey("leaderboardQuest")) updateLeaderboardQuest(response);
        // Comes last, so that whoever reacts finds all sections already taken over.
        Repository.getInstance().dispatchUserUpdate();
    }

    /// <summary>Takes over what was held back. Dialogs call it when they close.</summary>
    public virtual void updateUserIfNeed()
    {
        if (_deferredUpdate == null) return;
        var update = _deferredUpdate as ValueMap;
        // Cleared before the update is applied, because that update may carry "updates" of its
        // own, which clearing afterwards would lose. A held value that is no map is dropped here.
        _deferredUpdate = null;
        updateData(update);
    }

    void updateQuestAndSale(ValueMap response)
    {
        if (response.ContainsKey("billingAction")) billingAction.parse(response.part("billingAction"));
        if (response.ContainsKey("quest"))
        {
            quest.parse(response.part("quest"));
            Repository.getInstance().dispatchEvent(new QuestEvent(QuestEvent.QUESTS_UPDATED));
        }
        // Comes after "billingAction", so the removal wins when an answer has both keys.
        if (response.ContainsKey("removeBillingAction")) billingAction.parse(null);
    }

    void updateProfile(ValueMap response)
    {
        // The types go before the groups, so the update events for a new type are sent while the
        // groups still have their old values.
        updateShopProfileType(response.integer("shopProfileType"));
        updateProfileType(response.integer("profileType"));
        updateShopProfileGroup(response.integer("shopProfileGroup"));
        updateProfileGroup(response.integer("profileGroup"));
    }

    void updateOffers(ValueMap response)
    {
        if (response.ContainsKey("removeFirstPayMoves")) availableFirstPayMoves = false;
        if (response.ContainsKey("specialOffer"))
        {
            // The key without a list ends the offer. With a list, an existing offer is refilled in
            // place, so references to it stay valid.
            if (response.items("specialOffer") is not { } offers) specialOffer = null;
            else if (specialOffer == null) specialOffer = new UserSpecialOffer(offers);
            else specialOffer.parseArray(offers);
        }
        if (response.ContainsKey("chests"))
        {
            if (response.part("chests") is { } data) chests.parse(data);
            else chests = new UserRewardEvent(null);
        }
    }

    void updateProgress(ValueMap response)
    {
        // The single records go in before the full lists, so "levels" and "locations" replace what
        // "ended" and "location" have just changed.
        updateLevel(response.part("ended"));
        addLocation(response.part("location"));
        if (response.ContainsKey("locations"))
            locations = parseList(response.items("locations"), static location => new UserLocation(location));
        if (response.ContainsKey("levels")) parseLevels(response.items("levels"));
        if (response.ContainsKey("bonusRewards")) bonusRewards = parseRewardArray(response.items("bonusRewards"));
        // Only one update is held: a newer one replaces one that still waits, and the key with
        // null discards it.
        if (response.ContainsKey("updates")) _deferredUpdate = response["updates"];
    }

    void updateSwitches(ValueMap response)
    {
        // The current value is the fallback, unlike in parse, where a missing switch becomes true.
        hasLinkedAccount = response.flag("hasLinkedAccount", missing: hasLinkedAccount);
        showStoryline = response.flag("showStoryline", missing: showStoryline);
        rateDialogEnabled = response.flag("rateDialogEnabled", missing: rateDialogEnabled);
    }

    void updateLeaderboardQuest(ValueMap response)
    {
        leaderboardQuest = new LeaderboardQuest().parse(response.part("leaderboardQuest") ?? []);
        GameTopHelper.getInstance().resetCache();
        GameTopHelper.getInstance().friendsTop();
    }

    /// <summary>Takes over the result of a level, and answers the player's record of it.</summary>
    public virtual UserLevel? updateLevel(ValueMap? ended)
    {
        if (ended == null)
        {
            Cc.warnch(CHANNEL, "new ended level data is null");
            return null;
        }
        // An ended level that isn't known yet is added, which also announces it as opened.
        if (findLevel(ended.integer("level")) is not { } known) return addLevel(ended);

        Cc.logch(CHANNEL, $"update level {known.level}");
        known.parse(ended);
        return known;
    }

    /// <summary>Opens a level. One that is open already stays as it was.</summary>
    public virtual UserLevel? addLevel(ValueMap? opened)
    {
        if (opened == null)
        {
            Cc.warnch(CHANNEL, "new opened level data is null");
            return null;
        }
        var level = new UserLevel(opened);
        Cc.logch(CHANNEL, $"add level {level.level}");
        // The new object served only to read the number; for a known level it is dropped, and no
        // event is sent.
        if (findLevel(level.level) is { } known) return known;

        levels[level.level] = level;
        // Needs the level to be in the dictionary already, since it rebuilds the rewards from
        // there.
        parseRewards();
        Repository.getInstance().dispatchEvent(new QuestEvent(QuestEvent.OPEN_LEVEL));
        return level;
    }

    /// <summary>Takes over the state of a location, new or known.</summary>
    public virtual UserLocation? addLocation(ValueMap? openedLocation)
    {
        if (openedLocation == null) return null;
        if (findLocation(openedLocation.integer("location")) is { } known)
        {
            known.parse(openedLocation);
            return known;
        }
        var location = new UserLocation(openedLocation);
        locations.Add(location);
        return location;
    }
}
