using pellatrove.game;

namespace pellatrove.misc.sort;

/// <summary>Stones from the bottom right to the top left, row by row.</summary>
public class GameStoneZSorter : Sorter<GameStone>
{
    protected override int compare(GameStone a, GameStone b) =>
        a.posY != b.posY ? b.posY.CompareTo(a.posY) : b.posX.CompareTo(a.posX);
}
