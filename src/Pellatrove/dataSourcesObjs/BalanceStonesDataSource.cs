namespace pellatrove.dataSourcesObjs;

/// <summary>The stone rules of a level, an arrow or a camera.</summary>
public class BalanceStonesDataSource
{
    /// <summary>The seed of the stones, 0 for the level's own.</summary>
    public int random;

    /// <summary>Rules are drawn by their weight.</summary>
    public bool weighted;

    public bool fallingUniqueStones;

    /// <summary>The level opens with a fall of stones.</summary>
    public bool fallingStart;

    public double uniqueStonePercent;
    public List<ParsedStoneDataSource> children = [];
}
