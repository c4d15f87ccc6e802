namespace pellatrove.dataSourcesObjs;

/// <summary>Every how many moves horns sound, and how many at once.</summary>
public class HornDataSource(int move, int count)
{
    public int move = move;
    public int count = count;
}
