using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.windows.popupGameUpdate;

namespace pellatrove.net;

// What the server says.
public partial class ApiConnector
{
    const string ERROR = "error";
    const string RESPONSE = "response";
    const string RESPONSE_ERROR = "response_error";
    const int MOST_LOGGED = 200;

    bool isDefault => _id == DEFAULT_ID;

    public virtual void onResponseComplete(string requestId, string? text)
    {
        if (!isAwaited(requestId)) return;

        Cc.logch(CHANNEL, ">> call:", requestId);
        responseCompletedProcess(parseResponse(requestId, text), isBinary: false);
    }

    public virtual void onResponseBinaryComplete(string requestId, object? content)
    {
        if (isAwaited(requestId)) responseCompletedProcess(new ValueMap { [RESPONSE] = content }, isBinary: true);
    }

    public virtual void onNetworkError(string requestId, string? error)
    {
        if (!isAwaited(requestId)) return;

        if (Repository.getInstance().isMobile)
            goOffline(OFFLINE_NETWORK_ERROR);
        else
            responseCompletedProcess(makeErrorResponse(RESPONSE_ERROR, $"NetworkError: {requestId} => {error}"), isBinary: false);
    }

    /// <summary>Answers to a request that was given up come too late.</summary>
    bool isAwaited(string requestId)
    {
        if (_currentNode == null)
            Cc.logch(CHANNEL, ">> recieve response with no internet:", requestId);
        else if (_currentNode.requestId != requestId)
            Cc.logch(CHANNEL, $">> response id mismatch : {requestId} != {_currentNode.requestId}");
        return _currentNode?.requestId == requestId;
    }

    protected virtual ValueMap parseResponse(string requestId, string? text)
    {
        logResponse(requestId, text);
        var answer = JsonExtension.jsonToDictionary(text);
        var reason = string.IsNullOrEmpty(text) ? "empty response"
            : answer == null ? "unreadable response"
            : isRefused(answer) ? null
            : answer[ERROR] != null ? describeError(answer)
            : answer.ContainsKey(RESPONSE) ? null
            : "no response in the answer";
        // The answer to a single call is looked at when that gets it.
        if (answer != null && _currentNode!.method.isMultiCommand) checkResponseForSoftUpdate(answer);
        return reason == null ? answer! : makeErrorResponse(RESPONSE_ERROR, $"{requestId.Split('#')[0]} => {reason}");
    }

    /// <summary>The server has nothing against the game, only against this call, which came alone. One in a batch says so in its own answer.</summary>
    bool isRefused(ValueMap answer) => !_currentNode!.method.isMultiCommand && answer[ERROR] is ValueMap;

    protected virtual void responseCompletedProcess(ValueMap answer, bool isBinary)
    {
        var node = _currentNode!;
        if (answer[ERROR] != null && !isRefused(answer))
        {
            fail(node, answer);
            return;
        }
        if (!node.method.isMultiCommand)
        {
            processCommandResponse(node, answer, isBinary);
        }
        else if (processBatch(node.method.childCommands!, answer) is { Count: > 0 } unanswered)
        {
            node.method.childCommands = unanswered;
            fail(node, makeErrorResponse(RESPONSE_ERROR, "Too few answers"));
            return;
        }
        // A callback may have brought another player.
        if (_currentNode == node) (_currentNode, _waiting) = (null, false);
        forgetUnsent();
    }

    /// <returns>Whether the game is too old for this answer, and nobody gets it.</returns>
    protected virtual bool processCommandResponse(MethodQueueNode node, ValueMap data, bool isBinary)
    {
        if (!isBinary && checkResponseForSoftUpdate(data)) return true;

        if (data.ContainsKey("serverTime")) Repository.getInstance().updateTimeUtil(data.number("serverTime"));
        if (data[ERROR] != null)
        {
            var message = (data.text("command") is { } command ? command + " => " : "") + describeError(data);
            if (node.errorCallback != null)
                node.errorCallback(data);
            else if (Repository.getInstance().isMobile)
                bearRefusal(node, data, message);
            else
                openError(message);
            return false;
        }
        node.method.clearOnNetworkErrorHandlers();
        if (node.method.turbo) return false;

        if (_supportTurbo)
        {
            if (node.method.updateLocalData) store.updateFromResponse(data);
            node.method.checkServerResponse(data);
        }
        applyCallback(node.callback, data);
        return false;
    }

    /// <summary>The game goes on, whatever the server has against a call.</summary>
    void bearRefusal(MethodQueueNode node, ValueMap data, string message)
    {
        Cc.warnch(CHANNEL, message);
        // What the server doesn't take in this way, the next sync brings.
        if (node.method.hasLocalChanges) _isUnsentRemembered = false;
        if (node.method.turbo) bringProgress();
        else if (!node.method.needsAnswer) applyCallback(node.callback, data);
    }

    /// <summary>Tells the player that there is a newer game.</summary>
    /// <returns>Whether this one can't go on.</returns>
    protected virtual bool checkResponseForSoftUpdate(ValueMap data)
    {
        foreach (var place in new[] { data, data.response() })
        {
            if (place?.ContainsKey(PopupGameUpdate.TYPE_FLASH_RELOAD) == true)
            {
                openSoftUpdate(PopupGameUpdate.TYPE_FLASH_RELOAD);
                return true;
            }
            if (place?.ContainsKey(PopupGameUpdate.TYPE_STATIC_RELOAD) == true)
            {
                openSoftUpdate(PopupGameUpdate.TYPE_STATIC_RELOAD);
                return false;
            }
        }
        return false;
    }

    protected virtual bool openSoftUpdate(string type) => isDefault && Repository.getInstance().openSoftUpdate(type);

    protected virtual void openError(string message)
    {
        if (!isDefault) return;

        var canBeMended = message.StartsWith("NetworkError", System.StringComparison.Ordinal)
            && (_currentNode?.method.getOnRetryAction() ?? _currentNode?.method.getOnRejectAction()) != null;
        Repository.getInstance().errorGame(message, "server", canBeMended ? _currentNode : null);
    }

    protected virtual void logResponse(string requestId, string? text)
    {
        text ??= "";
        Cc.logch(CHANNEL, requestId, "=>", text[..int.Min(MOST_LOGGED, text.Length)]);
    }

    /// <returns>The calls for which the server had no answer.</returns>
    List<MethodQueueNode> processBatch(List<MethodQueueNode> children, ValueMap answer)
    {
        var items = answer.items(RESPONSE) ?? answer.response()?.items("commands") ?? [];
        List<MethodQueueNode> unanswered = [];
        for (var i = 0; i < children.Count; i++)
        {
            if (i >= items.Count || items[i] is not ValueMap item)
            {
                unanswered.Add(children[i]);
            }
            else if (processCommandResponse(children[i], item, isBinary: false))
            {
                // Nobody knows whether the server has taken the others. The next start brings them again.
                saveUnsent();
                _isUnsentRemembered = false;
                return [];
            }
            else if (item[ERROR] != null && children[i] is { errorCallback: null, method.needsAnswer: true })
            {
                // The next connection begins with a new login, in case that this one is to blame.
                updateToken(null);
                unanswered.Add(children[i]);
            }
        }
        return unanswered;
    }

    void fail(MethodQueueNode node, ValueMap answer)
    {
        if (Repository.getInstance().isMobile)
        {
            goOffline(OFFLINE_SERVER_ERROR);
            return;
        }
        openError(answer.text("message") ?? "");
        node.errorCallback?.Invoke(answer);
        (_currentNode, _waiting) = (null, false);
    }

    void goOffline(string reason)
    {
        onConnectionLost(reason);
        lockModeChange(BAD_CONNECTION_LOCK_TIME);
    }

    /// <summary>An error has a code and a message, or is only a kind; then the message stands beside it.</summary>
    public static string describeError(ValueMap answer) => answer[ERROR] is ValueMap known
        ? (known.text("code") is { } code ? code + ": " : "") + known.text("message")
        : answer.text("message") ?? TextForm.of(answer[ERROR]);
}
