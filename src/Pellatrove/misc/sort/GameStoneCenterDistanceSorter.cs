using pellatrove.game;
using vantex.geom;

namespace pellatrove.misc.sort;

/// <summary>Stones from near to far, seen from a point of the board.</summary>
public class GameStoneCenterDistanceSorter(Point center) : Sorter<GameStone>
{
    readonly Point _place = new(0, 0);

    protected override int compare(GameStone a, GameStone b) => distance(a).CompareTo(distance(b));

    float distance(GameStone stone) => Point.distance(center, _place.setTo(stone.posX, stone.posY));
}
