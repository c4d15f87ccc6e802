/*
 * Compares stones by level alone, so two of the same level give 0.
 */
using pellatrove.game;

namespace pellatrove.misc.sort;

/// <summary>Stones by ascending level.</summary>
public class GameStoneByLevelSorter : Sorter<GameStone>
{
    protected override int compare(GameStone a, GameStone b) => a.level.CompareTo(b.level);
}
