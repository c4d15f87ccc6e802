namespace com.morvane.pellatrove.analytics.gameanalytics.constants;

/// <summary>The words by which the service knows what a record is about.</summary>
public static class GAEventConstants
{
    public const string CATEGORY_ERROR = "error";
    public const string CATEGORY_USER = "user";
    public const string CATEGORY_DESIGN = "design";
    public const string CATEGORY_BUSINESS = "business";
    public const string CATEGORY_PROGRESSION = "progression";
    public const string CATEGORY_RESOURCE = "resource";
    public const string CATEGORY_SESSION_END = "session_end";

    // Kinds of requests

    public const string TYPE_INIT = "init";
    public const string TYPE_EVENTS = "events";
}

/// <summary>How bad an error is.</summary>
public static class GAErrorSeverity
{
    public const string CRITICAL = "critical";
    public const string ERROR = "error";
    public const string WARNING = "warning";
    public const string INFO = "info";
    public const string DEBUG = "debug";
}

/// <summary>Names of settings on the device.</summary>
public static class GASharedObjectConstants
{
    /// <summary>Begins all others.</summary>
    public const string SHARED_OBJECT_ID = "GAME_ANALYTICS_SDK";
    public const string SHARED_OBJECT_EVENTQUEUE = "GAME_ANALYTICS_EVENTQUEUE";
    public const string DEVICE_ID = "GAME_ANALYTICS_DEVICE_ID";
}
