using dorrel.console;
using pellatrove.loader.nativeLoaders;
using pellatrove.misc;
using vantex.events;

namespace pellatrove.net.apiconnector;

/// <summary>Brings calls to the game server, and the answers to the connector.</summary>
/// <param name="id">Names the loader.</param>
public class ApiConnectorHelper(ApiConnector apiConnector, string id)
{
    const string CHANNEL = "ApiConnector";

    /// <summary>Before the loader, which would start what waits behind a failed request.</summary>
    const int FIRST = 100;

    protected readonly ApiConnector _apiConnector = apiConnector;
    protected readonly RequestFactory _requestFactory = apiConnector.requestFactory;
    protected readonly NativeNetworkLoaderImpl _loader = new(id);

    /// <summary>The request of the queue that is on its way.</summary>
    ILoadingItem? _current;

    /// <summary>Sends a call past the queue. Nobody learns whether it fails.</summary>
    public virtual void sendImmediately(ImmediatelyMethod method)
    {
        var id = createId(method);
        Cc.logch(CHANNEL, "<< call immediately:", id);
        // A log is kept on the device when its request is made, also if that can't be sent.
        var request = _requestFactory.createRequestWithDefaults(method);
        if (!_requestFactory.hasApiUrl || _apiConnector.mode == ApiConnector.OFFLINE) return;

        var item = add(method, request, id);
        item.addEventListener(Event.COMPLETE, @event => onResponseFromImmediately(@event, method));
        item.addEventListener(ErrorEvent.ERROR, remove, priority: FIRST);
        _loader.loadNow(id);
    }

    public virtual void send(MethodQueueNode node, bool jsonRequest = false, string? networkPrefix = null)
    {
        node.requestId = createId(node.method);
        Cc.logch(CHANNEL, "<< call:", node.requestId);
        var request = jsonRequest
            ? _requestFactory.createJsonRequest(node.method, networkPrefix ?? "")
            : _requestFactory.createRequest(node.method);
        _current = add(node.method, request, node.requestId);
        _current.addEventListener(Event.COMPLETE, onResponse);
        _current.addEventListener(ErrorEvent.ERROR, onResponseError, priority: FIRST);
        _loader.loadNow(node.requestId);
    }

    /// <summary>Ends the request that is on its way: the game has answered in the server's place.</summary>
    public void giveUp()
    {
        if (_current != null) _loader.removeItem(_current);
        _current = null;
    }

    public virtual void onResponseFromImmediately(Event @event, ImmediatelyMethod method)
    {
        if (isTaken(((ILoadingItem)@event.target!).content)) method.onImmediatelySent();
        remove(@event);
    }

    public virtual void onResponse(Event @event)
    {
        var item = (ILoadingItem)@event.target!;
        var (id, isBinary, content) = (item.id!, item.isBinary, item.content);
        remove(@event);
        if (isBinary) _apiConnector.onResponseBinaryComplete(id, content);
        else _apiConnector.onResponseComplete(id, content as string);
    }

    public virtual void onResponseError(Event @event)
    {
        var item = (ILoadingItem)@event.target!;
        remove(@event);
        _apiConnector.onNetworkError(item.id!, (@event as ErrorEvent)?.text);
    }

    /// <summary>Drops all requests that are on their way.</summary>
    public virtual void dispose() => _loader.removeAll();

    ILoadingItem add(Method method, RequestData request, string id)
    {
        request.dataType = method.dataType ?? request.dataType;
        method.correctEditorRequestData(request);
        var item = _loader.addLoadItem(request);
        (item.id, item.maxTries) = (id, method.maxTries);
        return item;
    }

    void remove(Event @event)
    {
        if (@event is ErrorEvent) @event.stopImmediatePropagation();
        _loader.removeItem((ILoadingItem)@event.target!);
    }

    /// <summary>Networks that want a login first answer everything with their page, and bring nothing to the server.</summary>
    static bool isTaken(object? answer) =>
        JsonExtension.jsonToDictionary(answer as string) is { } known && known.ContainsKey("response") && known["error"] == null;

    static string createId(Method method) => $"{method.method}#{TextForm.of(Random.Shared.NextDouble())}";
}
