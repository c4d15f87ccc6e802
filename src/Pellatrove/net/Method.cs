using System;
using System.Collections.Generic;
using pellatrove.domain;
using pellatrove.misc;

namespace pellatrove.net;

/// <summary>A call to the game server: what it sends, how the connector treats it, and what the game answers in the server's place.</summary>
[NotBuiltYet]
public class Method
{
    public const int MULTI_TRIES = 5;

    protected string _method;
    protected MethodParams? _params;
    protected int _maxTries = 1;
    protected bool _isAdmin, _delayed, _skipped, _turbo, _disableVersionCheck;
    protected Action<MethodQueueNode>? _onRetry, _onReject;

    /// <summary>The calls of a batch.</summary>
    public List<MethodQueueNode>? childCommands;
    public bool isMultiCommand;
    public string? dataType;

    /// <param name="method">Its name on the server.</param>
    public Method(string method)
    {
        _method = method;
        initDefaultNetworkErrorHandlers();
    }

    /// <summary>Waits for the next batch when it is sent.</summary>
    public virtual bool delayed => _delayed;

    /// <summary>Travels with others in a batch.</summary>
    public virtual bool wrapInCommand => true;

    /// <summary>The offline copy of the player takes over the server's answer.</summary>
    public virtual bool updateLocalData => true;

    public virtual string apiDomain => "api";

    /// <summary>Was answered by the game, so the server's answer comes too late.</summary>
    public virtual bool turbo => _turbo;

    /// <summary>Is never sent.</summary>
    public virtual bool skipped => _skipped;

    public virtual string method => _method;
    public virtual MethodParams? @params => _params;
    public virtual string httpMethod => "POST";
    public virtual bool isAdmin => _isAdmin;
    public virtual int maxTries => _maxTries;
    public virtual string? host => null;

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

    public virtual void addVersionParamsIntoDictionary(ValueMap map) { }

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

    public virtual string toString() => $"{httpMethod} '{method}' ({getParamsAsJSONString()})";

    public override string ToString() => toString();
}
