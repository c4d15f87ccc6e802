using vantex.geom;

namespace pellatrove.misc.sort;

/// <summary>Stones from near to far, seen from a cell.</summary>
public class GameStoneDistanceSorter(int posX, int posY) : GameStoneCenterDistanceSorter(new Point(posX, posY));
