using injection;
using pellatrove.booster;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.selector;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.controllers;

/// <summary>
/// A rule about one kind of blocker. It sleeps while the board has none, and lets a move pass in which the player has used a
/// booster that brings no moves.
/// </summary>
public abstract class BlockerMechanicBase : CycleEndMechanicBase
{
    [Injected] protected LevelCounter _counter;
    [Injected] protected BossFightController _bossFight;

    /// <summary>The player has earned himself a rest: the next time, the rule does nothing.</summary>
    protected bool _rests;

    /// <summary>How many there were when they were last counted.</summary>
    protected int _count;

    /// <summary>The level has or had such blockers.</summary>
    protected bool _isInLevel;

    protected abstract IStoneSelector blocker { get; }

    /// <summary>Tells the goals how many there are; none when no goal asks.</summary>
    protected virtual string? counterKey => null;

    [AfterInjection]
    public virtual void initialize() => _ed.addEventListener(GameEvent.APPLY_BOOSTER, applyBoosterHandler);

    public virtual void applyBoosterHandler(Event @event) =>
        _rests |= !BoosterController.isBonusMoves((@event as GameEvent)?.data as string);

    /// <summary>Whether the rule does nothing this time. The next time it will.</summary>
    protected bool takeRest()
    {
        var rests = _rests;
        _rests = false;
        return rests;
    }

    /// <summary>Counts the blockers of the whole board.</summary>
    /// <param name="force">Also when the board had none the last time.</param>
    protected void recount(bool force)
    {
        if (!force && !canExecute) return;

        var count = _field.selectStones(blocker, SelectType.ALL_FIELD).Count;
        canExecute = count > 0;
        _isInLevel |= canExecute;
        var isMore = count > _count;
        _count = count;
        // Destroyed blockers are counted out one by one, and others may have come in the meantime.
        if (counterKey == null || _counter.getValue(counterKey) == count) return;
        _counter.setCounterValue(counterKey, count);
        if (isMore) onGrown();
    }

    protected virtual void onGrown() => _ed.dispatchEvent(new GameEvent(GameEvent.BOSS_DAMAGE));

    protected void tellBoss()
    {
        if (_bossFight.isBossLevel) _bossFight.bossCounter!.setCounterValue(counterKey!, _count);
    }
}
