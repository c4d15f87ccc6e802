/*
 * Decides for each platform whether it may move now and by how many steps, on one of three
 * grounds: a number of moves gone by, a trigger stone that went off, or an explosion on its cells.
 * Platforms are made known with `addPlatforms`; then `check` and `steps` are asked, `moved`
 * reports the outcome and `clear` ends the round. The periodical checker keeps its state in
 * `LevelCounter` under the platform's key, so `clear` leaves it alone. The other two collect
 * activated platforms between rounds and forget them in `clear`.
 */
using System.Collections.Generic;
using injection;
using pellatrove.game.stonesComponents;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.core.controllers.platform.activation;

/// <summary>Decides when platforms move.</summary>
public abstract class BasePlatformActivationChecker
{
    public virtual void addPlatforms(Platform platform)
    {
    }

    public virtual void updateExplosions(List<Explosion> explosions)
    {
    }

    public abstract bool check(Platform platform);

    /// <summary>How often it moves now.</summary>
    public virtual int steps(Platform platform) => 1;

    /// <summary>It has moved, or had its turn in vain.</summary>
    public virtual void moved(Platform platform)
    {
    }

    /// <summary>All platforms have been asked.</summary>
    public virtual void clear()
    {
    }
}

/// <summary>Platforms that move after a number of moves. The level's counters keep how long they have waited.</summary>
public class PeriodicalActivationChecker : BasePlatformActivationChecker
{
    [Injected] protected LevelCounter _counter;

    int moves => _counter.getValue(LevelCounter.MOVE_COUNT) + _counter.getValue(LevelCounter.AI_MOVE_COUNT);

    public override bool check(Platform platform)
    {
        // Kept on the platform because `moved` reads it later, to raise the counter of the way
        // that was checked here.
        platform.backward = isBackward(platform);
        var period = platform.backward
            ? getPeriod(platform, LevelCounter.PLATFORM_MOVED_BACK, platform.data.backwardPeriod)
            : getPeriod(platform, LevelCounter.PLATFORM_MOVED, platform.data.period);
        // With the last move noted at 7 and a period of 3, this holds from move 10 on. An empty
        // list of periods gives 0, so there is no wait.
        return moves - _counter.getValue(LevelCounter.PLATFORM_PERIOD + platform.key) >= period;
    }

    /// <summary>
    /// Notes the present number of moves as the start of the next wait. Raising the counter of the
    /// way also picks the next period in `getPeriod`: with periods 2 and 3, one move made leads to
    /// 3, two lead back to 2.
    /// </summary>
    public override void moved(Platform platform)
    {
        _counter.setCounterValue(LevelCounter.PLATFORM_PERIOD + platform.key, moves);
        var way = platform.backward ? LevelCounter.PLATFORM_MOVED_BACK : LevelCounter.PLATFORM_MOVED;
        _counter.addCounterValue(way + platform.key, 1);
    }

    /// <summary>Only platforms that have waiting times of their own for it have a way back.</summary>
    public virtual bool isBackward(Platform platform)
    {
        // A path of 4 places has 3 steps: indexes 0 to 2 lead forward, 3 to 5 back, and 6 forward
        // again. A path of one place has none, and must not reach the division.
        var steps = platform.path.Count - 1;
        return platform.data is { typeMove: TypeMove.FORWARD_BACKWARD, backwardPeriod.Count: > 0 }
            && steps > 0 && platform.currentIndex / steps % 2 == 1;
    }

    /// <summary>The waiting times take turns.</summary>
    public virtual int getPeriod(Platform platform, string counterId, List<int> periods) =>
        periods.Count == 0 ? 0 : periods[_counter.getValue(counterId + platform.key) % periods.Count];
}

/// <summary>Platforms that move once for each button or lever of their number that has gone off.</summary>
public class TrigerActivationChecker : BasePlatformActivationChecker
{
    [Injected] protected IEventDispatcher _ed;

    protected readonly List<Platform> _platforms = [];
    protected readonly Dictionary<Platform, int> _platformsActivated = [];

    [AfterInjection]
    public virtual void initialise() => _ed.addEventListener(GameEvent.DESTROYED_TRIGER_STONE, destroyedTrigerHandler);

    /// <summary>
    /// Counts on from `steps`, which gives 0 for a platform not yet in the dictionary. Two triggers
    /// with its id before the next `clear` thus make 2 steps.
    /// </summary>
    public virtual void destroyedTrigerHandler(Event @event)
    {
        var triger = (PlatformTriggerData)((GameEvent)@event).data!;
        foreach (var platform in _platforms)
            if (platform.data.id == triger.id) _platformsActivated[platform] = steps(platform) + 1;
    }

    public override void addPlatforms(Platform platform) => _platforms.Add(platform);

    public override bool check(Platform platform) => _platformsActivated.ContainsKey(platform);

    public override int steps(Platform platform) => _platformsActivated.GetValueOrDefault(platform);

    public override void clear() => _platformsActivated.Clear();
}

/// <summary>Platforms that move when something explodes on them.</summary>
public class ActivityActivationChecker : BasePlatformActivationChecker
{
    [Injected] protected GameField _field;
    [Injected] protected PlatformController _platformController;

    protected readonly Dictionary<GameCell, Platform> _cells = [];
    protected readonly HashSet<Platform> _platformsActivated = [];
    protected int _platformsCount;

    public override void addPlatforms(Platform platform)
    {
        foreach (var cell in platform.union) _cells[cell] = platform;
        // Lets `processExplosions` stop as soon as no platform is left to activate.
        _platformsCount++;
    }

    /// <summary>
    /// Explosions that come after the platforms have had their turn are passed over.
    /// </summary>
    public override void updateExplosions(List<Explosion> explosions)
    {
        if (!_platformController.executed) processExplosions(explosions);
    }

    /// <summary>
    /// Goes down into the explosions that each one holds. The set takes a platform once, however
    /// many explosions hit it.
    /// </summary>
    public virtual void processExplosions(List<Explosion> explosions)
    {
        foreach (var explosion in explosions)
        {
            if (_platformsActivated.Count == _platformsCount) return;
            if (_field.getCell(explosion.stone.posX, explosion.stone.posY) is { } cell && _cells.TryGetValue(cell, out var platform))
                _platformsActivated.Add(platform);
            processExplosions(explosion.explosions);
        }
    }

    public override bool check(Platform platform) => _platformsActivated.Contains(platform);

    public override void clear() => _platformsActivated.Clear();
}
