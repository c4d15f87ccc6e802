using com.morvane.pellatrove.analytics.extensions;
using dorrel.console;
using pellatrove;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.loader.nativeLoaders;
using pellatrove.misc;
using pellatrove.net.apiconnector;
using vantex.events;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports what players do, by name. Without a connection the important events wait, and go out together later.</summary>
public class AmplitudeTracker : Tracker
{
    /// <summary>The launch parameter with the key of the service.</summary>
    public const string KEY = "analyticsAmplitude";

    /// <summary>Seconds.</summary>
    public const float OFFLINE_FLUSH_INTERVAL = 5;
    public const int OFFLINE_EVENTS_LIMIT = 100;
    public const string AMPLITUDE_COOKIE_ID = "amplitude_cookie";
    public const string AMPLITUDE_COOKIE_EVENTS = "events";

    const string CHANNEL = "Amplitude";

    /// <summary>The waiting events lie among the settings, which are written whole each time.</summary>
    const int LONGEST_QUEUE = 200_000;

    public static readonly List<string> OFFLINE_EVENTS_LIST =
    [
        "Start Session", "End Session", "LevelStart", "LevelEnd", "GameChange", "EventStart", "EventComplete",
        "LocationComplete", "LocationStart", "LivesBought", "Tutorial",
    ];

    /// <summary>Where waiting events are sent. Without an address nothing leaves the computer, and they go on waiting.</summary>
    public static string AMPLITUDE_API_URL = "";

    protected readonly Cookie _sharedObject = new(AMPLITUDE_COOKIE_ID);
    protected readonly NativeNetworkLoaderImpl _offlineLoader = new("AmplitudeLoader");

    /// <summary>The waiting events as JSON, the oldest first.</summary>
    protected List<string> _offlineEvent = [];

    /// <summary>So many of them are on their way. They wait on until the service has answered: the game may end before.</summary>
    int _sent;

    protected bool _needSaveOffline;
    protected string _amplitudeId = "";

    /// <summary>The server has said who the player is. Until then the device stands for him.</summary>
    protected bool _isRealUserId;

    protected string? _apiKey;
    bool _isStarted;

    /// <param name="flashVars">The launch parameters, which hold the key of the service. So with all trackers.</param>
    public virtual void init(ValueMap flashVars) => Analytics.safely(() =>
    {
        readOfflineEvents();
        _offlineLoader.start(1);
        updateUserId(flashVars);
        _apiKey = flashVars[KEY] is { } key ? TextForm.of(key) : null;
        AmplitudeExtension.setUserId(_amplitudeId);
        Delayed.call0(OFFLINE_FLUSH_INTERVAL, flushOffline);
        _isStarted = true;
    });

    /// <summary>The server says who the player is.</summary>
    public virtual void updateUserIdFrovServerVars(ValueMap flashVars) => Analytics.safely(() =>
    {
        updateUserId(flashVars);
        AmplitudeExtension.setUserId(_amplitudeId);
    });

    public virtual void updateUserId(ValueMap flashVars)
    {
        _isRealUserId = flashVars["amplitudeUserId"] != null;
        _amplitudeId = _isRealUserId ? TextForm.of(flashVars["amplitudeUserId"]) : NativeAppHelper.getDeviceId();
    }

    public virtual void trackAmplitude(string @event, ValueMap? @params = null)
    {
        if (!_isStarted) return;
        Analytics.safely(() => FirebaseExtension.trackEvent(@event, @params));
        Analytics.safely(sendOldEvents);
        Analytics.safely(() => track(@event, @params));
    }

    /// <summary>Keeps an event until there is a connection, if it is worth that.</summary>
    public virtual void addOfflineEvent(string @event, ValueMap? @params)
    {
        if (!OFFLINE_EVENTS_LIST.Contains(@event)) return;
        var properties = new ValueMap();
        foreach (var (key, value) in @params ?? []) properties[key] = value;
        properties["offline"] = true;
        var record = JsonExtension.toJson(new ValueMap
        {
            [_isRealUserId ? "user_id" : "device_id"] = _amplitudeId,
            ["event_type"] = @event,
            ["event_properties"] = properties,
            ["time"] = TimeUtil.localTime,
        });
        if (record == null)
        {
            Cc.errorch(CHANNEL, "This event can't be written:", @event);
            return;
        }
        _offlineEvent.Add(record);
        while (_offlineEvent.Count > OFFLINE_EVENTS_LIMIT || _offlineEvent.Sum(static waiting => waiting.Length) > LONGEST_QUEUE)
        {
            _offlineEvent.RemoveAt(0);
            _sent = int.Max(0, _sent - 1);
        }
        _needSaveOffline = true;
    }

    /// <summary>Sends what has waited, if it can be sent now. What gets lost on the way stays lost.</summary>
    public virtual void sendOldEvents()
    {
        if (_sent > 0 || _offlineEvent.Count == 0 || !InternetExtension.isConnectionAvaliable) return;
        if (AMPLITUDE_API_URL == "" || string.IsNullOrEmpty(_apiKey)) return;

        Cc.logch(CHANNEL, "Sending offline events:", _offlineEvent.Count);
        var item = _offlineLoader.addLoadItem(new RequestData(AMPLITUDE_API_URL)
        {
            data = new ValueMap { ["api_key"] = _apiKey, ["event"] = allEvents() },
        });
        item.addEventListener(Event.COMPLETE, onComplete);
        item.addEventListener(ErrorEvent.ERROR, onComplete);
        _sent = _offlineEvent.Count;
        saveOffline();
    }

    /// <summary>The service has answered, or never will.</summary>
    public virtual void onComplete(Event e)
    {
        _offlineLoader.removeItem((ILoadingItem)e.target!);
        _offlineEvent.RemoveRange(0, _sent);
        (_sent, _needSaveOffline) = (0, true);
        saveOffline();
    }

    public virtual void endRequests() => _offlineLoader.clear();

    public virtual void readOfflineEvents() =>
        _offlineEvent = [.. (JsonExtension.jsonToArray(_sharedObject.getString(AMPLITUDE_COOKIE_EVENTS)) ?? [])
            .OfType<ValueMap>().Select(static record => JsonExtension.toJson(record)!)];

    public virtual void flushOffline()
    {
        saveOffline();
        Delayed.call0(OFFLINE_FLUSH_INTERVAL, flushOffline);
    }

    /// <summary>For those who can't wait for the next <see cref="flushOffline"/>.</summary>
    public virtual void saveOffline()
    {
        if (!_needSaveOffline) return;
        _sharedObject.setString(AMPLITUDE_COOKIE_EVENTS, allEvents());
        _needSaveOffline = false;
    }

    string allEvents() => $"[{string.Join(", ", _offlineEvent)}]";

    void track(string @event, ValueMap? @params)
    {
        if (ApplicationConfig.getInstance() is { isAdmin: true, mode: not ("QA" or "DEV") }) return;
        if (InternetExtension.isConnectionAvaliable)
        {
            Cc.logch(CHANNEL, @event);
            AmplitudeExtension.sendAmplitude(@event, @params == null ? "{}" : JsonExtension.toJson(@params) ?? "{}");
        }
        else
        {
            Cc.logch(CHANNEL, "Add offline event:", @event);
            addOfflineEvent(@event, @params);
        }
    }
}
