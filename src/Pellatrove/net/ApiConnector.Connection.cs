using dorrel.console;
using pellatrove.misc;
using pellatrove.net.methods;
using quorlin;

namespace pellatrove.net;

// Whether the server can be reached, and what happens when that changes.
public partial class ApiConnector
{
    public const string NOT_INITED = "NOT_INITED";
    public const string ONLINE = "ONLINE";

    // The server can't be reached; it has answered nonsense; a request has failed on its way.
    public const string OFFLINE = "OFFLINE";
    public const string OFFLINE_SERVER_ERROR = "OFFLINE_SERVER_ERROR";
    public const string OFFLINE_NETWORK_ERROR = "OFFLINE_NETWORK_ERROR";

    protected string _mode = NOT_INITED;

    /// <summary>The connection as it was last acted upon. After an error it is lost, whatever the device says.</summary>
    protected bool _internetAvaliable;

    /// <summary>Seconds for which a change of the connection has no effect.</summary>
    protected float _modeChangeLockTimer;

    protected ConnectionAppearController? _connectionAppearController;

    /// <summary>The mark that the server lacks something was set for calls on their way, and goes when they have arrived.</summary>
    bool _isUnsentRemembered;

    public virtual string mode => _mode;
    public virtual bool online => _mode == ONLINE;

    /// <summary>Begins to look after the calls, frame by frame.</summary>
    public virtual void setup()
    {
        if (_mode == NOT_INITED) updateMode(InternetExtension.isConnectionAvaliable ? ONLINE : OFFLINE);
        if (_isInJuggler || Quorlin.current == null) return;

        _isInJuggler = true;
        Quorlin.current.juggler.add(this);
    }

    public virtual void updateMode(string mode)
    {
        if (mode == _mode) return;

        _mode = mode;
        _internetAvaliable = online;
        Cc.warnch(CHANNEL, "mode changed to " + mode);
    }

    /// <summary>Keeps the connection as it is.</summary>
    public virtual void lockModeChange(float seconds)
    {
        Cc.logch(CHANNEL, $"Lock mode change for: {TextForm.of(seconds)}");
        _modeChangeLockTimer = seconds;
    }

    public virtual void onConnectionAppear()
    {
        updateMode(ONLINE);
        connectionAppearController.onConnectionAppear();
        if (_queueDelayed.Count > 0) flush();
    }

    /// <summary>As soon as the game has started.</summary>
    public virtual void bringProgress() => connectionAppearController.syncUser();

    ConnectionAppearController connectionAppearController => _connectionAppearController ??= new ConnectionAppearController(this);

    /// <summary>The game answers what the server hasn't.</summary>
    public virtual void onConnectionLost(string reason)
    {
        updateMode(reason);
        Cc.logch(CHANNEL, "processing commands localy:");
        _apiConnectHelper.giveUp();
        List<MethodQueueNode> unanswered = [.. _currentNode?.method.childCommands ?? only(_currentNode), .. _queueDelayed];
        _queueDelayed.Clear();
        (_currentNode, _hasDelayed, _isUnsentRemembered) = (null, false, false);
        if (unanswered.Count > 0) store.sync.setLocalChanged(true);
        unanswered.ForEach(processCommandOnLostConnection);
        store.sync.onConnectionLost();
        _waiting = false;

        static List<MethodQueueNode> only(MethodQueueNode? node) => node == null ? [] : [node];
    }

    protected virtual void processCommandOnLostConnection(MethodQueueNode node)
    {
        var name = node.method.method;
        Cc.logch(CHANNEL, name);
        if (node.method.turbo)
        {
            Cc.logch(CHANNEL, name + " was already procesed, skipping");
        }
        else if (tryEmulateServerResponse(node))
        {
            Cc.logch(CHANNEL, name + " successfully proccessed");
        }
        else
        {
            Cc.logch(CHANNEL, name + " can't be processed localy, return NoInternet response");
            applyCallback(node.callback, makeNoInternetResponse());
        }
    }

    /// <summary>Writes down how levels ended whose turn hasn't come yet: the program may end before.</summary>
    public virtual void saveUnsent()
    {
        List<MethodQueueNode> unanswered = [.. _currentNode?.method.childCommands ?? [], .. _queueDelayed, .. _queue];
        foreach (var end in unanswered.Select(static node => node.method).OfType<MethodLevelEnd>())
        {
            end.emulateServerResponse();
            rememberUnsent();
        }
    }

    void checkConnection(float time)
    {
        if (_modeChangeLockTimer > 0)
        {
            _modeChangeLockTimer -= time;
            return;
        }
        var isAvailable = InternetExtension.isConnectionAvaliable;
        if (isAvailable == _internetAvaliable) return;

        if (isAvailable) onConnectionAppear();
        else onConnectionLost(OFFLINE);
        _internetAvaliable = isAvailable;
    }

    /// <summary>If the program is killed before the batch has arrived, the next start makes up for it.</summary>
    void rememberUnsent()
    {
        if (store.sync.isChanged) return;

        store.sync.setLocalChanged(true);
        _isUnsentRemembered = true;
    }

    void forgetUnsent()
    {
        store.sync.onAnswered();
        if (!_isUnsentRemembered || _queueDelayed.Concat(_queue).Any(static node => node.method.hasLocalChanges)) return;

        _isUnsentRemembered = false;
        store.sync.makeSynced();
    }
}
