using pellatrove.game;

namespace pellatrove.misc.sort;

/// <summary>Cells whose stone carries a bonus after all others.</summary>
public class BonusAtTheEndSorter : Sorter<GameCell>
{
    protected override int compare(GameCell a, GameCell b) => hasBonus(a).CompareTo(hasBonus(b));

    static bool hasBonus(GameCell cell) => cell.stone is { } stone && StoneEffect.isBonus(stone.info.getEffect());
}
