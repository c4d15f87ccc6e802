using pellatrove.misc;

namespace pellatrove.domain.billingItem;

/// <summary>Makes items of the shop, and rewards.</summary>
public static class BillingItemHelper
{
    /// <param name="rewardsStr">A list in JSON.</param>
    public static List<Reward> parseRewards(string? rewardsStr) =>
        parseRewardsFromDynamicArray(JsonExtension.jsonToArray(rewardsStr));

    /// <summary>Adds to the given list, and returns it.</summary>
    public static List<Reward> parseRewardsFromDynamicArray(List<object?>? rewardsArray, List<Reward>? rewards = null)
    {
        rewards ??= [];
        rewards.AddRange((rewardsArray ?? []).OfType<ValueMap>().Select(static data => new Reward(data)));
        return rewards;
    }

    /// <summary>Nothing is a list too, an empty one.</summary>
    internal static bool canRead(object? rewards) => rewards is null or ""
        || rewards is string text && JsonExtension.jsonToArray(text) is { } list && list.TrueForAll(static reward => reward is ValueMap);

    public static BillingItem createFromData(ValueMap data) => new(data);
}
