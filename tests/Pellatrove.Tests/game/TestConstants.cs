using pellatrove.configurations;

namespace pellatrove.game;

/// <summary>What a variant of the game sets, for levels without one.</summary>
class TestConstants : IGameConstants
{
    public Dictionary<string, string> concreteEffectToRequirementType { get; } =
        new() { [LevelCounter.ICE_CELL] = "ice", [LevelCounter.PUDDLE_CELL] = "puddle" };
}
