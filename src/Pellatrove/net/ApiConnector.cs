using System;
using System.Collections.Generic;
using pellatrove.domain;
using pellatrove.domain.singleton;
using pellatrove.game;
using pellatrove.localProgress;
using pellatrove.misc;
using Platform;

namespace pellatrove.net;

/// <summary>The way to the game server. Without one it answers from what came with the program, one call a frame.</summary>
[NotBuiltYet]
public class ApiConnector : ISingleton
{
    static ApiConnector? _instance;

    readonly Queue<MethodQueueNode> _queue = [];

    public ApiConnector() => SingletonManager.getInstance().addSingleton(this);

    public static ApiConnector getInstance() => _instance ??= new ApiConnector();

    /// <summary>The call that is being answered.</summary>
    public MethodQueueNode? currentNode { get; private set; }

    public bool isWaiting => currentNode != null;

    public virtual void configure(
        string? token, string? apiUrl, bool supportTurbo, bool jsonRequest = false, string? networkPrefix = null)
    { }

    public virtual void setup() { }

    /// <param name="callback">Gets an answer in any case: "response" holds it, or "error" says why there is none.</param>
    public virtual void call(Method method, Action<ValueMap>? callback = null)
    {
        _queue.Enqueue(new MethodQueueNode(method, callback));
        if (_queue.Count == 1) Delayed.call0(0, answerNext);
    }

    /// <summary>Past all others, and without an answer.</summary>
    public virtual void callImmediately(Method method) { }

    public virtual void destroy()
    {
        Delayed.killCallsTo(answerNext);
        _queue.Clear();
        _instance = null;
    }

    void answerNext()
    {
        currentNode = _queue.Peek();
        try
        {
            currentNode.callback?.Invoke(answer(currentNode.method.method));
        }
        finally
        {
            currentNode = null;
            // The callback may have ended everything.
            if (_queue.TryDequeue(out _) && _queue.Count > 0) Delayed.call0(0, answerNext);
        }
    }

    static ValueMap answer(string method) => method switch
    {
        "mobile.login" => login(),
        "config.game" => shipped("config.game"),
        "user.get" => shipped("user.template"),
        "sync.time" => response(new ValueMap { ["clientTime"] = now(), ["serverTime"] = now() }),
        "mail.check" => response(new List<object?>()),
        _ => response(new ValueMap()),
    };

    static ValueMap login()
    {
        var answer = shipped("config.flashVars");
        if (answer["response"] is ValueMap parameters)
            parameters["lang"] = LocalData.getInstance().getString(LocalData.LANGUAGE) is { Length: > 0 } chosen ? chosen : Host.Device.Language;
        return answer;
    }

    static ValueMap shipped(string name) => LocalDataProcessor.forceGetResponse(name, embed: true) ?? throw new vantex.errors.Error($"No {name} response !");

    static ValueMap response(object content) => new() { ["expiration"] = 0, ["response"] = content };

    static double now() => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
}
