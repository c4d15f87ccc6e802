using pellatrove.game;

namespace pellatrove.misc.sort;

/// <summary>Combinations by the bonus that they would create, the strongest first, then by size, the largest first.</summary>
public class CombinationBonusesSort : Sorter<Combination>
{
    protected override int compare(Combination a, Combination b)
    {
        var byBonus = a.effectTemp!.combinationPriority.CompareTo(b.effectTemp!.combinationPriority);
        return byBonus != 0 ? byBonus : b.stones.Count.CompareTo(a.stones.Count);
    }
}
