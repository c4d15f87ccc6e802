using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.game.quests;

/// <summary>What a quest gives.</summary>
public class RewardDO(ValueMap data)
{
    public virtual string? name { get; } = data.text("name");
    public virtual int count { get; } = data.integer("count");

    /// <param name="json">A list; anything else has no rewards.</param>
    internal static List<RewardDO> parseList(string? json) =>
        [.. (JsonExtension.jsonToArray(json) ?? []).OfType<ValueMap>().Select(static reward => new RewardDO(reward))];
}
