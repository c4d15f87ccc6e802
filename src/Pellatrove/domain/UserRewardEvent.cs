using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>The seasonal event, in which chests wait at levels.</summary>
public class UserRewardEvent : IParse
{
    public const string EVENT = "RegularChest";
    public const string EVENT_HALLOWEEN = "HalloweenChest";
    public const string EVENT_TGD = "ThanksgivingDayChest";
    public const string EVENT_CHRISTMAS = "ChristmasChest";
    public const string EVENT_ST_VALENTINE = "StValentinesDayChest";
    public const string EVENT_EASTER = "EasterChest";
    public const string UNDEFINED = "Undefined";

    public UserRewardEvent(ValueMap? data) => parse(data);

    public virtual List<RewardEvent>? data { get; private set; }

    /// <summary>In milliseconds of the server's time; 0 for no end.</summary>
    public virtual double expires { get; private set; }

    /// <summary>0 when there is no event.</summary>
    public virtual int actionId { get; private set; }
    public virtual string? actionType { get; private set; }

    /// <summary>The player has been invited since the game was started.</summary>
    public virtual bool eventCallWindowShowed { get; set; }

    public virtual bool hasOffer => data is { Count: > 0 };
    public virtual bool isHalloween => actionType == EVENT_HALLOWEEN;
    public virtual bool isRegular => actionType == EVENT;
    public virtual bool isThanksgiving => actionType == EVENT_TGD;
    public virtual bool isChristmas => actionType == EVENT_CHRISTMAS;
    public virtual bool isStValentinesDay => actionType == EVENT_ST_VALENTINE;
    public virtual bool isEaster => actionType == EVENT_EASTER;

    // The layouts of the event's dialogs: the invitation, the chests, and what is in one.
    public virtual string eventCallWindowName => "EventCallTemplate";
    public virtual string eventWindowName => "EventTemplate";
    public virtual string eventGetWindowName => "GetEventTemplate";

    public virtual bool available => hasOffer && !isAllRewardsCanClaim() && actionId > 0
        && (expires <= 0 || expires > Repository.getInstance().timeUtil.serverTimeMs);

    public virtual void parse(ValueMap? data)
    {
        clear();
        if (data == null) return;
        actionId = data.integer("actionId");
        actionType = data.text("actionType");
        expires = data.number("expires");
        this.data = [.. (data.items("items") ?? []).Select(static item => new RewardEvent(item as ValueMap))];
        checkRewardsExists();
    }

    /// <summary>An event with a chest that the shop doesn't know can't be played.</summary>
    public virtual void checkRewardsExists()
    {
        if (hasOffer && data!.Exists(static reward => reward.itemInfo == null)) clear();
    }

    /// <summary>The chest at a level.</summary>
    /// <param name="excludeCanClaim">Passes over chests that the player has reached.</param>
    public virtual RewardEvent? getRewardForLevel(int lvl, bool excludeCanClaim = false) =>
        data?.Find(reward => reward.level == lvl && !(excludeCanClaim && reward.canClaimReward));

    /// <summary>None without an event.</summary>
    public virtual List<RewardEvent>? getRewardsCanClaim() =>
        hasOffer ? data!.FindAll(static reward => reward.canClaimReward) : null;

    public virtual void setRewardClaimed(RewardEvent reward)
    {
        if (data?.Contains(reward) == true) reward.rewardClaimed();
    }

    /// <summary>Also true without an event.</summary>
    public virtual bool isAllRewardsCanClaim() => data?.TrueForAll(static reward => reward.canClaimReward) ?? true;

    void clear()
    {
        (actionId, actionType, expires) = (0, UNDEFINED, 0);
        data = null;
    }
}
