using pellatrove.domain;

namespace pellatrove.windows.mailDialog;

/// <summary>Shows letters, and lets what was in them fly to the player.</summary>
public interface IMailListController
{
    void showRewards(List<RewardAnimationData> rewards);
}
