using pellatrove.domain.singleton;
using pellatrove.game;
using pellatrove.locale;
using pellatrove.net;
using pellatrove.net.methods;
using Platform;

namespace pellatrove.domain;

/// <summary>Reminds players who are away of the game, and of their lives; never at night.</summary>
public class NotificationsManager : ISingleton
{
    // They come after 1, 3 and 7 days.
    public const int WE_MISS_2DAYS_ID = 1;
    public const int WE_MISS_4DAYS_ID = 2;
    public const int WE_MISS_8DAYS_ID = 3;

    public const int LIFE_RESTORE_ID = 100;

    public const string LAST_COUNT_KEY = "last_notification_count";
    public const string LAST_COUNT_ADD_KEY = "last_notification_count_add_time";
    public const string NOTIFICATION_TIME_KEY = "last_notification_time";

    /// <summary>Notices about lives in a day.</summary>
    public const int MAX_NOTIFICATIONS = 2;

    /// <summary>Seconds until a notice about lives, at least.</summary>
    public const int MIN_DELAY = 7200;

    // The hours of the day in which notices come.
    public const int MIN_HOUR = 10;
    public const int MAX_HOUR = 22;

    const int HOUR = 3600;
    const int DAY = 24 * HOUR;

    /// <summary>The device cancels the old notices first.</summary>
    const float SETTLING = 0.1f;

    static NotificationsManager? _instance;

    protected bool _inititalized;

    /// <summary>The notices about lives that have come today.</summary>
    protected int _todayReceivedCount;

    protected bool _scheduledFromConsole;
    protected bool _enabled;

    public NotificationsManager() => SingletonManager.getInstance().addSingleton(this);

    public static NotificationsManager getInstance() => _instance ??= new NotificationsManager();

    /// <summary>The player's choice, which the server learns too.</summary>
    public virtual bool enabled
    {
        get => _enabled;
        set
        {
            if (value == _enabled) return;
            LocalData.getInstance().setInt(LocalData.NOTIFICATIONS_DISABLED, value ? 0 : 1);
            // Offline it would only bring the message that there is no connection.
            if (ApiConnector.getInstance().online) ApiConnector.getInstance().call(Methods.setPushNotifSettings(value));
            _enabled = value;
            if (!value || _scheduledFromConsole) cancelAll();
            if (value) Delayed.call0(SETTLING, initWeMiss);
            _scheduledFromConsole = false;
        }
    }

    public virtual void destroy()
    {
        Delayed.killCallsTo(initWeMiss);
        Delayed.killCallsTo1(initWeMissConsole);
        Notifications.removeCallback();
        _instance = null;
    }

    /// <summary>Called on each screen. The game may stay open behind other windows for days, and nobody is missed who has played meanwhile.</summary>
    public virtual void initialize()
    {
        if (_inititalized)
        {
            if (!_scheduledFromConsole) initWeMiss();
            return;
        }
        _inititalized = true;
        _enabled = LocalData.getInstance().getInt(LocalData.NOTIFICATIONS_DISABLED) == 0;
        Repository.getInstance().eventDispatcher.addEventListener(T.LANG_CHANGED, _ => initWeMiss());
        onReturnToGame();
    }

    /// <summary>The player leaves the game, perhaps only for a while.</summary>
    public virtual void onExitGame()
    {
        if (!_scheduledFromConsole && _enabled) scheduleLifeRestored();
    }

    public virtual void onReturnToGame()
    {
        if (!_inititalized) return;
        _scheduledFromConsole = false;
        cancelAll();
        Delayed.call0(SETTLING, initWeMiss);
        checkTodayReceived();
    }

    /// <summary>Lets developers see notices soon.</summary>
    /// <param name="type">"lives" or "wemiss".</param>
    public virtual void setFromConsole(string type, int seconds)
    {
        _scheduledFromConsole = true;
        if (type == "lives") setLifeRestored(seconds);
        if (type != "wemiss") return;
        cancelAll();
        Delayed.call1(SETTLING, initWeMissConsole, seconds);
    }

    /// <summary>Only players without lives wait for them.</summary>
    public virtual void scheduleLifeRestored()
    {
        var lives = Repository.getInstance().user.lives;
        if (!_inititalized || _todayReceivedCount >= MAX_NOTIFICATIONS || lives.hasUnlimitedLife || lives.lives > 0) return;
        var delay = Repository.getInstance().gameConfig.restoreDelaySec * (lives.maxLives - lives.lives);
        setLifeRestored(int.Max(MIN_DELAY, delay));
    }

    public virtual void setLifeRestored(double delay)
    {
        delay = getBestDelay(delay);
        schedule(LIFE_RESTORE_ID, delay, "mob_notif_life_full_restore");
        LocalData.getInstance().setFloat(NOTIFICATION_TIME_KEY, TimeUtil.localTime + (delay * 1000));
        LocalData.getInstance().manualFlush();
    }

    /// <summary>Counts a notice about lives that has come today, once.</summary>
    public virtual void checkTodayReceived()
    {
        var settings = LocalData.getInstance();
        var now = Host.Time.GetLocalNow().DateTime;
        var received = localDate(settings.getFloat(NOTIFICATION_TIME_KEY));
        var counted = localDate(settings.getFloat(LAST_COUNT_ADD_KEY));
        var isCountOfToday = TimeUtil.isDaysEqual(counted, now);
        _todayReceivedCount = isCountOfToday ? settings.getInt(LAST_COUNT_KEY) : 0;
        if (!TimeUtil.isDaysEqual(received, now) || received >= now || (isCountOfToday && received <= counted)) return;

        settings.setInt(LAST_COUNT_KEY, ++_todayReceivedCount);
        settings.setFloat(LAST_COUNT_ADD_KEY, TimeUtil.localTime);
    }

    public virtual void initWeMiss()
    {
        if (!_enabled) return;
        scheduleWeMiss(getBestDelay(DAY), getBestDelay(3 * DAY), getBestDelay(7 * DAY));
    }

    public virtual void initWeMissConsole(int seconds) => scheduleWeMiss(seconds, 2 * seconds, 3 * seconds);

    public virtual void cancelAll()
    {
        foreach (var id in new[] { WE_MISS_2DAYS_ID, WE_MISS_4DAYS_ID, WE_MISS_8DAYS_ID, LIFE_RESTORE_ID })
            Notifications.cancelNotification(id);
    }

    /// <summary>Moves a time in the night to the next morning.</summary>
    /// <param name="delay">Seconds from now, as the result.</param>
    public virtual double getBestDelay(double delay)
    {
        var target = Host.Time.GetLocalNow().DateTime.AddSeconds(delay);
        if (target.Hour is >= MIN_HOUR and < MAX_HOUR) return delay;
        var morning = target.Hour < MIN_HOUR ? MIN_HOUR : MIN_HOUR + 24;
        return delay + ((morning - target.Hour) * HOUR) - (target.Minute * 60) - target.Second;
    }

    /// <param name="callback">Gets the name under which the server reaches this device, once or never.</param>
    public virtual void registerForRemoteNotifications(Action<string> callback) =>
        Notifications.registerForNotifications(callback);

    static void scheduleWeMiss(double first, double second, double third)
    {
        schedule(WE_MISS_2DAYS_ID, first, "mob_notif_we_miss_you");
        schedule(WE_MISS_4DAYS_ID, second, "mob_notif_we_miss_you");
        schedule(WE_MISS_8DAYS_ID, third, "mob_notif_we_miss_you");
    }

    static void schedule(int id, double delay, string message) =>
        Notifications.setNotification(id, delay, T.text("common_game_name"), T.text(message));

    static DateTime localDate(double milliseconds) =>
        TimeZoneInfo.ConvertTime(DateTimeOffset.UnixEpoch.AddMilliseconds(milliseconds), Host.Time.LocalTimeZone).DateTime;
}
