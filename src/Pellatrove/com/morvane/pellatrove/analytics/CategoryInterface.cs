namespace com.morvane.pellatrove.analytics;

/// <summary>Reports which buttons players press.</summary>
[NotBuiltYet]
public static class CategoryInterface
{
    /// <summary>A button of the open dialog.</summary>
    public static void buttonClickDialog(string btnName, string? area = null) { }
}
