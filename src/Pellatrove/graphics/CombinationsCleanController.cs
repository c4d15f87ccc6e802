using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.selector;
using vantex.events;

namespace pellatrove.graphics;

/// <summary>Keeps a cascade going: after each fall it sets off what explodes next, until the board rests.</summary>
public class CombinationsCleanController
{
    /// <summary>
    /// After so many blasts in a row, new matches stay for the next move. Usual boards need a handful; large ones and those
    /// with few colours might never rest.
    /// </summary>
    public const int MOST_BLASTS = 50;

    [Injected] protected GameField _field;
    [Injected] protected LevelCounter _levelCounter;
    [Injected] protected RuneController _runeController;
    [Injected] protected FieldFlow _flow;
    [Injected] protected IExploderView _exploderView;
    [Injected] protected ChestController _chestController;
    [Injected] protected CellColorController _colorController;
    [Injected] protected ClimbController _climbController;
    [Injected] protected IEventDispatcher _ed;

    int _blasts;

    public virtual void start()
    {
        _blasts = 0;
        _ed.addEventListener(GameEvent.FALL_COMPLETE, fallComplete);
    }

    public virtual void stop() => _ed.removeEventListener(GameEvent.FALL_COMPLETE, fallComplete);

    public virtual void fallComplete(Event pEvent) => Delayed.call1(FallController.DELAY_AFTER_FALL_STONES, findCombinations,
        _field.selectStones(StoneSelector.MOVABLE, SelectType.ACTIVE_FIELD));

    /// <summary>Runes that have arrived and matches go first, then second blasts, then what chests drop.</summary>
    public virtual void findCombinations(List<GameStone> stones)
    {
        _ed.dispatchEvent(new GameEvent(GameEvent.FIND_COMBINATIONS, _levelCounter));
        var matches = _blasts < MOST_BLASTS ? _field.findCombinations(stones, findSuper: false) : [];
        List<Combination> combinations = [.. _runeController.haveCompletedRunes(), .. matches];
        if (combinations.Count == 0) combinations = _field.explodeDelayed();

        if (combinations.Count > 0)
        {
            _blasts++;
            _flow.explode(combinations);
        }
        else if (!explosionChest())
        {
            _blasts = 0;
            _ed.dispatchEvent(new Event(GameEvent.EXPLOSIONS_COMPLETE));
        }
        CategoryLevels.superComboUserMove = false;
    }

    /// <summary>False when no chest has anything to drop.</summary>
    public virtual bool explosionChest()
    {
        var explosions = _chestController.chestDropExplosions();
        if (explosions.Count == 0) return false;

        _colorController.update(explosions, null);
        _climbController.update(explosions);
        _exploderView.startAnimationExplosions(explosions);
        return true;
    }
}
