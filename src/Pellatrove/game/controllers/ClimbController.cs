using dorrel.console;
using injection;
using pellatrove.game.generators;
using pellatrove.game.selector;
using pellatrove.game.stoneGenerators;
using pellatrove.game.stonesComponents;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.misc.sort;
using vantex.events;

namespace pellatrove.game.controllers;

/// <summary>
/// Stones that climb against the fall, one cell a move. Those that reach the end of their way leave the board and cost the player
/// moves; at its start others learn to climb.
/// </summary>
public class ClimbController : CycleEndMechanicBase
{
    /// <summary>The holes and chests that a stone climbs over at once.</summary>
    public const int MAX_ITERATION = 10;

    /// <summary>How often a stone tries again, because others may still make way.</summary>
    const int TRIES = 9;

    static readonly BonusAtTheEndSorter BONUSES_LAST = new();

    [Injected] protected FieldBuilderDO _level;
    [Injected] protected LevelCounter _counter;
    [Injected] protected GeneratorContainer _generator;
    [Injected] protected StoneCounter _stoneCounter;
    [Injected] protected RandomGenerator _random;

    /// <summary>Stones that came to the board too late to climb in this move.</summary>
    protected HashSet<GameStone>? _ignore;

    protected bool _userMarch, _flyUpdated, _motionUpdated;

    /// <summary>The cells of all open ways, each with the start or the end that it belongs to.</summary>
    public virtual Dictionary<GameCell, GameCell> cells { get; } = [];

    [AfterInjection]
    public virtual void initialise()
    {
        _ed.addEventListener(GameEvent.CLIMB_MOVE_COMLETE, climbMoveComleteHandler);
        _ed.addEventListener(GameEvent.UPDATE_MOVES_COUNT, userMarchHandler);
        _ed.addEventListener(GameEvent.SWIPE_EXPLODE, userMarchHandler, priority: int.MaxValue);
        _ed.addEventListener(GameEvent.BOSS_AI_MOVE, userMarchHandler);
    }

    /// <summary>Looks for the ways on the board.</summary>
    public virtual void setupSource()
    {
        cells.Clear();
        foreach (var cell in _field.selectCells(StoneSelector.CLIMB_CELLS, SelectType.ALL_FIELD))
        {
            cells[cell] = cell;
            foreach (var place in cell.getClimb()!.area)
                if (_field.getCell(place.x, place.y) is { } beside) cells[beside] = cell;
        }
        canExecute = cells.Count > 0 || _field.selectStones(StoneSelector.CLIMB_STONE, SelectType.ALL_FIELD).Count > 0;
    }

    /// <summary>Opens a way that had been used up.</summary>
    public virtual void activateCell(GameCell cell)
    {
        cell.getClimb()!.active = true;
        setupSource();
        if (getSpawnList() is not { Count: > 0 } stones) return;

        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_STONES, stones));
        _ed.dispatchEvent(new GameEvent(GameEvent.PLAY_ONCE_ANIMATION, stones));
    }

    // The end of a move

    /// <summary>The player or an opponent has moved.</summary>
    public virtual void userMarchHandler(Event @event) => _userMarch = true;

    /// <summary>What a chest has just dropped doesn't climb in this move.</summary>
    public virtual void update(List<Explosion> explosions)
    {
        var dropped = explosions.SelectMany(static explosion => explosion.explosions).Select(static child => child.spawnStone);
        _ignore = [.. dropped.OfType<GameStone>()];
        canExecute |= _ignore.Any(static stone => stone.effect == StoneEffect.CLIMB);
    }

    public override bool permitExecute(int levelState) =>
        base.permitExecute(levelState) && levelState != GameField.LEVEL_STATUS_FIRST_DROP;

    public override void reset()
    {
        base.reset();
        _motionUpdated = _flyUpdated = _userMarch = false;
        _ignore = null;
    }

    /// <summary>First stones leave, then the others climb, then new ones learn it: one after the other.</summary>
    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        if (_userMarch)
        {
            var stones = _field.selectStones(new CLIMB_STONE_MOVABLE(_ignore), SelectType.ACTIVE_FIELD);
            if (getFlyStones(stones) is { } leaving) return new(CycleEndMechanicResult.EXPLOSION, leaving);
            if (getMotionStones(stones) is { Count: > 0 } climbed) return new(CycleEndMechanicResult.CLIMB_MOVE, climbed);
            if (getSpawnList() is { Count: > 0 } learnt) return new(CycleEndMechanicResult.CLIMB_SPAWN, learnt);
        }
        markExecuted();
        return null;
    }

    public virtual void climbMoveComleteHandler(Event @event) => _ed.dispatchEvent(new Event(Exploder.STONES_EXPLODED));

    // Leaving

    /// <summary>Sends off the stones at an end. They don't count for the goals: they are the player's loss.</summary>
    public virtual List<Combination>? getFlyStones(List<GameStone> stones)
    {
        if (_flyUpdated) return null;

        _flyUpdated = true;
        var leaving = stones.FindAll(stone => isOnEnd(cellOf(stone)));
        if (leaving.Count == 0) return null;

        foreach (var stone in leaving)
        {
            stone.updateStoneEffect(StoneEffect.NONE);
            stone.silentExplode = true;
            useUp(cellOf(stone));
            stone.penalti = Math.Min(_counter.movesLeft, _level.climbPenalty);
            _counter.decrementCounterValue(LevelCounter.HAS_MOVES, stone.penalti);
        }
        var place = new GameStone(StoneType.RANDOM, leaving[0].posX, leaving[0].posY) { duplicate = true };
        return [new Combination(place, null, leaving, null, ExplosionEffect.CLIMB_FLY)];
    }

    static bool isOnEnd(GameCell cell) => cell.getClimb() is { active: true, type: ClimbData.TYPE_END };

    /// <summary>Of an end that is marked, the first stone takes the mark, and nothing more starts below it.</summary>
    void useUp(GameCell cell)
    {
        var end = cell.getClimb()!;
        if (!end.visible || end.hide) return;

        desproySpawns(cell);
        end.hide = end.showExplosion = true;
    }

    /// <summary>Closes the starts below an end, down to the edge of the board.</summary>
    public virtual void desproySpawns(GameCell end)
    {
        var down = end.fallDirection;
        for (var cell = next(end, down); cell != null; cell = next(cell, down))
        {
            if (cells.GetValueOrDefault(cell)?.getClimb() is not { active: true, type: ClimbData.TYPE_START } start) continue;

            start.active = false;
            cells.Remove(cell);
        }

        GameCell? next(GameCell from, Direction direction) =>
            _field.getCellNear(from.posX, from.posY, direction, SelectType.ALL_FIELD);
    }

    // Climbing

    /// <summary>Lets stones change places with those above them.</summary>
    /// <param name="stones">Is empty afterwards.</param>
    public virtual List<GameStone>? getMotionStones(List<GameStone> stones)
    {
        if (_motionUpdated) return null;

        List<GameStone> climbed = [];
        for (var i = 0; stones.Count > 0;)
        {
            if (i >= stones.Count) i = 0;
            var stone = stones[i];
            var above = getRoadCell(cellOf(stone), 0);
            if (above != null && availableMove(above))
            {
                climb(stone, above.getStone()!);
                climbed.Add(stone);
            }
            else if (above != null && ++stone.motionPause < TRIES)
            {
                i++;
                continue;
            }
            if (above != null) stone.motionPause = 0;
            stones.RemoveAt(i);
        }
        _motionUpdated = true;
        return climbed;
    }

    void climb(GameStone stone, GameStone other)
    {
        var left = cellOf(stone);
        _field.swap(stone, other);
        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_STONES, new List<GameStone> { stone, other }));
        stone.motionSwaps = [new MotionSwaps(null, left, 0, 0)];
    }

    /// <summary>Where a stone would climb to from a cell: over chests, and over holes if the level lets it.</summary>
    public virtual GameCell? getRoadCell(GameCell cell, int iteration)
    {
        if (iteration > MAX_ITERATION)
        {
            Cc.error(FormattableString.Invariant($"Climb x={cell.posX}, y={cell.posY} cant move Check gravity in edior"));
            return null;
        }
        var up = Direction.invert(cell.fallDirection)!;
        if (_field.getCellNear(cell.posX, cell.posY, up, SelectType.ACTIVE_FIELD) is not { } above) return null;
        if (above.isNull) return _level.climbNeighbourOnly ? null : getRoadCell(above, iteration + 1);
        return above.getStone()?.stoneType == StoneType.CHEST ? getRoadCell(above, iteration + 1) : above;
    }

    /// <summary>Climbing stones don't push each other, and don't climb into the portals of others.</summary>
    public virtual bool availableMove(GameCell cell) =>
        _field.checkStoneInActiveField(cell.posX, cell.posY, SelectType.ACTIVE_FIELD)
        && cell.getStone() is { } stone && stone.effect != StoneEffect.CLIMB
        && (stone.isMovable() || stone is { stoneType: var kind, underMotion: false } && kind == StoneType.EMPTY);

    // Learning

    /// <summary>Turns stones at the starts into climbing ones, as the level's rules want them.</summary>
    public virtual List<GameStone> getSpawnList()
    {
        List<GameStone> learnt = [];
        foreach (var cell in getSpawnCells())
        {
            if (_generator.getClimb(cell.posX, cell.posY) == null) continue;

            var stone = cell.getStone()!;
            _stoneCounter.decreaseStoneCounter(stone);
            _generator.increaseAvailableCounters(stone);
            stone.updateStoneEffect(StoneEffect.CLIMB);
            _stoneCounter.increaseStoneCounter(stone);
            _generator.decreaseAvailableCounters(stone);
            learnt.Add(stone);
        }
        // Only now, so that several may come at once.
        foreach (var stone in learnt) _generator.climbUpdatePeriodCounter(stone.posX, stone.posY);
        return learnt;
    }

    /// <summary>One cell of each open start, those with a bonus last.</summary>
    public virtual List<GameCell> getSpawnCells()
    {
        List<GameCell> chosen = [];
        foreach (var start in _field.selectCells(StoneSelector.CLIMB_SPAWN_CELLS, SelectType.ACTIVE_FIELD))
        {
            List<GameCell> plain = [], bonuses = [];
            pushCell(start, plain, bonuses);
            foreach (var place in start.getClimb()!.area) pushCell(_field.getCell(place.x, place.y), plain, bonuses);
            var candidates = plain.Count > 0 ? plain : bonuses;
            if (candidates.Count > 0) chosen.Add(candidates[_random.nextInt(candidates.Count)]);
        }
        if (chosen.Count == 0) return chosen;

        ArrayUtils.sortArray(chosen, new RandomSorter(_random));
        ArrayUtils.sortArray(chosen, BONUSES_LAST);
        return chosen;
    }

    static void pushCell(GameCell? cell, List<GameCell> plain, List<GameCell> bonuses)
    {
        if (cell?.getStone() is not { } stone || !checkSpawnCell(stone)) return;

        if (stone.effect == StoneEffect.NONE) plain.Add(cell);
        else if (StoneEffect.isRegularBonus(stone.effect)) bonuses.Add(cell);
    }

    static bool checkSpawnCell(GameStone stone) => stone.isMovable() && !stone.mark && stone.stoneType.regular;

    GameCell cellOf(GameStone stone) => _field.getCell(stone.posX, stone.posY)!;
}
