using System;
using System.Collections.Generic;
using pellatrove.domain.singleton;
using pellatrove.game;
using pellatrove.localProgress.user;
using pellatrove.misc;

namespace pellatrove.net;

/// <summary>The way to the game server. There is none yet: the game answers itself, one call a frame.</summary>
[NotBuiltYet]
public class ApiConnector : ISingleton
{
    public const string ONLINE = "ONLINE";
    public const string OFFLINE = "OFFLINE";

    /// <summary>Seconds from one saving to the next.</summary>
    public const float FLUSH_INTERVAL = 4;

    static ApiConnector? _instance;

    readonly Queue<MethodQueueNode> _queue = [];

    public ApiConnector() => SingletonManager.getInstance().addSingleton(this);

    public static ApiConnector getInstance() => _instance ??= new ApiConnector();

    /// <summary>The call that is being answered.</summary>
    public MethodQueueNode? currentNode { get; private set; }

    public bool isWaiting => currentNode != null;
    public virtual string mode { get; private set; } = OFFLINE;
    public virtual bool online => mode == ONLINE;

    public virtual void configure(
        string? token, string? apiUrl, bool supportTurbo, bool jsonRequest = false, string? networkPrefix = null)
    { }

    public virtual void setup()
    {
        Delayed.killCallsTo(save);
        Delayed.call0(FLUSH_INTERVAL, save);
    }

    public virtual void updateMode(string mode) => this.mode = mode;

    /// <param name="callback">Gets "response", or "error" that says why there is none.</param>
    public virtual void call(Method method, Action<ValueMap>? callback = null)
    {
        _queue.Enqueue(new MethodQueueNode(method, callback));
        if (_queue.Count == 1) Delayed.call0(0, answerNext);
    }

    /// <summary>Past all others, and without an answer.</summary>
    public virtual void callImmediately(Method method) { }

    public virtual ValueMap makeNoInternetResponse() =>
        new() { ["error"] = new ValueMap { ["code"] = 1, ["message"] = "no_internet" } };

    public virtual void destroy()
    {
        Delayed.killCallsTo(answerNext);
        Delayed.killCallsTo(save);
        _queue.Clear();
        _instance = null;
    }

    void answerNext()
    {
        currentNode = _queue.Peek();
        try
        {
            answer(currentNode);
        }
        finally
        {
            currentNode = null;
            // The callback may have ended everything.
            if (_queue.TryDequeue(out _) && _queue.Count > 0) Delayed.call0(0, answerNext);
        }
    }

    void answer(MethodQueueNode node)
    {
        var own = node.method.emulateServerResponse();
        if (own != null && !online) LocalUserDataProcessor.getInstance().sync.setLocalChanged(true);
        if (own != null || !node.method.skipped) node.callback?.Invoke(own ?? makeNoInternetResponse());
    }

    void save()
    {
        LocalUserDataProcessor.getInstance().flush();
        setup();
    }
}
