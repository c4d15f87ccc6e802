/*
 * Turns button presses and offers into design events whose names begin with the place they
 * happened in. Dialog events take that place from Analytics.currentDialog and fall back to the
 * current state, so a name depends on what is open at the moment of the call. Tree clicks are
 * design events too, while the fortune methods only return a name and the help report goes to
 * Amplitude.
 */
using pellatrove.domain;
using pellatrove.misc;
using pellatrove.state;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports which buttons players press.</summary>
public static class CategoryInterface
{
    public const string PROGRESS_MAP_LOCKED = "Interface:MapIcons:LevelLocked";
    public const string MAP_ICONS_LEVEL_OPEN = "Interface:MapIcons:LevelOpen:";
    public const string PAUSE_APPEARED = "Interface:Pause:PauseAppeared";
    public const string FOCUS_APPEARED = "Interface:Pause:FocusAppeared";
    public const string LEVEL_COMIX_SHOWED = "Interface:LevelComix:ComixShowed";
    public const string LEVEL_COMIX_SKIPPED = "Interface:LevelComix:ComixSkipped";
    public const string LEVEL_COMIX_ERROR = "Interface:LevelComix:ComixError";

    /// <param name="prefix">Where the button is.</param>
    public static void clickButton(string prefix, string? btnName, string? area, int? value = null) =>
        Analytics.trackDesign(prefix + TextForm.of(btnName), value ?? 1, area);

    /// <summary>A button of the open dialog.</summary>
    public static void buttonClickDialog(string? btnName, string? area = null) => clickButton(getDialogPrefix(), btnName, area);

    /// <summary>An offer that the open dialog has put together.</summary>
    public static void buttonGenerateDialog(string? btnName, string? area = null, int? value = null) =>
        clickButton(getDialogPrefix(), btnName, area, value);

    /// <summary>A button of the screen.</summary>
    public static void buttonClickState(string? btnName, string? area = null, int? value = null) =>
        clickButton(getStatePrefix(), btnName, area, value);

    /// <summary>
    /// Without an open dialog the state's prefix is used, so the event is still sent. A dialog with
    /// the key Shop gives "Interface: Shop:", with a space after the first colon.
    /// </summary>
    public static string getDialogPrefix() => Analytics.currentDialog is { } dialog
        ? $"Interface: {TextForm.of(dialog.getAnalyticsKey())}:"
        : getStatePrefix();

    /// <summary>
    /// The switch binds tighter than the plus, so it picks only the second half of the name. A
    /// tutorial state shares the name of its ordinary one, and a missing state falls to the last
    /// case.
    /// </summary>
    public static string getStatePrefix() => "Interface:" + Analytics.currentState?.stateName switch
    {
        GameState.MAP_STATE or GameState.TUTORIAL_MAP => "Map:",
        GameState.LEVEL_STATE or GameState.TUTORIAL_LEVEL => "WhilePlaying:",
        GameState.TREE_STATE or GameState.TUTORIAL_TREE => "Tree:",
        _ => "UNKNOWN_STATE:",
    };

    /// <summary>A cat on the tree.</summary>
    public static void treeCatClick(bool opened, bool exist, int catId) =>
        treeClick(!exist ? "CatNotReady" : opened ? "Cat" : "CatLock", catId);

    /// <summary>A place on the tree whose cat isn't there yet.</summary>
    public static void treeLockCatClick(int catId) => treeClick("Lock", catId);

    /// <summary>
    /// The name carries id + 1 after a literal 0: id 2 gives Interface:Fortune:03_Shown.
    /// </summary>
    public static string fortuneShown(int id) => fortune(id, "Shown");
    public static string fortuneSpin(int id) => fortune(id, "Spin");
    public static string fortuneClickBuy(int id) => fortune(id, "ClickBuy");
    public static string fortuneBuySuccess(int id) => fortune(id, "BuySuccess");
    public static string fortuneBuyCancel(int id) => fortune(id, "BuyCancel");
    public static string fortuneBuyFail(int id) => fortune(id, "BuyFail");

    /// <summary>The player wants help.</summary>
    public static void helpButtonPressed() => Analytics.safely(static () =>
    {
        var properties = new ValueMap();
        // Outside a level these three properties are left out, not sent as zero.
        if (Analytics.currentState is LevelState level)
        {
            properties["Level"] = level.getLevel();
            properties["LevelLoaded"] = level.active;
            // Rounded up to whole seconds, so 12.2 is sent as 13. It relies on startLevelTime
            // having been set for this level, as CategoryLevels.clear does not reset it.
            properties["TimeFromStart"] = (int)Math.Ceiling(TimeUtil.localTimeSeconds - CategoryLevels.startLevelTime);
        }
        if (Analytics.lastError != null) properties["TextError"] = Analytics.lastError;
        Trackers.AMPLITUDE.trackAmplitude("HelpButtonPressed", properties);
    });

    /// <summary>
    /// The cat goes into the area and not into the name, so clicks on different cats count as one
    /// event.
    /// </summary>
    static void treeClick(string what, int catId) => Analytics.trackDesign("Interface:Tree:" + what, 1, Analytics.areaLocation(catId));

    static string fortune(int id, string what) => $"Interface:Fortune:0{TextForm.of(id + 1)}_{what}";
}
