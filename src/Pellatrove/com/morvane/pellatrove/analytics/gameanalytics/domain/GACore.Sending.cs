using System.Globalization;
using com.morvane.pellatrove.analytics.gameanalytics.constants;
using pellatrove;
using pellatrove.loader.nativeLoaders;
using pellatrove.misc;
using pellatrove.net.apiconnector;
using vantex.events;

namespace com.morvane.pellatrove.analytics.gameanalytics.domain;

// The way of records to the service. Each request has a number, and its records carry that of the last request that held them.
public partial class GACore
{
    const int CONNECTIONS = 2;
    const int REQUEST_NUMBERS = 10000;

    protected readonly NativeNetworkLoaderImpl _networkLoader = new("GALoader");

    public virtual void advanceTime(float time)
    {
        _curTimer += time;
        if (_curTimer <= SEND_INTERVAL) return;
        resetTimer();
        Analytics.safely(onDataSendTimer);
    }

    public virtual void resetTimer() => _curTimer = 0;

    /// <summary>While the service is too slow, the records wait here and not in more and more requests.</summary>
    public virtual void onDataSendTimer()
    {
        if (_networkLoader.unfinished.Count() < CONNECTIONS) sendData();
    }

    /// <param name="startTimer">The next time comes a whole interval later.</param>
    public virtual void sendData(bool startTimer = true)
    {
        if (startTimer) resetTimer();
        foreach (var type in new[] { GAEventConstants.TYPE_INIT, GAEventConstants.TYPE_EVENTS })
        {
            List<object?> records = [.. recordsOf(_eventQueue, type), .. recordsOf(_errorQueue, type)];
            if (records.Count > 0) sendEvent(type, records);
        }
    }

    public virtual void sendEvent(string type, List<object?> records)
    {
        var number = Random.Shared.Next(REQUEST_NUMBERS);
        foreach (var record in records.Cast<ValueMap>())
        {
            addRequiredData(record);
            removeNullParams(record);
            record["rnd"] = number;
        }
        sendEventApi2(type, records, number);
    }

    /// <summary>Session and time are those of the first sending.</summary>
    public virtual void addRequiredData(ValueMap record)
    {
        record["session_id"] ??= _sessionId;
        record["client_ts"] ??= _deviceIdUtil.serverTime();
        record["device"] = PlatformInfo.getDeviceModel();
        record["v"] = API_VERSION;
        record["user_id"] = _userId;
        record["sdk_version"] = SDK_VERSION;
        record["os_version"] = PlatformInfo.getVersion();
        record["manufacturer"] = "None";
        record["platform"] = PlatformInfo.getRuntimePlatform() switch { "ANDROID" => "android", "IOS" => "ios", _ => "webplayer" };
        record["session_num"] = 1;
        record["build"] = _gameBuild;
    }

    static void removeNullParams(ValueMap record)
    {
        foreach (var key in record.Where(static field => field.Value == null).Select(static field => field.Key).ToList())
            record.Remove(key);
    }

    public virtual void sendEventApi2(string type, List<object?> records, int number)
    {
        var body = JsonExtension.toJson(type == GAEventConstants.TYPE_INIT ? records[0] : records)!;
        log($"Sending API {API_VERSION}{records.Count} {type} event(s): {body}");
        var request = new RequestData($"{API_URL}/v{API_VERSION}/{_gameKey}/{type}") { method = "POST", data = body };
        request.addHeader("Authorization", Md5Extension.hmacSha256(body, _secretKey));
        // The service wants to be told so, although it is no encoding.
        request.addHeader("Content-Encoding", "application/json");
        load(request, number);
    }

    public virtual void load(RequestData request, int number)
    {
        request.id = number;
        var item = _networkLoader.addLoadItem(request);
        item.maxTries = 1;
        item.addEventListener(Event.COMPLETE, onRequestComplete);
        item.addEventListener(ErrorEvent.ERROR, onRequestError);
        item.addEventListener(IOErrorEvent.IO_ERROR, onRequestError);
    }

    public virtual void onRequestComplete(Event @event) => Analytics.safely(() =>
    {
        var item = (ILoadingItem)@event.target!;
        var answer = JsonExtension.jsonToDictionary(item.content as string);
        if (answer?["server_ts"] is { } time
            && double.TryParse(TextForm.of(time), CultureInfo.InvariantCulture, out var seconds) && double.IsFinite(seconds))
            _deviceIdUtil.setServerTime(seconds);
        end(item);
    });

    /// <summary>What could not be sent is lost, or a service that refuses it would get it for ever.</summary>
    public virtual void onRequestError(Event @event) => Analytics.safely(() => end((ILoadingItem)@event.target!));

    void end(ILoadingItem item)
    {
        removeEventListenersFromLoader(item);
        _networkLoader.removeItem(item);
        resetQueue(item.requestData.id);
    }

    /// <summary>Drops the records of a request, but not those that a later one holds too.</summary>
    public virtual void resetQueue(int number)
    {
        foreach (var queue in new[] { _eventQueue, _errorQueue })
            foreach (var records in queue.Values.Cast<List<object?>>())
                records.RemoveAll(record => ((ValueMap)record!)["rnd"] is { } own && Convert.ToInt32(own) == number);
        writeEventQueueToLocalSharedObject(_eventQueue);
    }

    public virtual void endRequests() => _networkLoader.clear();

    void removeEventListenersFromLoader(ILoadingItem item)
    {
        item.removeEventListener(Event.COMPLETE, onRequestComplete);
        item.removeEventListener(ErrorEvent.ERROR, onRequestError);
        item.removeEventListener(IOErrorEvent.IO_ERROR, onRequestError);
    }
}
