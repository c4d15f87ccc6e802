using injection;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.events;
using pellatrove.game.pathFinders;
using pellatrove.game.selector;
using pellatrove.graphics.layers;
using vantex.events;

namespace pellatrove.graphics;

/// <summary>Lets stones fall into the gaps, and new ones after them; says when all have landed.</summary>
public class FallController
{
    /// <summary>Seconds between the end of a fall and the search for new combinations.</summary>
    public const float DELAY_AFTER_FALL_STONES = 0.05f;

    [Injected] protected GameField _field;
    [Injected] protected FieldFlow _flow;
    [Injected] protected IStoneLayer _stones;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected AbstractStonePathfinder _stoneFallController;
    [Injected] protected StoneCounter _stoneCounter;
    [Injected] protected LevelCompleteController _completeController;

    public virtual void fallStones()
    {
        _stoneFallController.addEventListener(GameEvent.PATH_FOUND, onPathFound);
        _stoneFallController.findStonesPaths();
    }

    public virtual void onPathFound(Event e)
    {
        _stoneFallController.removeEventListener(GameEvent.PATH_FOUND, onPathFound);
        _stoneCounter.update();
        makeUnique();

        if (((GameEvent)e).data is List<GameStone> { Count: > 0 } moved)
        {
            _stones.fallStones(moved, fallCompleteCallback);
            return;
        }
        var stones = _field.selectStones(StoneSelector.MOVABLE, SelectType.ACTIVE_FIELD);
        var combinations = _field.findCombinations(stones, findSuper: false);
        if (combinations.Count > 0) explodeCombinations(combinations);
        else fallCompleteCallback();
    }

    void makeUnique()
    {
        if (!_field.needCreateUnique(falling: true)) return;
        if (_field.updateFallenStonesToUnique() is { Count: > 0 } changed)
            _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_STONES, changed));
    }

    public virtual void explodeCombinations(List<Combination> combinations) =>
        Delayed.call1(DELAY_AFTER_FALL_STONES, explodeCombinationsDelayed, combinations);

    public virtual void explodeCombinationsDelayed(List<Combination> combinations) =>
        _flow.explode(combinations);

    public virtual void fallCompleteCallback()
    {
        if (!_completeController.anyTargetVisible()) _ed.dispatchEvent(new HeroEvent(HeroEvent.FLY_TO_PANEL));
        _ed.dispatchEvent(new GameEvent(GameEvent.FALL_COMPLETE));
    }
}
