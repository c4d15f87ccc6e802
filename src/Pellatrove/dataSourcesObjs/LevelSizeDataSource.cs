namespace pellatrove.dataSourcesObjs;

/// <summary>The size of a board and of the window of it that is in play at once, in cells.</summary>
public class LevelSizeDataSource(int width, int height, int activeWidth, int activeHeight)
{
    public int width = width;
    public int height = height;
    public int activeWidth = activeWidth;
    public int activeHeight = activeHeight;
}
