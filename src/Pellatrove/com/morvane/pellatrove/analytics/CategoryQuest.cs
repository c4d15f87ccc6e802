namespace com.morvane.pellatrove.analytics;

/// <summary>Names what happens in quests.</summary>
[NotBuiltYet]
public static class CategoryQuest
{
    public static string progress(int taskId) => $"Quest:Progress:{taskId}";
}
