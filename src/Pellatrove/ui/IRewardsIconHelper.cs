namespace pellatrove.ui;

/// <summary>Knows the pictures of rewards.</summary>
public interface IRewardsIconHelper
{
    string? getIcon(string? rewardName);
    string? getCoinIcon(int index);
    string? getBoosterLargeIcon(string booster);
}
