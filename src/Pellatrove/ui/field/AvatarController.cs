using pellatrove.domain.top;
using pellatrove.social;
using pellatrove.ui.field.interfaces;
using pellatrove.ui.map;
using quorlin.display;

namespace pellatrove.ui.field;

/// <summary>The best friends beside an upright bar of scores, each as high as the score that he has reached.</summary>
/// <remarks>A game that shows it gives the bar its place and length.</remarks>
public class AvatarController : Sprite, IScoreAvatarController
{
    public const int VIEW_AVATARS_COUNT = 3;

    /// <summary>How far avatars that would cover each other are moved apart.</summary>
    const float STEP = 5;

    protected readonly List<AvatarHolder> _avatars = [];

    /// <summary>The lower end of the bar.</summary>
    protected double _minY;

    protected double _barLength;
    protected int _maxScores = 1;
    protected List<FriendTopData> _topList = [];

    /// <summary>Friends whom the player has overtaken.</summary>
    protected readonly HashSet<string> _removed = [];

    public AvatarController()
    {
        _minY += _barLength;
        initAvatars();
    }

    /// <summary>The friends who are shown, with their avatars.</summary>
    IEnumerable<(AvatarHolder avatar, FriendTopData friend)> shown => _avatars.Zip(_topList);

    public static List<string> selectIds(List<FriendTopData> topList) => [.. topList.Select(static friend => friend.socialId).OfType<string>()];

    public virtual void initAvatars()
    {
        _removed.Clear();
        for (var i = 0; i < VIEW_AVATARS_COUNT; i++)
        {
            var avatar = new AvatarHolderH { y = (float)_minY };
            addChild(avatar);
            _avatars.Add(avatar);
        }
    }

    public virtual void setAvatarsVisible(bool flag) => _avatars.ForEach(avatar => avatar.visible = flag);

    /// <summary>The score at the upper end of the bar.</summary>
    public virtual void setMaxScores(int maxScores)
    {
        _maxScores = Math.Max(maxScores, 1);
        updateAvatarsPosition();
    }

    public virtual void setTopList(List<FriendTopData> topList)
    {
        _topList = topList;
        if (topList.Count == 0) return;

        setAvatarsVisible(true);
        _removed.Clear();
        setAvatarsPosition();
    }

    public virtual FriendTopData? findItemById(string userId) => _topList.Find(friend => friend.socialId == userId);

    public virtual void setAvatarsPosition()
    {
        var users = SocialApi.getInstance().getUsersInfo(selectIds(_topList));
        foreach (var (avatar, friend) in shown)
            updateAvatar(avatar, friend.socialId, users.Find(user => user.userId == friend.socialId)?.photo, friend.scores);
        for (var i = 0; i < _avatars.Count; i++) _avatars[i].visible = i < _topList.Count;
        positionCheck();
    }

    public virtual void updateAvatarsPosition()
    {
        foreach (var (avatar, friend) in shown)
            if (friend.socialId == null || !_removed.Contains(friend.socialId)) avatar.y = getY(friend.scores);
        positionCheck();
    }

    /// <summary>Moves apart those who have nearly the same score.</summary>
    public virtual void positionCheck()
    {
        bool hasMoved;
        do
        {
            hasMoved = false;
            foreach (var avatar in Enumerable.Reverse(_avatars).Where(inSamePosition))
            {
                avatar.y += STEP;
                hasMoved = true;
            }
        }
        while (hasMoved);
    }

    public virtual bool inSamePosition(AvatarHolder avatar) =>
        _avatars.Exists(other => other != avatar && Math.Abs(other.y - avatar.y) < 1);

    /// <summary>The player has passed all friends with fewer scores.</summary>
    public virtual void dropAvatars(int scores)
    {
        foreach (var friend in _topList)
            if (friend.scores < scores && friend.socialId != null) dropAvatar(findAvatar(friend.socialId));
    }

    public virtual void dropAvatar(AvatarHolder? avatar)
    {
        if (avatar?.id == null) return;

        _removed.Add(avatar.id);
        avatar.moveTo(avatar.x, (float)_minY, 1, tweenAddParam: new() { ["alpha"] = 0 });
    }

    public virtual AvatarHolder? findAvatar(string socialId) => _avatars.Find(avatar => avatar.id == socialId);

    public virtual void updateAvatar(AvatarHolder avatar, string? socialId, string? url, int scores)
    {
        avatar.setAvatar(socialId, url);
        (avatar.y, avatar.alpha) = (getY(scores), 1);
    }

    /// <summary>Nobody stands above the bar.</summary>
    public virtual int getY(int scores) => (int)Math.Max(_minY - _barLength, _minY - _barLength * scores / _maxScores);

    public virtual void remove() => _avatars.Clear();
}
