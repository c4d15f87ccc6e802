namespace com.morvane.pellatrove.analytics;

/// <summary>Reports which buttons players press.</summary>
[NotBuiltYet]
public static class CategoryInterface
{
    /// <summary>A button of the open dialog.</summary>
    public static void buttonClickDialog(string btnName, string? area = null) { }

    /// <summary>An offer that the open dialog has put together.</summary>
    public static void buttonGenerateDialog(string btnName, string? area = null, int value = 1) { }

    /// <summary>The player wants help.</summary>
    public static void helpButtonPressed() { }

    /// <summary>A button of the screen.</summary>
    public static void buttonClickState(string btnName, string? area = null, int? value = null) { }

    /// <summary>A cat on the tree.</summary>
    public static void treeCatClick(bool opened, bool exist, int catId) { }

    /// <summary>A place on the tree whose cat isn't there yet.</summary>
    public static void treeLockCatClick(int catId) { }
}
