using System.Collections.Generic;

namespace pellatrove.dataSourcesObjs;

/// <summary>The listed stones of one cell, in the order in which they come.</summary>
public class DropStonesDataSource(int posX, int posY)
{
    public int posX = posX;
    public int posY = posY;
    public List<DropStoneItem> list = [];
}
