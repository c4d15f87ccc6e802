/*
 * Turns the combination that the event carries into a counted move. The available combinations are
 * recorded first, from the board as it is before the chain goes; then the counters and the
 * selection are brought up to date, and the explosion comes last.
 */
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>Explodes the chain of the player, which is a move.</summary>
public class SwipeExplodeCommand : ICommand
{
    [Injected] protected FieldFlow _flow;
    [Injected] protected IFieldView _view;
    [Injected] protected LevelCounter _counter;
    [Injected] protected GameEvent _event;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected HintsManager _hintsManager;

    public virtual void execute()
    {
        CategoryLevels.addAvailableMovesList(_hintsManager.getCombinations());
        var combination = (Combination)_event.data!;
        combination.stone.destructibleSwipe = true;

        _counter.addCounterValue(LevelCounter.MOVE_COUNT, 1);
        // Read back after the increment, so both counters end up equal: a MOVE_COUNT of 4 becomes
        // 5, and MOVES_MADE is set to 5.
        _counter.setCounterValue(LevelCounter.MOVES_MADE, _counter.getValue(LevelCounter.MOVE_COUNT));
        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_MOVES_COUNT));
        _view.unselectStones();
        _flow.moveBegin();
        _flow.explode([combination]);
    }
}
