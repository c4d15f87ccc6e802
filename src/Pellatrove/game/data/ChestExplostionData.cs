using pellatrove.graphics;

namespace pellatrove.game.data;

/// <summary>The place of a stone among those that a chest drops together.</summary>
public class ChestExplostionData(int index, int total)
{
    public int index = index;
    public int total = total;

    /// <summary>The stone's picture, once its view has made it.</summary>
    public StoneWrapper? wrapper;
}
