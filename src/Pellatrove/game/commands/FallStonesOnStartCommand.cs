using injection;
using pellatrove.game.controllers;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>
/// Opens a level: the board settles if the level wants that or can't begin otherwise, as with a match that lies ready or
/// without any move. Else the start boosters come at once.
/// </summary>
public class FallStonesOnStartCommand : ICommand
{
    [Injected] protected FallController fallController;
    [Injected] protected GameField field;
    [Injected] protected FieldBuilderDO fieldBuilderDO;
    [Injected] protected StartBoostersController startBoostersController;
    [Injected] protected HintsManager hintsManager;
    [Injected] protected IEventDispatcher ed;

    public virtual void execute()
    {
        if (fieldBuilderDO.fallingStart || FieldBuilder.haveCombinations(field, findSuper: false)
            || !FieldBuilder.havePossibleCombinations(field))
            settle();
        else
            placeBoosters();
    }

    /// <summary>The player may act already, and the search for hints has the board in its hands.</summary>
    void placeBoosters()
    {
        hintsManager.stopAnalyzeCombinations();
        if (!startBoostersController.executeBoostersMechanic() && field.active) hintsManager.startAnalyzeCombinations();
    }

    void settle()
    {
        ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION, true));
        field.fallingStart = true;
        field.startMove();
        fallController.fallStones();
    }
}
