namespace pellatrove.dataSourcesObjs;

/// <summary>The listed stones of one cell, in the order in which they come.</summary>
public record DropStonesDataSource(int posX, int posY)
{
    public List<DropStoneItem> list = [];
}
