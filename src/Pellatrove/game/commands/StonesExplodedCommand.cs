using injection;
using pellatrove.game.stoneGenerators;
using pellatrove.graphics;

namespace pellatrove.game.commands;

/// <summary>Lets the stones fall after an explosion step. Once the level is won, the rules for the rest of it supply them.</summary>
public class StonesExplodedCommand : ICommand
{
    [Injected] protected FallController fallController;
    [Injected] protected StoneCounter _stoneCounter;
    [Injected] protected GameField field;
    [Injected] protected GeneratorContainer generator;

    public virtual void execute()
    {
        if (field.isLevelEnd() == GameField.LEVEL_STATUS_WON) generator.startBonusState();
        _stoneCounter.update();
        fallController.fallStones();
    }
}
