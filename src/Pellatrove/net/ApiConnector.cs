using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.singleton;
using pellatrove.localProgress.user;
using pellatrove.misc;
using pellatrove.net.apiconnector;
using pellatrove.net.methods;
using pellatrove.windows.dialogManager;
using quorlin;

namespace pellatrove.net;

/// <summary>The way to the game server. Calls wait here for their turn, and every caller gets an answer, from the server or from the game itself.</summary>
/// <remarks>
/// One request is on its way at a time. While the server can be reached, what the game answers itself is reported to it later,
/// in a batch. Without it the game goes on alone, and brings the server all that was done when it is back.
/// </remarks>
public partial class ApiConnector : ISingleton, IAnimatable
{
    public const string LOAD_ERROR = "load_error:";

    /// <summary>The connector that speaks for the game: only its errors are the player's.</summary>
    public const string DEFAULT_ID = "ApiConnection";

    /// <summary>Seconds from one saving and reporting to the next.</summary>
    public const float FLUSH_INTERVAL = 4;

    /// <summary>Seconds before a server that has failed is asked again.</summary>
    public const float BAD_CONNECTION_LOCK_TIME = 6;

    const string CHANNEL = "ApiConnector";

    static ApiConnector? _instance;

    protected readonly string _id;
    protected readonly RequestFactory _requestFactory = new();
    protected readonly ApiConnectorHelper _apiConnectHelper;

    protected readonly List<MethodQueueNode> _queue = [];

    /// <summary>What the next batch brings: calls that can wait, and those that the game has answered itself.</summary>
    protected readonly List<MethodQueueNode> _queueDelayed = [];

    /// <summary>The call whose request is on its way.</summary>
    protected MethodQueueNode? _currentNode;

    protected bool _configured;
    protected bool _waiting;

    /// <summary>A call waits for the next batch and its answer. The game answers none meanwhile, so that the server gets all in their order.</summary>
    protected bool _hasDelayed;

    /// <summary>The game may answer calls itself.</summary>
    protected bool _supportTurbo = true;

    protected float _flushTimer;
    protected bool _jsonRequest;
    protected string _networkPrefix = "";
    protected bool _isInJuggler;

    public ApiConnector(string? id = null)
    {
        _id = id ?? DEFAULT_ID;
        _apiConnectHelper = new ApiConnectorHelper(this, _id);
        SingletonManager.getInstance().addSingleton(this);
    }

    public static ApiConnector getInstance() => _instance ??= new ApiConnector();

    public virtual RequestFactory requestFactory => _requestFactory;

    /// <summary>Knows where the server is.</summary>
    public virtual bool configured => _configured;

    public virtual bool isWaiting => _waiting;

    public virtual MethodQueueNode? currentNode => _currentNode;

    /// <summary>Forgets all calls: another player comes.</summary>
    public virtual void clear()
    {
        _queue.Clear();
        _queueDelayed.Clear();
        (_waiting, _hasDelayed, _currentNode) = (false, false, null);
    }

    /// <param name="supportTurbo">Lets the game answer calls itself.</param>
    /// <param name="jsonRequest">Sends JSON instead of forms.</param>
    /// <param name="networkPrefix">Stands before the names of calls that are sent as JSON.</param>
    public virtual void configure(
        string? token, string? apiUrl, bool supportTurbo, bool jsonRequest = false, string? networkPrefix = null)
    {
        (_supportTurbo, _jsonRequest, _networkPrefix) = (supportTurbo, jsonRequest, networkPrefix ?? "");
        Cc.logch(CHANNEL, "url:", apiUrl);
        updateToken(token);
        if (apiUrl != null) _requestFactory.setApiUrl(apiUrl);
        _configured |= !string.IsNullOrEmpty(apiUrl);
    }

    public virtual void updateToken(string? token)
    {
        _requestFactory.setToken(token);
        Cc.logch(CHANNEL, "The token was updated");
    }

    public virtual bool hasToken() => _requestFactory.hasToken();

    /// <param name="callback">Gets "response", or "error" that says why there is none.</param>
    public virtual MethodQueueNode? call(Method? method, Action<ValueMap>? callback = null) => addQueuedCommand(method, callback);

    public virtual MethodQueueNode? addQueuedCommand(Method? method, Action<ValueMap>? callback)
    {
        if (method == null) return null;
        // What waits for a batch was asked for before.
        if (!method.wrapInCommand) flush();
        var node = new MethodQueueNode(method, callback);
        _queue.Add(node);
        return node;
    }

    /// <summary>Before all calls that wait.</summary>
    public virtual void addUrgentCommand(Method? method, Action<ValueMap>? callback = null)
    {
        if (method != null) _queue.Insert(0, new MethodQueueNode(method, callback));
    }

    /// <param name="errorCallback">Gets the answer when the server refuses the call, which is then no reason to stop the game.</param>
    public virtual void callEditor(Method method, Action<ValueMap>? callback, Action<ValueMap>? errorCallback)
    {
        if (addQueuedCommand(method, callback) is { } node) node.errorCallback = errorCallback;
    }

    /// <summary>Past all others, and without an answer.</summary>
    public virtual void callImmediately(ImmediatelyMethod method) => _apiConnectHelper.sendImmediately(method);

    /// <summary>Has the batch sent that waits.</summary>
    public virtual void flush()
    {
        _flushTimer = 0;
        if (_queueDelayed.Count == 0) return;

        Cc.logch(CHANNEL, $"Flush {_queueDelayed.Count} commands");
        _queue.Add(new MethodQueueNode(new MethodFlush(), null));
    }

    public virtual void advanceTime(float time)
    {
        checkConnection(time);
        if (_supportTurbo) saveAndReport(time);
        checkAndSendCommand();
    }

    public virtual void checkAndSendCommand()
    {
        if (_waiting || _queue.Count == 0) return;

        var node = _queue[0];
        _queue.RemoveAt(0);
        send(node);
    }

    public virtual void destroy()
    {
        _apiConnectHelper.dispose();
        Quorlin.current?.juggler.remove(this);
        _connectionAppearController?.destroy();
        if (_instance == this) _instance = null;
    }

    protected virtual void send(MethodQueueNode node)
    {
        Cc.logch(CHANNEL, "call:", node.method.toString());
        if (!_configured)
        {
            Cc.errorch(CHANNEL, ">> call: connector not configured");
            applyCallback(node.callback, makeErrorResponse("client_internal", "ApiConnector is not configured"));
            return;
        }
        _waiting = true;
        if (_supportTurbo && !_hasDelayed && tryEmulateServerResponse(node))
        {
            if (!node.method.skipped && online) delay(node);
            _waiting = false;
        }
        else if (node.method.skipped)
        {
            _waiting = false;
        }
        else if (online)
        {
            sendToServer(node);
        }
        else
        {
            refuse(node);
        }
    }

    /// <returns>Whether the game has answered the call itself.</returns>
    protected virtual bool tryEmulateServerResponse(MethodQueueNode node)
    {
        if (node.method.emulateServerResponse() is not { } answer) return false;

        if (!online) store.sync.setLocalChanged(true);
        if (!node.method.skipped) node.method.markAsTurbo();
        applyCallback(node.callback, answer);
        return true;
    }

    /// <summary>A new one for each caller, who may change it.</summary>
    public virtual ValueMap makeNoInternetResponse() =>
        new() { [ERROR] = new ValueMap { ["code"] = 1, ["message"] = "no_internet" } };

    public static ValueMap makeErrorResponse(string error, string message) => new() { [ERROR] = error, ["message"] = message };

    /// <summary>What the player is about to see is saved.</summary>
    protected virtual void applyCallback(Action<ValueMap>? callback, ValueMap answer)
    {
        store.flush();
        callback?.Invoke(answer);
    }

    static LocalUserDataProcessor store => LocalUserDataProcessor.getInstance();

    void saveAndReport(float time)
    {
        _flushTimer += time;
        if (_flushTimer < FLUSH_INTERVAL) return;

        store.flush();
        if (online) flush();
        _flushTimer = 0;
    }

    void sendToServer(MethodQueueNode node)
    {
        if (node.method.delayed)
        {
            delay(node);
            (_waiting, _hasDelayed) = (false, true);
            return;
        }
        if (node.method.wrapInCommand)
        {
            if (node.method is not MethodFlush) delay(node);
            node = new MethodQueueNode(Methods.multiCommand(_queueDelayed), null);
            _queueDelayed.Clear();
            _hasDelayed = false;
        }
        _currentNode = node;
        _apiConnectHelper.send(node, _jsonRequest, _networkPrefix);
    }

    void delay(MethodQueueNode node)
    {
        _queueDelayed.Add(node);
        if (node.method.hasLocalChanges) rememberUnsent();
    }

    void refuse(MethodQueueNode node)
    {
        _waiting = false;
        applyCallback(node.callback, makeNoInternetResponse());
        // Before the game has started, there is nothing to show a dialog with.
        if (Repository.getInstance() is { gameStarted: true, dialogManager: { } dialogs } && !dialogs.isWindowOpened(DialogList.CONNECT_DIALOG))
            dialogs.createWindow(DialogList.CONNECT_DIALOG, null, top: true);
    }
}
