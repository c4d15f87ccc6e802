using System.Collections.Generic;
using pellatrove.game;

namespace pellatrove.misc.sort;

/// <summary>Stones by what a horn would waste on them: plain ones first, the strongest bonus last.</summary>
public class GameStoneHornEffectSorter : Sorter<GameStone>
{
    protected static readonly Dictionary<StoneEffect, int> _effectSortCosts = new()
    {
        [StoneEffect.ICE_CREAM] = 0,
        [StoneEffect.SUPER] = 1,
        [StoneEffect.BOMB] = 2,
        [StoneEffect.DIAGONAL] = 3,
        [StoneEffect.SWIPE] = 4,
        [StoneEffect.HORIZONTAL] = 5,
        [StoneEffect.VERTICAL] = 5,
        [StoneEffect.SQUARE] = 6,
    };

    protected override int compare(GameStone a, GameStone b) => cost(b).CompareTo(cost(a));

    static int cost(GameStone stone) => _effectSortCosts.GetValueOrDefault(stone.info.getEffect(), int.MaxValue);
}
