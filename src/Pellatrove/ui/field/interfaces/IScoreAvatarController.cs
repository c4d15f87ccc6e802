using pellatrove.domain.top;

namespace pellatrove.ui.field.interfaces;

/// <summary>Shows friends beside the score that they have reached.</summary>
public interface IScoreAvatarController
{
    void setAvatarsVisible(bool flag);
    void setTopList(List<FriendTopData> topList);
}
