namespace pellatrove.dataSourcesObjs;

/// <summary>Every how many moves inkwells spill, and how many cells at once.</summary>
public class InkWellDataSource(int move, int count)
{
    public int move = move;
    public int count = count;
}
