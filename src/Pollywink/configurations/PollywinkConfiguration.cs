using injection;
using pellatrove.configurations;
using pellatrove.game;
using pellatrove.game.pathFinders;
using pellatrove.game.stoneGenerators;
using pellatrove.graphics.layers;
using pellatrove.ui.field.interfaces;
using pollywink.game;
using pollywink.game.stoneGenerators;
using pollywink.graphics.layers;

namespace pollywink.configurations;

/// <summary>Says which classes this game puts in the place of the framework's.</summary>
[NotBuiltYet]
public class PollywinkConfiguration : IGameConfiguration
{
    public virtual void configureMatch3LogicClasses(IInjector gameInjector)
    {
        gameInjector.MapOne<CombinationFinder>();
        gameInjector.MapOne<CombinationHintFinder>();
        gameInjector.MapOne<AbstractStonePathfinder, StepStonePathFinder>();
        gameInjector.MapOne<BonusCollector>();
        gameInjector.MapOne<StoneGenerator, PollywinkStoneGenerator>();
        gameInjector.MapOne<ScoreController, PollywinkScoreController>();
        gameInjector.MapOne<FieldBorder, PollywinkFieldBorder>();
        gameInjector.MapOne<ScoreLayer, PollywinkScoreLayer>();
        gameInjector.MapOne<EffectsLayer, PollywinkEffectsLayer>();
        gameInjector.MapOne<IGameFieldUI, LevelWords>();
    }
}
