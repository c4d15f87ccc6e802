using pellatrove.domain;
using pellatrove.misc;
using pellatrove.net.apiconnector;

namespace pellatrove.net;

/// <summary>A call to the game server: what it sends, how the connector treats it, and what the game answers in the server's place.</summary>
public class Method
{
    public const int MULTI_TRIES = 5;

    /// <summary>Developers pretend that this program, or its files, are old.</summary>
    public static bool __debug_versionMakeOld, __debug_staticVersionMakeOld;

    protected string _method;
    protected MethodParams? _params;
    protected string _httpMethod = "POST";
    protected int _maxTries;
    protected bool _isAdmin, _delayed, _skipped, _turbo, _disableVersionCheck;
    protected string? _host;
    protected Action<MethodQueueNode>? _onRetry, _onReject;

    /// <summary>The text is for the log, where large and secret values have no place.</summary>
    protected bool __isExecutionToString;

    /// <summary>The calls of a batch.</summary>
    public List<MethodQueueNode>? childCommands;
    public bool isMultiCommand;
    public string? dataType;

    /// <param name="method">Its name on the server.</param>
    /// <param name="tellsVersion">False for calls that don't tell the server how old this program is.</param>
    public Method(string method, MethodParams? @params = null, int maxTries = 1, bool delayed = false, bool tellsVersion = true)
    {
        (_method, _params, _maxTries, _delayed, _disableVersionCheck) = (method, @params, maxTries, delayed, !tellsVersion);
        initDefaultNetworkErrorHandlers();
    }

    /// <summary>Waits for the next batch when it is sent.</summary>
    public virtual bool delayed => _delayed;

    /// <summary>Travels with others in a batch.</summary>
    public virtual bool wrapInCommand => true;

    /// <summary>The offline copy of the player takes over the server's answer.</summary>
    public virtual bool updateLocalData => true;

    /// <summary>The offline copy of the player is ahead of the server until this call has arrived there.</summary>
    public virtual bool hasLocalChanges => turbo;

    /// <summary>When the server refuses this call, the game answers it itself and goes on alone for a while. Callers of others are told.</summary>
    public virtual bool needsAnswer => false;

    public virtual string apiDomain => "api";

    /// <summary>Was answered by the game, so the server's answer comes too late.</summary>
    public virtual bool turbo => _turbo;

    /// <summary>Is never sent.</summary>
    public virtual bool skipped => _skipped;

    public virtual string method => _method;
    public virtual MethodParams? @params => _params;
    public virtual string httpMethod => _httpMethod;
    public virtual bool isAdmin => _isAdmin;
    public virtual int maxTries => _maxTries;

    /// <summary>The part of the server that must answer, if not any.</summary>
    public virtual string? host => _host;

    public virtual void setParams(MethodParams @params) => _params = @params;

    public virtual void addParamsIntoURLVariables(ValueMap map)
    {
        addCommonParams(map);
        addVersionParamsIntoDictionary(map);
        addParamsIntoDictionary(map);
    }

    public virtual string? getParamsAsJSONString()
    {
        var map = new ValueMap();
        addParamsIntoURLVariables(map);
        return JsonExtension.toJson(map);
    }

    public virtual void addCommonParams(ValueMap map) => map["time"] = Repository.getInstance().timeUtil.serverTimeMs;

    /// <summary>Writes what this call sends besides.</summary>
    public virtual void addParamsIntoDictionary(ValueMap map) { }

    /// <summary>Lets the server tell the player of a new version, unless that would disturb him now.</summary>
    public virtual void addVersionParamsIntoDictionary(ValueMap map)
    {
        var game = Repository.getInstance();
        if (game.isMobile || _disableVersionCheck || !game.isSoftUpdateWindowAllowedToShowNow()) return;

        var config = ApplicationConfig.getInstance();
        map["fl_ver"] = __debug_versionMakeOld ? 1 : config.version;
        map["st_ver"] = __debug_staticVersionMakeOld && !__debug_versionMakeOld ? 1 : config.staticVersion;
    }

    /// <summary>Signs all values, in the order of their names.</summary>
    public virtual void addSignaruteToDictionary(ValueMap map)
    {
        string[] names = [.. map.Keys];
        Array.Sort(names, string.CompareOrdinal);
        map["sig"] = SignatureUtil.make(Array.ConvertAll(names, name => map[name]));
    }

    /// <summary>Doesn't tell the server how old this program is.</summary>
    public virtual Method disableVersionCheck()
    {
        _disableVersionCheck = true;
        return this;
    }

    public virtual ValueMap makeResponse(object? data) => new() { ["expiration"] = 0, ["response"] = data };

    /// <summary>The game's own answer; none when only the server can give one.</summary>
    public virtual ValueMap? emulateServerResponse() => null;

    /// <summary>Keeps what the game will need of the server's answer when it is offline.</summary>
    public virtual void checkServerResponse(ValueMap data) { }

    /// <summary>The last word on the request before it is sent.</summary>
    public virtual void correctEditorRequestData(RequestData request) { }

    public virtual bool isOnline() => ApiConnector.getInstance().online;

    public virtual void skipRequest() => _skipped = true;

    public virtual void markAsTurbo() => _turbo = true;

    public virtual Action<MethodQueueNode>? getOnRetryAction() => _onRetry;

    public virtual Action<MethodQueueNode>? getOnRejectAction() => _onReject;

    public virtual void initDefaultNetworkErrorHandlers() => _onRetry = onNetworkErrorRetryDefaultCallback;

    public virtual void onNetworkErrorRetryDefaultCallback(MethodQueueNode node) =>
        ApiConnector.getInstance().call(node.method, node.callback);

    /// <summary>What to do when the player, told that the server can't be reached, tries again or gives up.</summary>
    public virtual Method setOnNetworkErrorHandlers(Action<MethodQueueNode>? onRetry, Action<MethodQueueNode>? onReject)
    {
        (_onRetry, _onReject) = (onRetry, onReject);
        return this;
    }

    public virtual void clearOnNetworkErrorHandlers()
    {
        _onRetry = _onReject = null;
        childCommands?.ForEach(static child => child.method.clearOnNetworkErrorHandlers());
    }

    /// <summary>For calls that fail silently.</summary>
    public virtual void dummyNetworkErrorCallback(MethodQueueNode node) => node.method.clearOnNetworkErrorHandlers();

    public virtual string getTokenQuery(string? token) => token == null ? "" : "?token=" + token;

    public virtual string toString()
    {
        __isExecutionToString = true;
        try
        {
            return $"{httpMethod} '{method}' ({getParamsAsJSONString()})";
        }
        finally
        {
            __isExecutionToString = false;
        }
    }

    public override string ToString() => toString();
}
