using pellatrove.dataSourcesObjs;
using pellatrove.domain.top;

namespace pellatrove.ui.field.interfaces;

/// <summary>Shows the score and the stars that it earns.</summary>
public interface IScorePanel
{
    /// <summary>What a level with a score for a goal asks for.</summary>
    int maxScores { get; set; }
    int maxFriendScore { get; set; }

    /// <summary>None when no friends are shown beside the score.</summary>
    IScoreAvatarController? avatarController { get; }

    void updateCounter();
    void setMedalScores(StarsDataSource data);
    void updateFriendScore(List<FriendTopData> friends);
}
