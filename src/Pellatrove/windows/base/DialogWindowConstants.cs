namespace pellatrove.windows.@base;

/// <summary>Names the two layers in which dialogs lie.</summary>
public static class DialogWindowConstants
{
    public const string CONTAINER_DEFAULT = "default";

    /// <summary>Also above the view that covers the loading of a screen.</summary>
    public const string CONTAINER_TOP = "top";
}
