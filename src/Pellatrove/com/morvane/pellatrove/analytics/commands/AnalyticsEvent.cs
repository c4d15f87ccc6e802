using vantex.events;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Asks for a report without knowing who reports: the bus binds each type to a command.</summary>
public class AnalyticsEvent(string type, object? data = null) : Event(type)
{
    public const string SCENARIO_LOADED = "scenarioLoaded";

    /// <summary>With the number of the level.</summary>
    public const string MAP_FPS = "mapFps";

    public const string START_LEVEL = "startLevel";

    /// <summary>With whether the level was nearly won, as the next one.</summary>
    public const string FAIL_LEVEL = "failLevel";
    public const string CLOSE_LEVEL = "closeLevel";

    /// <summary>With the name of the booster.</summary>
    public const string BOOSTER_USE = "boosterUse";

    /// <summary>With the combinations of a swap.</summary>
    public const string COMBINATIONS_TO_ANALITICS = "combinationsToAnalitics";

    /// <summary>With the stones that a square chose, and the copies that it carries to them.</summary>
    public const string SQUARES_TO_ANALITICS = "squaresToAnalitics";

    public const string RUNE_MOVE_TO_ANALITICS = "runeMoveToAnalitics";

    public object? data { get; } = data;
}
