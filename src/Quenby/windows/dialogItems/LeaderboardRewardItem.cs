/*
 * Builds two kinds of row that stand among the places of a leaderboard: one for the prize, one
 * with advice. Both store what they were given, build their template, and write their texts in
 * onUIInitialized from what was stored. The prize row has room for two rewards, each filled by
 * setReward.
 */
using System.Globalization;
using injection;
using pellatrove.domain;
using pellatrove.game.quests;
using pellatrove.locale;
using pellatrove.quorlin.images;
using pellatrove.windows.dialogItems;
using quorlin.display;
using quorlin.text;

namespace quenby.windows.dialogItems;

/// <summary>Stands below the last place that earns a prize, and shows it.</summary>
public class LeaderboardRewardItem : UIScrollableItem
{
    [Element("tfText")] protected TextField _tfText;
    [Element("tfCount_1")] protected TextField _tfCount1;
    [Element("tfCount_2")] protected TextField _tfCount2;
    [Element("ContainerImage_1")] protected DisplayObjectContainer _container1;
    [Element("ContainerImage_2")] protected DisplayObjectContainer _container2;

    protected readonly LeaderBoardTaskData _questTask;

    public LeaderboardRewardItem(LeaderBoardTaskData task)
    {
        // Stored before the build, since onUIInitialized reads the task.
        _questTask = task;
        buildFrom("leaderBoardItemReward.json");
    }

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _tfText.text = T.domainText("leaderboardDialog", "txtReward")
            .Replace("{{place}}", _questTask.need.ToString(CultureInfo.InvariantCulture));
        // The patterns test the length too: one reward fills only the first slot, a third is not
        // shown, and an empty or null list leaves both slots as the template made them.
        if (_questTask.rewards is [var first, ..]) setReward(_container1, _tfCount1, first);
        if (_questTask.rewards is [_, var second, ..]) setReward(_container2, _tfCount2, second);
    }

    public virtual void setReward(DisplayObjectContainer container, TextField text, RewardDO reward)
    {
        // Coins are rewarded under TH_COINS, but their icon is asked for under TH_COIN.
        var icon = _repository.rewardIconHelper.getIcon(reward.name == Reward.TH_COINS ? Reward.TH_COIN : reward.name);
        // Without a texture the container stays without a picture, and the count is still written.
        if (_atlases!.getTexture(icon ?? "") is { } texture) container.addIcon(texture);
        // The name decides the form: a count of 50 reads 50 for coins and x50 for other rewards,
        // while for TH_UNLIM_LIFE it is taken as seconds and written as a time.
        text.text = reward.name switch
        {
            Reward.TH_UNLIM_LIFE => TimeUtil.secondToStringShort(reward.count),
            Reward.TH_COINS => reward.count.ToString(CultureInfo.InvariantCulture),
            _ => "x" + reward.count.ToString(CultureInfo.InvariantCulture),
        };
    }
}

/// <summary>Ends a leaderboard, and tells how one gets higher.</summary>
public class LeaderboardInfoItem : UIScrollableItem
{
    [Element("tfText")] protected TextField _tfText;

    protected readonly bool _isWorld;

    /// <param name="isWorld">All players, not only friends.</param>
    public LeaderboardInfoItem(bool isWorld)
    {
        // Has to be set before the build, because it picks the text in onUIInitialized.
        _isWorld = isWorld;
        buildFrom("leaderBoardInfo.json");
    }

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _tfText.text = T.domainText("leaderboardDialog", _isWorld ? "txtInfoWorld" : "txtInfoFriends");
    }
}
