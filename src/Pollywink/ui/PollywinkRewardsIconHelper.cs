using pellatrove.ui;

namespace pollywink.ui;

/// <summary>Knows the pictures of this game's rewards.</summary>
public class PollywinkRewardsIconHelper : IRewardsIconHelper
{
    const string ANY = "CoinsPackImageBg_3", PACK = "CoinsPackImage_";
    const int PACKS = 5;

    static readonly Dictionary<string, string> REWARDS = new()
    {
        ["coin_one"] = "IconOneCoin",
        ["coins"] = "CoinsPackImageBg_3",
        ["move"] = "BoosterIconMoveBg",
        ["paw"] = "BoosterIconPawBg",
        ["unlimitedLives"] = "HeartIconInfinite",
        ["wand"] = "BoosterIconWandBg",
        ["Life"] = "HeartIconBlank",
    };

    public virtual string getIcon(string? rewardName) => REWARDS.GetValueOrDefault(rewardName ?? "", ANY);

    public virtual string getCoinIcon(int index) => PACK + (index is > 0 and <= PACKS ? index : 1);

    public virtual string? getBoosterLargeIcon(string? booster) => booster switch
    {
        "move" => "BoosterMoveBigBg",
        "paw" => "BoosterPawBigBg",
        "wand" => "BoosterWandBigBg",
        _ => null,
    };
}
