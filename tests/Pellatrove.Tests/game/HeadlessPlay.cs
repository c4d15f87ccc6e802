using pellatrove.game.directionRules;
using pellatrove.game.pathFinders;
using pellatrove.game.selector;
using pellatrove.graphics;

namespace pellatrove.game;

/// <summary>Plays on the board of a level without views or delays: what one of them would show, happens at once.</summary>
public class HeadlessPlay
{
    readonly GameField _field;
    readonly LevelCounter _counter;
    readonly StoneCounter _stoneCounter;
    readonly CombinationFinder _finder;
    readonly Exploder _exploder;
    readonly AbstractStonePathfinder _gravity;

    readonly List<GameStone> _movable = [];

    public HeadlessPlay(TestLevel level)
    {
        _field = level.field;
        _counter = level.get<LevelCounter>();
        _stoneCounter = level.get<StoneCounter>();
        _finder = level.get<CombinationFinder>();
        _exploder = level.get<Exploder>();
        _gravity = level.get<AbstractStonePathfinder>();
        _gravity.addEventListener(GameEvent.PATH_FOUND, found => land((List<GameStone>)((GameEvent)found).data!));
        level.get<BonusCollector>().enabled = true;
    }

    /// <summary>The moves that would make something explode.</summary>
    public List<Combination> moves() => _field.findPossibleCombination(RULE_EQUAL_TYPE.instance);

    /// <summary>Moves a stone as the player would, and plays on until the board rests. False when nothing came of it.</summary>
    public bool move(GameStone stone, Direction direction)
    {
        if (swap(stone, direction) is not { Count: > 0 } combinations) return false;

        _field.startMove();
        _counter.addCounterValue(LevelCounter.MOVE_COUNT, 1);
        _counter.setCounterValue(LevelCounter.MOVES_MADE, _counter.getValue(LevelCounter.MOVE_COUNT));
        explode(combinations);
        fall();
        settle();
        _field.endMove();
        return true;
    }

    /// <summary>Explodes whatever matches or is due, until the board rests.</summary>
    public void settle()
    {
        while (next() is { Count: > 0 } combinations)
        {
            explode(combinations);
            fall();
        }
    }

    /// <summary>What explodes next by itself.</summary>
    public List<Combination> next() => matches() is { Count: > 0 } found ? found : _field.explodeDelayed();

    public List<Combination> matches()
    {
        _movable.Clear();
        _field.selectStones(StoneSelector.MOVABLE, SelectType.ACTIVE_FIELD, null, _movable);
        return _field.findCombinations(_movable, findSuper: false);
    }

    public void explode(List<Combination> combinations)
    {
        _exploder.explodeCombinations(combinations);
        _exploder.stonesExploded();
    }

    public void fall() => _gravity.findStonesPaths();

    void land(List<GameStone> moved)
    {
        _stoneCounter.update();
        if (_field.needCreateUnique(falling: true)) _field.updateFallenStonesToUnique();
        foreach (var stone in moved) stone.movePath.Clear();
    }

    // The player's swap

    List<Combination>? swap(GameStone stone, Direction direction)
    {
        var partner = _field.getStoneNear(stone.posX, stone.posY, direction, SelectType.ACTIVE_FIELD);
        var isRolling = stone.stoneType == StoneType.ICE_CREAM;
        if (isRolling && partner?.isIndestructible() != false)
            partner = _finder.getIceCreamMergeStoneByDirection(stone, direction);
        if (partner == null) return null;

        if (isRolling && partner.allowedMove && (partner.duplicate || !partner.isMovable())) return roll(stone, partner);
        return partner.isMovable() ? exchange(stone, partner) : null;
    }

    List<Combination> exchange(GameStone stone, GameStone partner)
    {
        _field.swap(stone, partner);
        var combinations = _field.findCombinations([stone, partner]);
        var isRoll = merge(combinations, stone, partner)
            && !(partner.effect == StoneEffect.ICE_CREAM && partner.getBlockersLevel() == 0);
        if (isRoll || combinations.Count == 0) _field.swap(stone, partner);
        return combinations;
    }

    /// <summary>An ice cream rolls from its place over a stone that can't be moved.</summary>
    List<Combination> roll(GameStone stone, GameStone partner)
    {
        _field.swapPositions(stone, partner);
        var combinations = _field.findCombinations([stone, partner]);
        if (merge(combinations, stone, partner)) _field.swapPositions(stone, partner);
        return combinations;
    }

    /// <summary>Tells a combination of two bonus stones which one it takes up. True when an ice cream rolls.</summary>
    static bool merge(List<Combination> combinations, GameStone stone, GameStone partner)
    {
        var centered = combinations.Find(found => ExplosionEffect.CENTERED.Contains(found.effect));
        var rolled = centered == null ? combinations.Find(found => ExplosionEffect.ROLLED.Contains(found.effect)) : null;
        if ((centered ?? rolled) is { } merged) merged.mergeStone = merged.stone == stone ? partner : stone;
        return rolled != null;
    }
}
