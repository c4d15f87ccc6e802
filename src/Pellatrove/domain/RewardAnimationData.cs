using quorlin.display;

namespace pellatrove.domain;

/// <summary>A reward that flies to its panel.</summary>
public class RewardAnimationData(string name, DisplayObject startDisplayObject, int count)
{
    public virtual string name { get; } = name;

    /// <summary>Where it starts.</summary>
    public virtual DisplayObject startDisplayObject { get; } = startDisplayObject;

    public virtual int count { get; } = count;
    public virtual bool isBooster => Reward.isBoosterByName(name);
}
