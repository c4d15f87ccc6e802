using injection;
using pellatrove.game.stonesComponents;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.core.controllers.activation;

/// <summary>Decides when the platforms, belts or fences of a board move.</summary>
public abstract class ActivationChecker<T>
{
    public virtual void add(T mover)
    {
    }

    public virtual void updateExplosions(List<Explosion> explosions)
    {
    }

    public abstract bool check(T mover);

    /// <summary>How often it moves now.</summary>
    public virtual int steps(T mover) => 1;

    /// <summary>It has moved, or had its turn in vain.</summary>
    public virtual void moved(T mover)
    {
    }

    /// <summary>All have been asked.</summary>
    public virtual void clear()
    {
    }
}

/// <summary>What moves after a number of moves.</summary>
public interface ITimed
{
    /// <summary>Tells it from the others of its kind.</summary>
    string key { get; }

    /// <summary>How many moves it waits. They take turns.</summary>
    List<int> period { get; }

    /// <summary>The same for its way back; without any, the first ones hold there, too.</summary>
    List<int> backwardPeriod { get; }

    bool isReturning { get; }

    /// <summary>It is on a way back with waiting times of its own, as its rule saw it last.</summary>
    bool backward { get; set; }
}

/// <summary>Lets things move after a number of moves. The level's counters keep how long they have waited.</summary>
/// <param name="waitingSince">This and the others are the names of the counters.</param>
/// <param name="moves">How often they have moved.</param>
/// <param name="movesBack">How often on their way back.</param>
public class PeriodicalActivationChecker<T>(string waitingSince, string moves, string movesBack) : ActivationChecker<T> where T : ITimed
{
    [Injected] protected LevelCounter _counter;

    int now => _counter.getValue(LevelCounter.MOVE_COUNT) + _counter.getValue(LevelCounter.AI_MOVE_COUNT);

    public override bool check(T mover)
    {
        mover.backward = isBackward(mover);
        return now - _counter.getValue(waitingSince + mover.key) >= getPeriod(mover);
    }

    public virtual bool isBackward(T mover) => mover.isReturning && mover.backwardPeriod.Count > 0;

    public virtual int getPeriod(T mover)
    {
        var periods = mover.backward ? mover.backwardPeriod : mover.period;
        return periods.Count == 0 ? 0 : periods[_counter.getValue(turnsOf(mover)) % periods.Count];
    }

    public override void moved(T mover)
    {
        _counter.setCounterValue(waitingSince + mover.key, now);
        _counter.addCounterValue(turnsOf(mover), 1);
    }

    string turnsOf(T mover) => (mover.backward ? movesBack : moves) + mover.key;
}

/// <summary>What buttons and levers move, or hits.</summary>
public interface IActivated
{
    /// <summary>That of its buttons and levers.</summary>
    int id { get; }

    /// <summary>One of <see cref="platform.PlatformTypeActivation"/>.</summary>
    int typeActivation { get; }

    List<GameCell> union { get; }
}

/// <summary>Lets things move once for each button or lever of their number that has gone off.</summary>
public class TrigerActivationChecker<T> : ActivationChecker<T> where T : class, IActivated
{
    [Injected] protected IEventDispatcher _ed;

    protected readonly List<T> _movers = [];
    protected readonly Dictionary<T, int> _activated = [];

    [AfterInjection]
    public virtual void initialise() => _ed.addEventListener(GameEvent.DESTROYED_TRIGER_STONE, destroyedTrigerHandler);

    public virtual void destroyedTrigerHandler(Event @event)
    {
        var triger = (PlatformTriggerData)((GameEvent)@event).data!;
        foreach (var mover in _movers)
            if (mover.id == triger.id) _activated[mover] = steps(mover) + 1;
    }

    public override void add(T mover) => _movers.Add(mover);

    public override bool check(T mover) => _activated.ContainsKey(mover);

    public override int steps(T mover) => _activated.GetValueOrDefault(mover);

    public override void clear() => _activated.Clear();
}

/// <summary>Lets things move when something explodes on them.</summary>
public class ActivityActivationChecker<T> : ActivationChecker<T> where T : class, IActivated
{
    [Injected] protected GameField _field;

    protected readonly Dictionary<GameCell, T> _cells = [];
    protected readonly HashSet<T> _activated = [];
    protected int _count;

    public override void add(T mover)
    {
        foreach (var cell in mover.union) _cells[cell] = mover;
        _count++;
    }

    public override void updateExplosions(List<Explosion> explosions) => processExplosions(explosions);

    public virtual void processExplosions(List<Explosion> explosions)
    {
        foreach (var explosion in explosions)
        {
            if (_activated.Count == _count) return;
            if (_field.getCell(explosion.stone.posX, explosion.stone.posY) is { } cell && _cells.TryGetValue(cell, out var mover))
                _activated.Add(mover);
            processExplosions(explosion.explosions);
        }
    }

    public override bool check(T mover) => _activated.Contains(mover);

    public override void clear() => _activated.Clear();
}
