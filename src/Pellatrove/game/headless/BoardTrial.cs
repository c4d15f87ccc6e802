using injection;
using pellatrove.game.requirements;
using pellatrove.state;

namespace pellatrove.game.headless;

/// <summary>Builds the board of a level once without showing it: what it can't be built from throws.</summary>
public sealed class BoardTrial : FieldBuilder
{
    GameField? _field;

    /// <param name="application">Holds the bus, the constants and the configuration of a variant of the game.</param>
    public static void run(IContext application, DataSources level)
    {
        var config = new GameContextConfig(application);
        var trial = new BoardTrial();
        try
        {
            config.injector.MapValue(level);
            config.injector.MapOne<RequirementCheckers>();
            new HeadlessViews().mapTo(config.injector);
            var source = FieldBuilderDO.from(level);
            source.replaySeed = 0;
            LevelGoals.apply(source.requirements, trial.create(source, config.injector));
        }
        finally
        {
            trial._field?.dispose();
            config.dispose();
        }
    }

    public override GameField createLogic(FieldBuilderDO pBuilderDO) => _field = base.createLogic(pBuilderDO);

    public override void createGraphics()
    {
    }
}
