/*
 * Compares priority alone; equal stones give 0, without the coin flip of MotionStoneSorter.
 */
using pellatrove.game;

namespace pellatrove.misc.sort;

/// <summary>Stones by ascending priority.</summary>
public class GameStoneByPrioritySorter : Sorter<GameStone>
{
    protected override int compare(GameStone a, GameStone b) => a.priority.CompareTo(b.priority);
}
