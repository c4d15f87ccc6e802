using pellatrove.game;

namespace pellatrove.misc.sort;

/// <summary>Orders matches by the bonus they would create, the strongest first, then by their size.</summary>
public class CombinationBonusesSort : ISorter
{
    public int compare(object a, object b)
    {
        var (one, two) = ((Combination)a, (Combination)b);
        var byBonus = one.effectTemp!.combinationPriority.CompareTo(two.effectTemp!.combinationPriority);
        return byBonus != 0 ? byBonus : two.stones.Count.CompareTo(one.stones.Count);
    }
}
