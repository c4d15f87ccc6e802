using System;
using System.Collections.Generic;
using pellatrove.domain;
using pellatrove.misc;
using quorlin.display;

namespace pellatrove.windows.dialogItems;

/// <summary>Rewards side by side, each on a plate of its own.</summary>
public static class RewardRow
{
    const float GAP = 10, MOST_WIDTH = 332;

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

    /// <summary>What flies from the plates to the player's panels.</summary>
    public static List<RewardAnimationData> flightsOf(List<ItemCount> items) =>
        items.ConvertAll(static item => new RewardAnimationData(item.iconName!, item, item.count));
}
