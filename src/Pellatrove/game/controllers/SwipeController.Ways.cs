using pellatrove.game.selector;

namespace pellatrove.game.controllers;

/// <summary>The stones that a chain may take next, and those that it could reach from there.</summary>
public partial class SwipeController
{
    /// <summary>Bounds the search on boards of few colours.</summary>
    public const int MAX_ITERATIONS = 2500;

    /// <summary>The chain, the swipe stone, and all that the chain could still take.</summary>
    protected readonly HashSet<GameStone> _cacheNeighbour = [];
    protected readonly HashSet<GameStone> _selected = [];
    protected int _pathCount;

    public virtual bool isNeighbourAvailableStone(GameStone stone) => _cacheNeighbour.Contains(stone);

    /// <summary>Finds what a chain that ends at a stone may go on with.</summary>
    public virtual void neighbourAvailableStones(GameStone start)
    {
        _cacheNeighbour.Clear();
        _selected.Clear();
        _cacheNeighbour.UnionWith(_list);
        _selected.UnionWith(_list);
        _pathCount = 0;
        findPath(start, new Path(start, null), chainType(), _list.Count);
        _cacheNeighbour.Add(_swipeStone!);
    }

    /// <summary>Follows all ways from a stone. A first stone counts only if a second one can follow it.</summary>
    public virtual void findPath(GameStone prevStone, Path path, StoneType? currentType, int depth)
    {
        if (++_pathCount >= MAX_ITERATIONS) return;
        foreach (var direction in Direction.DIRECTIONS)
        {
            var stone = _field.getStoneNear(prevStone.posX, prevStone.posY, direction, SelectType.ACTIVE_FIELD);
            if (stone == null || !canFollow(stone, path, currentType)) continue;

            var next = new Path(stone, path);
            if (depth > 0) addStones(next);
            findPath(stone, next, getCurrentType(currentType, stone.stoneType), depth + 1);
        }
    }

    bool canFollow(GameStone stone, Path path, StoneType? currentType) =>
        (freeType(stone) || !_cacheNeighbour.Contains(stone)) && !_selected.Contains(stone)
        && noInParent(path, stone) && availableStone(stone) && availableType(currentType, stone);

    public virtual void addStones(Path path)
    {
        for (var step = path; step != null; step = step.parent) _cacheNeighbour.Add(step.stone);
    }

    /// <summary>The stones to show bright: all, unless a chain is drawn.</summary>
    public virtual List<GameStone> viewVisibleStones()
    {
        if (!swipeStarted()) return _field.selectStones(StoneSelector.ALL, SelectType.ACTIVE_FIELD);
        var stones = _field.selectStones(StoneSelector.BARRIERS, SelectType.ACTIVE_FIELD);
        stones.AddRange(_cacheNeighbour);
        return stones;
    }

    /// <summary>Whether a stone is of the chain's colour and not part of it yet.</summary>
    public virtual bool availableNext(GameStone stone) => !_list.Contains(stone) && availableType(chainType(), stone);

    /// <summary>The colour of the chain: that of its first coloured stone.</summary>
    StoneType? chainType()
    {
        StoneType? type = null;
        foreach (var stone in _list) type = getCurrentType(type, stone.stoneType);
        return type;
    }

    // Rules that need no chain

    /// <summary>Whether a stone is none of those on the way to the last one.</summary>
    public static bool noInParent(Path path, GameStone find)
    {
        for (var step = path.parent; step != null; step = step.parent)
            if (step.stone == find) return false;
        return true;
    }

    /// <summary>Stones that go with every colour.</summary>
    public static bool freeType(GameStone stone) => stone.stoneType.isSuperStone;

    public static StoneType? getCurrentType(StoneType? currentType, StoneType stoneType) =>
        currentType ?? (stoneType.regular ? stoneType : null);

    public static bool availableType(StoneType? currentType, GameStone stone) =>
        currentType == null || freeType(stone) || stone.stoneType == currentType;

    /// <summary>Whether a chain may go through a stone at all.</summary>
    public static bool availableStone(GameStone stone) =>
        (stone.stoneType.regular || freeType(stone)) && stone.getBlockersLevel() == 0 && stone.allowedMove;

    public static bool checkDistance(GameStone stone1, GameStone stone2) =>
        Math.Abs(stone1.posX - stone2.posX) <= 1 && Math.Abs(stone1.posY - stone2.posY) <= 1;
}
