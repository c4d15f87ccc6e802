using System.Collections.Generic;
using pellatrove.dataSourcesObjs;

namespace pellatrove.configurations;

/// <summary>What a variant of the game sets for the rules of all its levels.</summary>
[NotBuiltYet]
public interface IGameConstants
{
    /// <summary>The types of the goals to which cleared layers fly, by the counters of these layers.</summary>
    Dictionary<string, string> concreteEffectToRequirementType { get; }

    /// <summary>The boosters of levels that name none of their own.</summary>
    StartBoosterDataSource startBoosters => new();
}
