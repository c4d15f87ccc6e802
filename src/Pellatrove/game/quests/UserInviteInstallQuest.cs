/*
 * Holds the tasks and rewards for bringing friends into the game, filled from server data by
 * parse, and tells which task comes next for a reward and which icon a reward has.
 */
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.game.quests;

/// <summary>The quest for whoever brings friends into the game.</summary>
public class UserInviteInstallQuest
{
    public UserInviteInstallQuest(ValueMap? data) => parse(data);

    // None before the server has given any.
    public virtual List<RewardDO>? rewards { get; private set; }
    public virtual List<InviteInstallFriendTask>? tasks { get; private set; }

    /// <summary>
    /// Also true while tasks is null or empty, since TrueForAll finds nothing unfinished.
    /// </summary>
    public virtual bool completed => tasks?.TrueForAll(static task => task.completed) ?? true;

    public virtual void parse(ValueMap? data)
    {
        // Null keeps the earlier lists; other data replaces both.
        if (data == null) return;
        rewards = RewardDO.parseList(data.text("rewards"));
        tasks = [.. data.parts("tasks").Select(static task => new InviteInstallFriendTask(task))];
    }

    public virtual InviteInstallFriendTask? getFirstUnrewardedTask() => tasks?.Find(static task => !task.rewarded);

    public static string? getIconTextureNameByReward(RewardDO reward) =>
        Repository.getInstance().rewardIconHelper.getIcon(reward.name);
}
