/*
 * Builds names for quest reports without sending them.
 */
using pellatrove.misc;

namespace com.morvane.pellatrove.analytics;

/// <summary>Names what happens in quests.</summary>
public static class CategoryQuest
{
    public const string COMPLETE = "Quest:Complete";
    public const string PROGRESS = "Quest:Progress";

    /// <summary>
    /// Task 7 gives Quest:Progress:7, so each task has its own event.
    /// </summary>
    public static string progress(int taskId) => $"{PROGRESS}:{TextForm.of(taskId)}";
}
