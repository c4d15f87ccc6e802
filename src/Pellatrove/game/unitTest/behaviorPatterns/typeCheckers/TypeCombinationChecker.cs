using injection;
using pellatrove.game.generators;

namespace pellatrove.game.unitTest.behaviorPatterns.typeCheckers;

/// <summary>
/// Recognises one kind of move, and keeps the moves of that kind until they are handed out. It judges by what a move has
/// done when it was tried: the stones of the combination are all that exploded.
/// </summary>
public class TypeCombinationChecker
{
    [Injected] protected GameField field;
    [Injected] protected RandomGenerator _random;

    protected List<Combination> _combinations = [];
    protected GoalPriorityUtils _goalUtils;
    protected bool _prioritySelect;

    /// <summary>The place in the order in which the kinds are asked for a move.</summary>
    public int queueSelect { get; set; }

    /// <summary>The kind, a type of <see cref="domain.BehaviorData"/>.</summary>
    public virtual int type => 0;

    public virtual List<Combination> combinations => _combinations;

    /// <summary>The chance of the kind when kinds are drawn.</summary>
    public virtual int weight { get; set; }

    /// <summary>Hands out the best move; otherwise moves are drawn, better ones more often.</summary>
    public virtual bool prioritySelect { set => _prioritySelect = value; }

    public virtual GoalPriorityUtils goalUtils { set => _goalUtils = value; }

    /// <summary>Whether the move is of this kind. May also change its priority.</summary>
    public virtual bool check(Combination combination) => false;

    public void addCombination(Combination combination) => _combinations.Add(combination);

    public virtual void reset() => _combinations = [];

    /// <summary>Takes a move out of the list, if there is one.</summary>
    public virtual Combination? getCombination()
    {
        if (_combinations.Count == 0) return null;
        var index = _prioritySelect ? getIndexMaxPriority() : getIndexRandom();
        var move = _combinations[index];
        _combinations.RemoveAt(index);
        return move;
    }

    /// <summary>The last of the best moves; the first move when all are worth less than nothing.</summary>
    public int getIndexMaxPriority()
    {
        var (best, index) = (0, 0);
        for (var i = 0; i < _combinations.Count; i++)
        {
            var move = _combinations[i];
            if (move.priority < best) continue;
            if (move.priority > best) (best, index) = (move.priority, 0);
            if (move.stones.Count > 0) index = i;
        }
        return index;
    }

    public virtual int getIndexRandom()
    {
        var draw = _random.nextInt(getSumPriority());
        var sum = 0;
        for (var i = 0; i < _combinations.Count; i++)
        {
            sum += _combinations[i].priority;
            if (sum >= draw) return i;
        }
        return _random.nextInt(_combinations.Count);
    }

    /// <summary>Raises all priorities by 1, so that moves without any have a chance, too, and answers their sum.</summary>
    public virtual int getSumPriority()
    {
        var sum = 0;
        foreach (var move in _combinations) sum += ++move.priority;
        return sum;
    }

    public virtual int combinationSort(Combination a, Combination b) => a.priority.CompareTo(b.priority);

    /// <summary>The distance of a stone from the middle of a move, in whole cells.</summary>
    public static int getDistance(GameStone stone, Combination combination) =>
        (int)double.Hypot(stone.posX - combination.stone.posX, stone.posY - combination.stone.posY);
}
