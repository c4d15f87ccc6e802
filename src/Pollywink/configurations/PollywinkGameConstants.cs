using pellatrove.configurations;
using pellatrove.game;
using pellatrove.game.requirements;

namespace pollywink.configurations;

/// <summary>What this game sets for the rules of all its levels.</summary>
public class PollywinkGameConstants : IGameConstants
{
    public PollywinkGameConstants() => initStoneTypeParams();

    public virtual bool testGame { get; set; }

    public virtual Dictionary<string, string> concreteEffectToRequirementType { get; } = new()
    {
        [LevelCounter.ICE_CELL] = RequirementTypes.ICE,
        [LevelCounter.PUDDLE_CELL] = RequirementTypes.PUDDLE,
    };

    public virtual List<StoneEffect> consoleEffects { get; } =
    [
        StoneEffect.NONE, StoneEffect.SUPER, StoneEffect.SQUARE, StoneEffect.BOMB, StoneEffect.VERTICAL, StoneEffect.HORIZONTAL,
        StoneEffect.ENERGY,
    ];

    public virtual List<StoneType> consoleTypes { get; } =
    [
        StoneType.RED, StoneType.BLUE, StoneType.GREEN, StoneType.YELLOW, StoneType.ORANGE, StoneType.PURPLE, StoneType.PINK,
    ];

    /// <summary>The board waits until these stones have shown how they break.</summary>
    public virtual void initStoneTypeParams()
    {
        foreach (var kind in new[]
        {
            StoneType.INKWELL, StoneType.WATER, StoneType.MOTION, StoneType.PLATFORM_BTN, StoneType.HORN, StoneType.FLOWER,
        })
            kind.waitForExplosion = true;
    }
}
