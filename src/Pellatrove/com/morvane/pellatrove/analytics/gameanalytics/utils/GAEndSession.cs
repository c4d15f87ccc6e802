using pellatrove.domain;
using pellatrove.game;

namespace com.morvane.pellatrove.analytics.gameanalytics.utils;

/// <summary>
/// Keeps on the device how long the game has run. A game may end at any moment, so only the next start can report it.
/// </summary>
public class GAEndSession
{
    /// <summary>Seconds from one saving to the next.</summary>
    public const float DELAY_SAVE = 5;

    static GAEndSession? _instance;

    protected readonly string _sessionId;
    protected readonly IGADeviceUtil? _deviceIdUtil;
    protected readonly double _startSesionTime = TimeUtil.localTimeSeconds;
    protected int _sessionLength;
    protected double _clientTs;

    /// <param name="deviceIdUtil">None for a session of an earlier run.</param>
    /// <param name="start">Saves the session from now on.</param>
    public GAEndSession(string sessionId, int sessionLength, double clientTs, IGADeviceUtil? deviceIdUtil, bool start = false)
    {
        (_sessionId, _sessionLength, _clientTs, _deviceIdUtil) = (sessionId, sessionLength, clientTs, deviceIdUtil);
        if (start) timerHandler();
    }

    /// <summary>The session that runs.</summary>
    public static GAEndSession? instance => _instance;

    public virtual string sessionId => _sessionId;

    /// <summary>In seconds.</summary>
    public virtual int sessionLength => _sessionLength;

    /// <summary>When it was last saved, by the clock of the service.</summary>
    public virtual double clientTs => _clientTs;

    public static void startSession(string sessionId, IGADeviceUtil deviceIdUtil) =>
        _instance = new GAEndSession(sessionId, 0, 0, deviceIdUtil, start: true);

    /// <summary>The session of the run before, which is handed out once.</summary>
    public static GAEndSession? lastSession()
    {
        var saved = LocalData.getInstance();
        if (saved.getString(LocalData.SESSION_ID) is not { Length: > 0 } id) return null;

        var session = new GAEndSession(id, saved.getInt(LocalData.SESSION_LENGTH), saved.getFloat(LocalData.SESSION_TIME), null);
        saved.setString(LocalData.SESSION_ID, "");
        return session;
    }

    public virtual void saveSession()
    {
        _sessionLength = (int)(TimeUtil.localTimeSeconds - _startSesionTime);
        _clientTs = _deviceIdUtil!.serverTime();
        var saved = LocalData.getInstance();
        saved.setString(LocalData.SESSION_ID, _sessionId);
        saved.setInt(LocalData.SESSION_LENGTH, _sessionLength);
        saved.setFloat(LocalData.SESSION_TIME, _clientTs);
    }

    public virtual void timerHandler()
    {
        Analytics.safely(saveSession);
        Delayed.call0(DELAY_SAVE, timerHandler);
    }
}
