namespace com.morvane.pellatrove.analytics;

/// <summary>What happened in a level, for its report.</summary>
[NotBuiltYet]
public static class CategoryLevels
{
    public static int createdSwipesCount;
}
