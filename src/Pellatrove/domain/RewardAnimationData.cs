using quorlin.display;

namespace pellatrove.domain;

/// <summary>A reward that flies to its panel.</summary>
/// <param name="startDisplayObject">Where it starts.</param>
public record RewardAnimationData(string name, DisplayObject startDisplayObject, int count)
{
    public virtual bool isBooster => Reward.isBoosterByName(name);
}
