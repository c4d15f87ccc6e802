using System;
using pellatrove;
using pellatrove.domain;
using pellatrove.state;
using pellatrove.windows.@base;
using vantex.events;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports to the services that count what happens in the game.</summary>
[NotBuiltYet]
public static class Analytics
{
    /// <summary>The screen and the dialog in which the player is.</summary>
    public static GameState? currentState;
    public static IDialogWindow? currentDialog;

    public static void track(string category, string action, string? label = null, double value = 0) { }

    public static void trackDesign(string @event, double value, string? area = null, double x = 0, double y = 0) { }

    public static void trackResource(
        string flowType, string currency, string itemType, string? itemId, double amount, string? area = null)
    { }

    public static void trackError(string report, string severity, string? area = null) { }

    /// <summary>Reports when the player changes to the full screen and back.</summary>
    public static void configureFullscreenAnalitics(IEventDispatcher dispatcher) { }

    /// <param name="time">Seconds.</param>
    public static string loadLabel(double time) => "";

    /// <summary>Names the level that the player is to win next.</summary>
    public static string areaLastLv() => areaLevel(Repository.getInstance().user.findLastLevel());

    /// <summary>Names the level that the player has chosen; none without one.</summary>
    public static string? areaSelectedLv() => Repository.getInstance().selectedLevel is { Length: > 3 } level
        ? areaLevel(int.TryParse(level[3..], System.Globalization.CultureInfo.InvariantCulture, out var number) ? number : 0)
        : null;

    /// <summary>Names a level, in the group of players that has it.</summary>
    public static string areaLevel(int lv) =>
        FormattableString.Invariant($"Group{ApplicationConfig.getInstance().testAB}:Level_{lv:000}");

    public static string areaLocation(int locId) => FormattableString.Invariant($"Location_{locId:000}");
}
