using pellatrove.domain.answers;
using pellatrove.domain.billingItem;
using pellatrove.game.quests;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>The player's profile, as the server keeps it.</summary>
/// <remarks>An account has one after the other: whoever waits for an answer asks the <see cref="Repository"/> again.</remarks>
public partial class User : IParse
{
    const int NEUTRAL_TYPE = game.ProfileTypes.PROFILE_NEUTRAL;

    /// <summary>What is to be taken over later, when the dialog that tells of it closes.</summary>
    object? _deferredUpdate;

    public User(ValueMap? data)
    {
        parse(data ?? []);
        updateUserIfNeed();
    }

    public virtual UserCurrency currency { get; private set; }
    public virtual UserCounters counters { get; private set; }
    public virtual UserLives lives { get; private set; }
    public virtual UserBoosters boosters { get; private set; }
    public virtual UserTutorial tutorial { get; private set; }
    public virtual UserSocialQuest socialQuest { get; private set; }
    public virtual UserInviteInstallQuest inviteInstallQuest { get; private set; }

    /// <summary>The won levels that have a reward of their own, by its name.</summary>
    public virtual Dictionary<string, UserLevel> rewards { get; private set; } = [];

    /// <summary>How much the player pays, as the shop sees it: one of <see cref="game.ProfileTypes"/>.</summary>
    public virtual int shopProfileType { get; private set; }

    /// <summary>The same, for all others.</summary>
    public virtual int profileType { get; private set; }
    public virtual bool allowFreeCoins { get; private set; }

    /// <summary>The first payment would bring moves too.</summary>
    public virtual bool availableFirstPayMoves { get; private set; }

    /// <summary>None when the player has never had any.</summary>
    public virtual UserSpecialOffer? specialOffer { get; private set; }
    public virtual UserRewardEvent chests { get; private set; }

    // The first levels in which the player lost a life and the last life; 0 for none.
    public virtual int levelFirstLifeLost { get; set; }
    public virtual int levelFirstAllLivesLost { get; set; }
    public virtual int levelFirstTotalDie { get; set; }

    /// <summary>What the last bonus brought.</summary>
    public virtual List<Reward>? bonusRewards { get; private set; }
    public virtual string? countryCode { get; private set; }
    public virtual object? deferredUpdate => _deferredUpdate;

    /// <summary>The last level that was begun since the profile was loaded.</summary>
    public virtual int lastPlayLevel { get; set; }

    public virtual Dictionary<int, UserLevel> levels { get; private set; } = [];

    /// <summary>In the server's order.</summary>
    public virtual List<UserLocation> locations { get; private set; } = [];

    /// <summary>The group for which the shop chooses its offers.</summary>
    public virtual int shopProfileGroup { get; private set; }
    public virtual int profileGroup { get; private set; }
    public virtual LeaderboardQuest? leaderboardQuest { get; private set; }
    public virtual UserQuest quest { get; private set; }

    /// <summary>The sale that runs.</summary>
    public virtual BillingAction billingAction { get; private set; }

    /// <summary>The profile is tied to an account in a social network.</summary>
    public virtual bool hasLinkedAccount { get; set; }

    /// <summary>Whether the player wants to see the scenes of the story.</summary>
    public virtual bool showStoryline { get; set; }

    /// <summary>Gifts of the game's makers that the player hasn't seen.</summary>
    public virtual List<Reward>? adminRewards { get; private set; }
    public virtual bool rateDialogEnabled { get; private set; }

    /// <summary>Reads a whole profile. What is missing gets its first value.</summary>
    public virtual void parse(ValueMap? data)
    {
        if (data == null) return;
        currency = new UserCurrency(data.part("currency"));
        counters = new UserCounters(data.part("counters"));
        lives = new UserLives(data.part("lives"));
        boosters = new UserBoosters(data["boosters"]);
        tutorial = new UserTutorial(data.part("tutorial"));
        parseQuestsAndOffers(data);
        parseLevels(data.items("levels"));
        locations = parseList(data.items("locations"), static location => new UserLocation(location));
        parseProfileType(data);
        parseSwitches(data);
        _deferredUpdate = data["updates"];
        parseRewards();
    }

    void parseQuestsAndOffers(ValueMap data)
    {
        socialQuest = new UserSocialQuest(data.part("socialQuest"));
        billingAction = new BillingAction(data.part("billingAction"));
        inviteInstallQuest = new UserInviteInstallQuest(data.part("inviteInstallQuest"));
        quest = new UserQuest().parse(data.part("quest"));
        specialOffer = data.items("specialOffer") is { } offers ? new UserSpecialOffer(offers) : null;
        chests = new UserRewardEvent(data.part("chests"));
        leaderboardQuest = data.part("leaderboardQuest") is { } places ? new LeaderboardQuest().parse(places) : null;
        adminRewards = data.items("adminRewards") is { } gifts ? parseRewardArray(gifts) : null;
    }

    void parseProfileType(ValueMap data)
    {
        profileType = data.integer("profileType", missing: NEUTRAL_TYPE);
        shopProfileType = data.integer("shopProfileType", missing: profileType);
        profileGroup = data.integer("profileGroup");
        shopProfileGroup = data.integer("shopProfileGroup", missing: profileGroup);
        countryCode = data.text("country_code");
    }

    void parseSwitches(ValueMap data)
    {
        allowFreeCoins = data.flag("allowFreeCoins");
        availableFirstPayMoves = data.flag("availableFirstPayMoves");
        levelFirstLifeLost = data.integer("levelFirstLifeLost");
        levelFirstAllLivesLost = data.integer("levelFirstAllLivesLost");
        levelFirstTotalDie = data.integer("levelFirstTotalDie");
        hasLinkedAccount = data.flag("hasLinkedAccount", missing: true);
        showStoryline = data.flag("showStoryline", missing: true);
        rateDialogEnabled = data.flag("rateDialogEnabled", missing: true);
    }

    /// <summary>Lists the rewards of won levels anew.</summary>
    public virtual void parseRewards()
    {
        rewards = [];
        foreach (var level in levels.Values)
            if (level is { completed: true, reward: { } reward }) rewards[reward] = level;
    }

    public static List<Reward> parseRewardArray(List<object?>? rewards) =>
        BillingItemHelper.parseRewardsFromDynamicArray(rewards);

    /// <summary>Replaces all levels. A later record takes the place of an earlier one of the same level.</summary>
    public virtual void parseLevels(List<object?>? list)
    {
        levels = [];
        foreach (var level in parseList(list, static level => new UserLevel(level))) levels[level.level] = level;
    }

    public static List<T> parseList<T>(List<object?>? list, Func<ValueMap, T> make) =>
        [.. (list ?? []).OfType<ValueMap>().Select(make)];

    public virtual void clearAdminRewards() => adminRewards = null;
}
