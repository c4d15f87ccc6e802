using System.Collections.Generic;
using pellatrove.dataSourcesObjs;

namespace pellatrove;

/// <summary>The description of a level, as its file gives it.</summary>
[NotBuiltYet]
public class DataSources
{
    public virtual List<FieldCellDataSource>? levelData { get; set; } = [];
    public virtual LevelSizeDataSource levelSize { get; set; } = new(9, 9, 9, 9);
    public virtual bool saveColor { get; set; }
}
