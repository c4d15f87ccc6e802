/*
 * Packs several queued calls into one request. The constructor lets each child write its
 * parameters and command name into a map and stores the list as JSON; addParamsIntoDictionary
 * sends that text and signs it with the token. The JSON is made at construction, so later changes
 * to a child's parameters don't reach the request. Retries and rejections are passed back down to
 * the children.
 */
using pellatrove.misc;
using pellatrove.net.apiconnector;
using vantex.errors;

namespace pellatrove.net.methods;

/// <summary>A batch of calls that travel together, signed as one.</summary>
public class MethodCommands : Method
{
    const string API = "/m3api";

    public MethodCommands(List<MethodQueueNode> commands) : base("commands", tellsVersion: false)
    {
        // A copy, so the caller can clear or refill its own list without changing this batch.
        childCommands = [.. commands];
        isMultiCommand = true;
        // The child with the fewest tries sets the limit: limits of 5 and 2 give at most 2.
        // MULTI_TRIES caps the result and keeps Min from throwing on an empty batch.
        _maxTries = childCommands.Select(static child => child.method.maxTries).Append(MULTI_TRIES).Min();
        setParams(new MethodParams { commands = JsonExtension.toJson(childCommands.ConvertAll<object?>(describe)) });
    }

    /// <summary>What goes into the signature, and which only the game and the server know.</summary>
    public static string KEY => IntegrityKey.value;

    public override bool wrapInCommand => false;

    public override void addParamsIntoDictionary(ValueMap map)
    {
        if (map.ContainsKey("sig")) throw new Error("Sig already exists");

        map["commands"] = __isExecutionToString ? "(...)" : _params!.commands;
        // Signs the real JSON even when the map only shows "(...)". Without a token entry there is
        // no signature, so the token must be in the map before this runs.
        if (map.ContainsKey("token")) map["sig"] = SignatureUtil.make(map["token"] ?? "", _params!.commands);
    }

    public override string getTokenQuery(string? token)
    {
        // Children a.b and c.d with token T give ?commands=a.b,c.d&token=T.
        var names = string.Join(',', childCommands!.Select(static child => child.method.method));
        return $"?commands={names}" + (token == null ? "" : "&token=" + token);
    }

    /// <summary>A call that one part of the server must answer takes the others along.</summary>
    public override void correctEditorRequestData(RequestData request)
    {
        // The first child with a host decides for the whole batch: host h turns /m3api into
        // /h/m3api.
        if (childCommands!.Select(static child => child.method.host).FirstOrDefault(static host => host != null) is { } host)
            request.url = request.url.Replace(API, $"/{host}{API}");
    }

    /// <summary>
    /// A single child's action is handed out directly and gets the node that the caller passes;
    /// with several, onRetry gives each child its own node.
    /// </summary>
    public override Action<MethodQueueNode>? getOnRetryAction() => childCommands switch
    {
        [] => null,
        [var only] => only.method.getOnRetryAction(),
        _ => onRetry,
    };

    public override Action<MethodQueueNode>? getOnRejectAction() => childCommands switch
    {
        [] => null,
        [var only] => only.method.getOnRejectAction(),
        _ => onReject,
    };

    public virtual void onRetry(MethodQueueNode node) =>
        childCommands!.ForEach(static child => child.method.getOnRetryAction()?.Invoke(child));

    public virtual void onReject(MethodQueueNode node) =>
        childCommands!.ForEach(static child => child.method.getOnRejectAction()?.Invoke(child));

    static object describe(MethodQueueNode child)
    {
        var map = new ValueMap();
        child.method.addParamsIntoDictionary(map);
        child.method.addVersionParamsIntoDictionary(map);
        // Written last, so it would replace a child's own parameter of the same name.
        map["command"] = child.method.method;
        return map;
    }
}
