using pellatrove.misc;

namespace pellatrove.dataSourcesObjs;

/// <summary>A cell of a level file: its place and its attributes in the order of the file.</summary>
public record FieldCellDataSource(int posX, int posY, ValueMap cfg);
