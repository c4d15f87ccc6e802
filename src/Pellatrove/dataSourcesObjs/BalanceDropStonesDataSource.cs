namespace pellatrove.dataSourcesObjs;

/// <summary>The cells that bring listed stones first.</summary>
public class BalanceDropStonesDataSource
{
    public List<DropStonesDataSource> children = [];
}
