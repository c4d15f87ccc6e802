namespace pellatrove.game.data;

/// <summary>The place of a stone among those that a chest throws together.</summary>
public class ChestExplostionData(int index, int total)
{
    public int index = index;
    public int total = total;
}
