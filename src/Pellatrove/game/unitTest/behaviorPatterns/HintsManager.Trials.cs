using pellatrove.game.commands;

namespace pellatrove.game.unitTest.behaviorPatterns;

/// <summary>Trying moves on the board, and taking them back.</summary>
public partial class HintsManager
{
    readonly BoardSnapshot _board = new();

    /// <summary>Plays one move as it would be played, files it with the checker that knows its kind, and takes it back.</summary>
    public void getCombinationData(Combination combination)
    {
        var stone = combination.stone;
        if (stone.stoneType == StoneType.SWIPE) getSwipeCombinationData(combination);
        else if (stone.stoneType == StoneType.ICE_CREAM) getIceCreamCombinationData(stone, combination);
        else getDefaultCombinationData(stone, combination);
        _field.getCounter().applyCopy(_counterCopy, fastCopy: false);
    }

    /// <summary>Two stones change places.</summary>
    public virtual void getDefaultCombinationData(GameStone stone, Combination combination)
    {
        var partner = _field.getStoneNear(stone.posX, stone.posY, combination.direction!, SelectType.ACTIVE_FIELD);
        if (partner == null || !stone.isMovable() || !partner.isMovable()) return;

        _field.swap(stone, partner);
        var found = explode(_field.findCombinations([stone, partner]));
        if (found == null) return;

        // Judged are the stones as they were, but in their new places.
        _field.swap(stone, partner);
        updateCheckers(new CombinationData(combination, found));
        _board.restore();
    }

    /// <summary>The player draws a chain of stones.</summary>
    public virtual void getSwipeCombinationData(Combination combination)
    {
        if (explode([combination.copy()]) is { } found) updateCheckers(new CombinationData(combination, found));
    }

    /// <summary>An ice cream rolls; where it can also change places, the better of both counts.</summary>
    public virtual void getIceCreamCombinationData(GameStone stone, Combination combination)
    {
        var partner = _combinationFinder.getIceCreamMergeStoneByDirection(stone, combination.direction!);
        if (partner == null) return;
        if (!SwapCommand.iceCreamNoSwap(stone, partner)) getDefaultCombinationData(stone, combination);

        var (from, to) = ((stone.posX, stone.posY), (partner.posX, partner.posY));
        move();
        var found = explode(_field.findCombinations([stone, partner]));
        if (found == null) return;

        move();
        updateCheckers(new CombinationData(combination, found));
        _board.restore();

        // Only the places that the stones know change, and the partner need not be one of the board.
        void move()
        {
            _field.stoneSetPosition(stone, to.posX, to.posY);
            _field.stoneSetPosition(partner, from.posX, from.posY);
        }
    }

    /// <summary>Explodes the combinations, puts the board back, and answers the main one with all stones that exploded.</summary>
    Combination? explode(List<Combination> combinations)
    {
        var exploded = new List<GameStone>();
        getExplosionStones(_exploder.doExplodeCombinations(combinations), exploded);
        _board.restore();
        _field.removed.Clear();
        foreach (var stone in exploded)
            if (stone.duplicate) BoardSnapshot.updateStone(stone, stone);

        var found = selectCombination(combinations);
        found?.stones = exploded;
        return found;
    }

    /// <summary>The last one of two bonus stones, or else the first.</summary>
    public static Combination? selectCombination(List<Combination> combinations) =>
        combinations.FindLast(static found => found.subType != null) ?? (combinations.Count > 0 ? combinations[0] : null);

    /// <summary>Appends the stones of whole trees.</summary>
    public static void getExplosionStones(List<Explosion> explosions, List<GameStone> stones)
    {
        foreach (var explosion in explosions)
        {
            stones.Add(explosion.stone);
            getExplosionStones(explosion.explosions, stones);
        }
    }

    /// <summary>Rates a move by what came of it, and files it.</summary>
    public void updateCheckers(CombinationData data)
    {
        var (move, found) = (data.combination, data.find);
        var checker = _checkers[getBehaviorIndex(found)];
        var priority = found.priority + _goalUtils.getPriority(found) + GoalPriorityUtils.bonusPriority(move);
        if (priority > move.priority) move.priority = priority;
        checker.addCombination(move);
    }
}
