using pellatrove.ui;

namespace pollywink.ui;

/// <summary>Knows the pictures of this game's rewards.</summary>
[NotBuiltYet]
public class PollywinkRewardsIconHelper : IRewardsIconHelper
{
    public virtual string? getIcon(string? rewardName) => null;
    public virtual string? getCoinIcon(int index) => null;
    public virtual string? getBoosterLargeIcon(string booster) => null;
}
