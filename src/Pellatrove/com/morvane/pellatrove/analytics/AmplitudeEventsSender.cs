using pellatrove;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.domain.singleton;
using pellatrove.misc;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports what the player has reached in an event, and where he goes from here.</summary>
public class AmplitudeEventsSender : ISingleton
{
    const int SECOND = 1000;

    static AmplitudeEventsSender? _instance;

    public AmplitudeEventsSender() => SingletonManager.getInstance().addSingleton(this);

    public static AmplitudeEventsSender getInstance() => _instance ??= new AmplitudeEventsSender();

    public virtual void destroy() => _instance = null;

    /// <summary>The player has opened a chest of an event.</summary>
    public virtual void eventComplete(BillingItem itemInfo) => Analytics.safely(() =>
    {
        var repository = Repository.getInstance();
        var user = repository.user;
        var secondsLeft = (int)((user.chests.expires - repository.timeUtil.serverTimeMs) / SECOND);
        Trackers.AMPLITUDE.trackAmplitude("EventComplete", new ValueMap
        {
            ["Name"] = user.chests.actionType,
            ["Stage"] = TextForm.of(itemInfo.stage),
            ["TimeRemaining"] = TimeUtil.secToHours(secondsLeft),
            ["RewardId"] = TextForm.of(itemInfo.id),
            ["Rewards"] = string.Join(", ", itemInfo.rewards.Select(static reward => $"{reward.name}: {TextForm.of(reward.count)}")),
            ["Coins"] = user.currency.coins,
            ["BustersCount"] = user.boosters.wand + user.boosters.paw + user.boosters.move,
            ["Lives"] = SessionManager.livesOf(user),
            ["Level"] = TextForm.of(user.findLastLevel()),
        });
    });

    /// <summary>The player goes to another game of ours.</summary>
    public virtual void gameChangeEvent(string gameName) => Analytics.safely(() =>
    {
        var user = Repository.getInstance().user;
        Trackers.AMPLITUDE.trackAmplitude("GameChange", new ValueMap
        {
            ["ToGame"] = gameName,
            ["LinkFrom"] = "GameChangeDialog",
            ["Location"] = TextForm.of(user.findLastOpenedLocation()),
            ["Played"] = TextForm.of(ApplicationConfig.getInstance().played),
            ["Profile"] = TextForm.of(user.profileType),
        });
    });
}
