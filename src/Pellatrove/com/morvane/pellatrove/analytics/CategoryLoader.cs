/*
 * Holds the names for reports about loading levels, assets and dialogs, and sends nothing itself.
 */
namespace com.morvane.pellatrove.analytics;

/// <summary>Names reports about loading.</summary>
public static class CategoryLoader
{
    public const string START_LOAD_LEVEL = "Loader:Level:Start";
    public const string COMPLETE_LOAD_LEVEL = "Loader:Level:Complete";
    public const string START_RENDER_ASSETS = "Loader:RenderAssets:Start";
    public const string ERROR_RENDER_ASSETS = "Loader:RenderAssets:Error";
    public const string COMPLETE_RENDER_ASSETS = "Loader:RenderAssets:Complete";

    /// <summary>
    /// The dialog name becomes the middle part: Shop gives Loader:Shop:Loader here and
    /// Loader:Shop:Window from laderWindow.
    /// </summary>
    public static string laderLoader(string dialogName) => $"Loader:{dialogName}:Loader";
    public static string laderWindow(string dialogName) => $"Loader:{dialogName}:Window";
}
