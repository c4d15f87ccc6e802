/*
 * Turns reports into records and appends them to one of two queues, each split by kind of request.
 * init reads the saved queue back, ends the previous session, opens a new one and joins the
 * juggler, whose ticks then drive the sending. A record stays in its queue while it travels and
 * leaves when its request ends; the event queue is then written to the device. Session, user and
 * build are stamped on a record when it is sent, not when it is added, so the order of steps in
 * init matters.
 */
using System.Diagnostics.CodeAnalysis;
using com.morvane.pellatrove.analytics.gameanalytics.constants;
using com.morvane.pellatrove.analytics.gameanalytics.utils;
using dorrel.console;
using pellatrove.domain;
using pellatrove.misc;
using quorlin;
using vantex.errors;
using EventDispatcher = vantex.events.EventDispatcher;

namespace com.morvane.pellatrove.analytics.gameanalytics.domain;

/// <summary>
/// The client of the service: keeps records in queues, and sends all of them every few seconds until a request that holds
/// them has ended, however it ended.
/// </summary>
public partial class GACore : EventDispatcher, IAnimatable
{
    /// <summary>
    /// Stands both in the address of a request and in the "v" of its records.
    /// </summary>
    public const int API_VERSION = 2;
    public const string SDK_VERSION = "flash 2.0.0";
    /// <summary>
    /// Holds for each kind of request in each queue separately. The oldest record gives way.
    /// </summary>
    public const int EVENT_LIMIT_PER_TYPE = 200;

    const int LOG_LENGTH = 10;
    const string CHANNEL = "GACore";

    /// <summary>Seconds from one sending to the next.</summary>
    public static int SEND_INTERVAL = 7;

    /// <summary>Where the service is, without a slash at its end. Empty, unless a developer says so: then nothing is reported.</summary>
    public static string API_URL = "";

    protected readonly IGADeviceUtil _deviceIdUtil;
    protected readonly List<string> _debugArray = [];

    /// <summary>The records by the kind of request in which they travel. Errors have a queue that isn't saved.</summary>
    protected ValueMap _eventQueue = createNewEventsQueue(), _errorQueue = createNewEventsQueue();

    /// <summary>None until the saved queue has been read.</summary>
    protected Cookie? _sharedObject;

    /// <summary>
    /// Empty until init. The secret key signs the body of a request, and the game key is part of
    /// its address.
    /// </summary>
    protected string _secretKey = "", _gameKey = "", _gameBuild = "", _userId = "", _sessionId = "";
    protected bool _initialized, _debugMode;
    /// <summary>
    /// Seconds since the last reset; a sending is due once this exceeds SEND_INTERVAL.
    /// </summary>
    protected float _curTimer;

    public GACore(IGADeviceUtil deviceIdUtil)
    {
        _deviceIdUtil = deviceIdUtil;
        _networkLoader.start(CONNECTIONS);
    }

    public virtual string getSessionId => _sessionId;
    public virtual string getVersion => SDK_VERSION;
    public virtual string getUserId => _userId;
    public virtual bool isInitialized => _initialized;

    /// <summary>Tells whoever listens what the client does, and first what it did last.</summary>
    public virtual bool DEBUG_MODE
    {
        get => _debugMode;
        set
        {
            _debugMode = value;
            // The kept lines go out joined in one event. They aren't cleared, so switching on
            // again sends them again.
            if (value && _debugArray.Count > 0)
                dispatchEvent(new GALogEvent(GALogEvent.LOG, string.Concat(_debugArray.Select(static line => line + "\n"))));
        }
    }

    /// <summary>Reports the end of the last session and the beginning of this one.</summary>
    /// <param name="sessionId">Not used: the client names its sessions itself.</param>
    /// <param name="userId">None for the device's own name.</param>
    /// <exception cref="Error">One of the texts is missing.</exception>
    public virtual void init(string? secretKey, string? gameKey, string? gameBuild, string? sessionId, string? userId)
    {
        // The texts are checked before queues, session or juggler are touched, so a missing one
        // throws with those unchanged.
        _secretKey = valid(secretKey, "secret key");
        _gameKey = valid(gameKey, "game key");
        _gameBuild = valid(gameBuild, "game build");
        // Only null is replaced by the device's name. An empty user id throws.
        _userId = valid(userId ?? _deviceIdUtil.getDeviceId(), "user id");
        // Replaces whatever was queued on this object before init.
        _eventQueue = getEventsQueue();
        _errorQueue = createNewEventsQueue();
        // Has to run before the new session id is made: it sends under the old id, and the records
        // read back that have no session yet get that id too.
        sendSessionEnd();

        _sessionId = GAUniqueIdUtil.createUnuqueId();
        var first = _deviceIdUtil.createInitialUserObject(_userId, _sessionId, _gameBuild, SDK_VERSION);
        addEventToQueue(GAEventConstants.TYPE_INIT, null, first);
        // The first record goes out at once and by itself. It stays in the queue, marked with the
        // number of its request, until that request ends.
        sendEvent(GAEventConstants.TYPE_INIT, recordsOf(_eventQueue, GAEventConstants.TYPE_INIT));
        GAEndSession.startSession(_sessionId, _deviceIdUtil);
        _initialized = true;
        // Without a current Quorlin nothing drives the timer, and later records leave only when
        // sendData is called.
        Quorlin.current?.juggler.add(this);
    }

    public virtual void sendSessionEnd()
    {
        // With no earlier session there is nothing to end, and records read back wait for the next
        // sending.
        if (GAEndSession.lastSession() is not { } last) return;

        // The record for the end gets its id and time only inside sendData, from this field and
        // the device's clock, so both are set to the old session's values first.
        _sessionId = last.sessionId;
        _deviceIdUtil.setServerTime(last.clientTs);
        newSessionEndEvent(last);
        sendData(startTimer: false);
    }

    public virtual void destroy()
    {
        // Leaves the juggler, so no tick sends any more, and then empties the queues. Requests
        // under way go on; endRequests is what clears them.
        Quorlin.current?.juggler.remove(this);
        deleteAllEvents();
    }

    // Records. The service takes neither areas nor places.

    public virtual void newUserEvent(
        int gender, int birthYear, int friends, string? facebookId, string? installCampaign, string? referrer) =>
        addEvent(GAEventConstants.CATEGORY_USER, new ValueMap
        {
            ["gender"] = genderToApi2(gender) is { Length: > 0 } known ? known : null,
            ["birth_year"] = birthYear,
            ["friend_count"] = friends,
            ["facebook_id"] = facebookId,
            ["install_campaign"] = installCampaign,
            ["install_ad_group"] = referrer,
            ["install_ad"] = referrer,
        });

    /// <summary>
    /// A negative length, such as -5, is sent as 0.
    /// </summary>
    public virtual void newSessionEndEvent(GAEndSession session) =>
        addEvent(GAEventConstants.CATEGORY_SESSION_END, new ValueMap { ["length"] = int.Max(0, session.sessionLength) });

    public virtual void newBusinessEvent(string eventId, int amount, string currency, string? area, double x, double y, double z) =>
        addEvent(GAEventConstants.CATEGORY_BUSINESS, new ValueMap { ["event_id"] = eventId, ["amount"] = amount, ["currency"] = currency });

    /// <summary>
    /// The id joins flow, currency, type and item with colons in this order, as in "a:b:c:d".
    /// </summary>
    public virtual void newResourceEvent(
        string flowType, string currency, string itemType, string? itemId, double amount, string? area) =>
        addEvent(GAEventConstants.CATEGORY_RESOURCE, new ValueMap
        {
            ["event_id"] = $"{flowType}:{currency}:{TextForm.of(itemType)}:{TextForm.of(itemId)}",
            ["amount"] = amount,
        });

    /// <summary>
    /// Each part is added to the status after a colon: status "s" with the parts 2 and 5 gives
    /// "s:2:5", and an empty list leaves "s" alone.
    /// </summary>
    public virtual void newProgressionEvent(string status, List<object?> progression, double value, int attemptNum) =>
        addEvent(GAEventConstants.CATEGORY_PROGRESSION, new ValueMap
        {
            ["event_id"] = status + string.Concat(progression.Select(static part => ":" + TextForm.of(part))),
            ["attempt_num"] = attemptNum,
            ["score"] = value,
        });

    public virtual void newDesignEvent(string eventId, double value, string? area, double x, double y, double z) =>
        addEvent(GAEventConstants.CATEGORY_DESIGN, new ValueMap { ["event_id"] = eventId, ["value"] = value });

    /// <summary>
    /// All errors share one event id, and only message and severity tell them apart. An unknown
    /// severity is replaced and not refused, so the error itself still gets through.
    /// </summary>
    public virtual void newErrorEvent(string? message, string severity, string? area, double x, double y, double z)
    {
        if (severity is not (GAErrorSeverity.CRITICAL or GAErrorSeverity.ERROR or GAErrorSeverity.WARNING
            or GAErrorSeverity.INFO or GAErrorSeverity.DEBUG))
        {
            log($"ERROR newErrorEvent: {severity} is not a valid error severity. Please use the GAErrorSeverity constants for the types"
                + " - for example, GAErrorSeverity.ERROR. Current value will be replaced with GAErrorSeverity.ERROR");
            severity = GAErrorSeverity.ERROR;
        }
        addEventToErrorQueue(GAEventConstants.TYPE_EVENTS, GAEventConstants.CATEGORY_ERROR,
            new ValueMap { ["event_id"] = "Error", ["message"] = message, ["severity"] = severity });
    }

    /// <returns>Empty when it isn't known.</returns>
    public static string genderToApi2(int gender) => gender switch { 1 => "female", 2 => "male", _ => "" };

    // Queues

    void addEvent(string category, ValueMap record) => addEventToQueue(GAEventConstants.TYPE_EVENTS, category, record);

    /// <param name="category">None for the first record of a session.</param>
    public virtual void addEventToQueue(string type, string? category, ValueMap record) =>
        add(_eventQueue, type, category, record, "eventQueue[type].shift()!!!!!!!!!!!!!!!!!!!!!!!");

    public virtual void addEventToErrorQueue(string type, string? category, ValueMap record) =>
        add(_errorQueue, type, category, record, "_errorQueue");

    /// <summary>
    /// Adds first and trims afterwards, so a list of 200 grows to 201, loses its oldest and is at
    /// 200 again. The record dropped may already be travelling; that does no harm to resetQueue,
    /// which looks for records by request number and not by position.
    /// </summary>
    static void add(ValueMap queue, string type, string? category, ValueMap record, string fullText)
    {
        // A null category is removed again before sending, along with the other null fields.
        record["category"] = category;
        var records = recordsOf(queue, type);
        records.Add(record);
        if (records.Count <= EVENT_LIMIT_PER_TYPE) return;
        records.RemoveAt(0);
        Cc.errorch(CHANNEL, type, fullText);
    }

    /// <summary>
    /// Gives the queue's own list and not a copy, so what a caller adds is queued. If the key holds
    /// no list, an empty one is put there first.
    /// </summary>
    static List<object?> recordsOf(ValueMap queue, string type)
    {
        if (queue[type] is not List<object?> records) queue[type] = records = [];
        return records;
    }

    /// <summary>
    /// Each value has to be a list, because resetQueue casts them all without a check.
    /// </summary>
    static ValueMap createNewEventsQueue() =>
        new() { [GAEventConstants.TYPE_INIT] = new List<object?>(), [GAEventConstants.TYPE_EVENTS] = new List<object?>() };

    /// <summary>What earlier runs could not send. The beginning of an old session would only keep that of the new one from being sent.</summary>
    ValueMap getEventsQueue()
    {
        // From here on the queue can be saved. Before this, writing it does nothing.
        _sharedObject = new Cookie(GASharedObjectConstants.SHARED_OBJECT_ID);
        var queue = createNewEventsQueue();
        var saved = JsonExtension.jsonToDictionary(_sharedObject.getString(GASharedObjectConstants.SHARED_OBJECT_EVENTQUEUE));
        // Anything but a list under the key leaves the queue empty, and entries that aren't maps
        // are left out, since sending and resetQueue cast each record to a map. Of 250 saved
        // records the last 200 are taken.
        if (saved == null) log("No events found in local storage, creating new event queue");
        else if (saved[GAEventConstants.TYPE_EVENTS] is List<object?> records)
            recordsOf(queue, GAEventConstants.TYPE_EVENTS).AddRange(records.OfType<ValueMap>().TakeLast(EVENT_LIMIT_PER_TYPE));
        fixSessionLengthEvents(queue);
        return queue;
    }

    /// <summary>The service takes no session that is longer than a day.</summary>
    static void fixSessionLengthEvents(ValueMap queue)
    {
        // In seconds, 24 * 60 * 60. A saved length of 90000 becomes 86400, and one of -3 becomes
        // 0.
        const int day = 86400;
        foreach (var record in recordsOf(queue, GAEventConstants.TYPE_EVENTS).OfType<ValueMap>())
            if (record["category"] is GAEventConstants.CATEGORY_SESSION_END && record["length"] is double length and (< 0 or > day))
                record["length"] = length < 0 ? 0 : day;
    }

    public virtual void deleteAllEvents()
    {
        (_eventQueue, _errorQueue) = (createNewEventsQueue(), createNewEventsQueue());
        // The saved copy has to be overwritten as well, or the next init would read the deleted
        // records back.
        writeEventQueueToLocalSharedObject(null);
        log(_sharedObject != null
            ? "All events deleted from the queue and local shared object"
            : "All events deleted from the queue. Local shared object was not available so nothing was deleted in there");
    }

    /// <summary>
    /// Runs when a request ends and when all events are deleted, not when a record is added. A
    /// record added since the last write is thus only in memory until the next one.
    /// </summary>
    public virtual void writeEventQueueToLocalSharedObject(ValueMap? queue)
    {
        _sharedObject?.setString(GASharedObjectConstants.SHARED_OBJECT_EVENTQUEUE, JsonExtension.toJson(queue) ?? "");
        _sharedObject?.flush();
    }

    // Log

    string valid(string? text, string name)
    {
        if (string.IsNullOrEmpty(text)) throwError($"init() - the {name} can not be null or empty");
        return text;
    }

    /// <summary>
    /// The attribute lets valid return its text as not null after this call. An override has to
    /// throw as well, or init would go on with a missing text.
    /// </summary>
    [DoesNotReturn]
    public virtual void throwError(string message)
    {
        log(message);
        throw new Error("GA SDK " + message);
    }

    /// <summary>Keeps the last lines, until somebody wants to hear them.</summary>
    public virtual void log(string message)
    {
        // In debug mode a line goes straight to the listeners and isn't kept. Otherwise it is
        // stored, and the eleventh line pushes out the first.
        if (_debugMode)
        {
            dispatchEvent(new GALogEvent(GALogEvent.LOG, message));
            return;
        }
        _debugArray.Add(message);
        if (_debugArray.Count > LOG_LENGTH) _debugArray.RemoveAt(0);
    }
}
