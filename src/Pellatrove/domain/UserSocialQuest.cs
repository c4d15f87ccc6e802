using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>What the player has done for the game in the social network.</summary>
public class UserSocialQuest : IParse
{
    public const string GROUP_MEMBER = "groupMember";
    public const string BOOKMARKS = "bookmarks";
    public const string RATE = "rate";
    public const string FRIENDS = "friends";
    public const string SHARE = "share";
    public const string LIKE = "iLike";
    public const string STATUS = "status";
    public const string PROGRESS = "progress";
    public const string TOOK_PRIZE = "took";

    public UserSocialQuest(ValueMap? data) => parse(data);

    /// <summary>The last data, whole.</summary>
    public virtual ValueMap data { get; private set; } = [];

    public virtual bool bookmarks => data.flag(BOOKMARKS);
    public virtual bool groupMember => data.flag(GROUP_MEMBER);
    public virtual bool rate => data.flag(RATE);
    public virtual bool friends => data.flag(FRIENDS);
    public virtual bool share => data.flag(SHARE);
    public virtual bool status => data.flag(STATUS);
    public virtual bool tookPrize => data.flag(TOOK_PRIZE);
    public virtual bool progress => data.flag(PROGRESS);
    public virtual bool like => data.flag(LIKE);
    public virtual Reward? reward { get; private set; }

    public virtual void parse(ValueMap? data) => this.data = data ?? this.data;

    /// <summary>The first reward counts; an answer without any changes nothing.</summary>
    public virtual void parseReward(ValueMap? response) =>
        reward = response?.parts("rewards").Select(static data => new Reward(data)).FirstOrDefault() ?? reward;

    /// <summary>A task counts when the server names it, also with false.</summary>
    public virtual bool checkComplete(List<object?> questList) =>
        questList.TrueForAll(name => data[TextForm.of(name)] != null);
}
