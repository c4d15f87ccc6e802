using dorrel.console;
using pellatrove.domain;

namespace pellatrove.misc;

/// <summary>Counts how often the program was started on this device.</summary>
public static class SessionsCounter
{
    const string KEY = "SessionsCounter";

    static bool _isAppSterted;

    public static int value { get; private set; }

    /// <summary>Counts this start; only the first call does.</summary>
    public static void appStarted()
    {
        if (_isAppSterted) return;

        _isAppSterted = true;
        value = LocalData.getInstance().getInt(KEY) + 1;
        LocalData.getInstance().setInt(KEY, value);
        Cc.log($"SessionsCounter : {value}");
    }
}
