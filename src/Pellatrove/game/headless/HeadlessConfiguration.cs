using injection;
using pellatrove.booster;
using pellatrove.configurations;
using pellatrove.game.pathFinders;
using pellatrove.game.stoneGenerators;

namespace pellatrove.game.headless;

/// <summary>The framework's own rules, for a level that belongs to no variant of the game.</summary>
public class HeadlessConfiguration : IGameConfiguration
{
    public virtual void configureMatch3LogicClasses(IInjector gameInjector)
    {
        gameInjector.MapOne<CombinationFinder>();
        gameInjector.MapOne<CombinationHintFinder>();
        gameInjector.MapOne<AbstractStonePathfinder, StepStonePathFinder>();
        gameInjector.MapOne<BonusCollector>();
        gameInjector.MapOne<StoneGenerator>();
        gameInjector.MapOne<BoosterController>();
    }
}
