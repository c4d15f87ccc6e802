using pellatrove.domain;
using quorlin.display;

namespace pellatrove.windows.dialogItems;

/// <summary>Rewards side by side, each on a plate of its own.</summary>
public static class RewardRow
{
    const float GAP = 10, MOST_WIDTH = 332;
    const float COINS_X = 110, STEP = 120, GROUPS_GAP = 28;

    /// <returns>The plates, in the order of the rewards.</returns>
    public static List<ItemCount> fill(DisplayObjectContainer place, IEnumerable<Reward> rewards)
    {
        place.removeChildren(dispose: true);
        List<ItemCount> items = [];
        var x = 0f;
        foreach (var reward in rewards)
        {
            var item = new ItemCountWithBack();
            item.setContent(reward.countPlusExtras, reward.name!);
            item.x = x;
            x += item.width + GAP;
            place.addChild(item);
            items.Add(item);
        }
        place.alignPivot("center", "center");
        place.scaleX = place.scaleY = Math.Min(1, MOST_WIDTH / Math.Max(1, x - GAP));
        return items;
    }

    /// <summary>Lives and coins apart from all else, which <paramref name="create"/> puts on plates.</summary>
    /// <returns>The rewards as the player sees them, in their order.</returns>
    public static List<ItemCount> fill(
        DisplayObjectContainer lifeCoins, DisplayObjectContainer others, IEnumerable<Reward> rewards, Func<ItemCount> create)
    {
        List<ItemCount> items = [];
        foreach (var reward in rewards)
        {
            var isPlain = reward.name is Reward.TH_UNLIM_LIFE or Reward.TH_COINS;
            var item = isPlain ? new ItemCount() : create();
            item.setContent(reward.countPlusExtras, reward.name!);
            item.x = reward.name == Reward.TH_COINS ? COINS_X : isPlain ? 0 : others.numChildren * STEP;
            (isPlain ? lifeCoins : others).addChild(item);
            items.Add(item);
        }
        lifeCoins.alignPivot("center", "center");
        others.alignPivot("center", "center");
        setSideBySide(lifeCoins, others);
        return items;
    }

    /// <summary>Both share the middle. What has nothing in it takes no room.</summary>
    static void setSideBySide(DisplayObjectContainer left, DisplayObjectContainer right)
    {
        left.scaleX = left.scaleY = right.scaleX = right.scaleY = 1;
        var (leftWidth, rightWidth) = (left.width, right.width);
        var gap = leftWidth > 0 && rightWidth > 0 ? GROUPS_GAP : 0;
        var scale = Math.Min(1, MOST_WIDTH / Math.Max(1, leftWidth + gap + rightWidth));
        left.scaleX = left.scaleY = right.scaleX = right.scaleY = scale;
        (left.x, right.x) = (-(gap + rightWidth) / 2 * scale, (leftWidth + gap) / 2 * scale);
    }

    /// <summary>What flies from the plates to the player's panels.</summary>
    public static List<RewardAnimationData> flightsOf(List<ItemCount> items) =>
        items.ConvertAll(static item => new RewardAnimationData(item.iconName!, item.icon!, item.count));
}
