namespace pellatrove.dataSourcesObjs;

/// <summary>The size of a board and of the window of it that is in play at once, in cells.</summary>
public record LevelSizeDataSource(int width, int height, int activeWidth, int activeHeight);
