using dorrel.console;
using pellatrove.misc;
using pellatrove.social;

namespace pellatrove.net.methods;

/// <summary>Brings a log. It may go past all other calls, and never with them.</summary>
/// <param name="type">Why it is sent.</param>
public abstract class LogMethod(string method, string type) : ImmediatelyMethod(method)
{
    const string NOT_IN_A_LOG = "(...)";

    protected readonly string _type = type;

    public override bool wrapInCommand => false;

    public override void addVersionParamsIntoDictionary(ValueMap map) { }

    protected void addSender(ValueMap map)
    {
        map["socialId"] = read(static () => SocialApi.getInstance().currentUserId) ?? "";
        map["deviceId"] = read(NativeAppHelper.getDeviceId) ?? "";
        map["type"] = _type;
    }

    /// <summary>A value that can't be read is left out: the log says more.</summary>
    protected static void addIfKnown(ValueMap map, string key, Func<string?> source)
    {
        if (read(source) is { } value) map[key] = value;
    }

    /// <summary>A log never holds itself.</summary>
    protected object? orMark(Func<byte[]?> log) => __isExecutionToString ? NOT_IN_A_LOG : log();

    static string? read(Func<string?> source)
    {
        try
        {
            return source();
        }
        catch (Exception e)
        {
            Cc.warn("A log goes without all its values: " + e.Message);
            return null;
        }
    }
}

/// <summary>Brings the log of this device. That of an error is kept until it has arrived.</summary>
public class MethodSendDeviceLog(string type) : LogMethod("device.log", type)
{
    const string ERROR = "err";
    const string OLD = "old";

    public string type => _type;

    public override void addParamsIntoDictionary(ValueMap map)
    {
        addSender(map);
        addIfKnown(map, "version", static () => VersionExtension.versionForLog);
        map["log"] = orMark(() => type == OLD ? NativeAppHelper.getOldLog() : Cc.getAllLogBinary(isError: type == ERROR));
    }

    public override ValueMap? emulateServerResponse()
    {
        if (isOnline()) return null;
        skipRequest();
        return ApiConnector.getInstance().makeNoInternetResponse();
    }

    public override void onImmediatelySent()
    {
        if (type is ERROR or OLD && isOnline()) NativeAppHelper.deleteOldErrorLog();
    }
}

/// <summary>Brings the log as a file.</summary>
public class MethodSendSocialLog : LogMethod
{
    public MethodSendSocialLog(string type) : base("social.log", type) => dataType = "multipart";

    public override void addParamsIntoDictionary(ValueMap map)
    {
        addSender(map);
        addIfKnown(map, "network", static () => SocialApi.getInstance().network);
        addIfKnown(map, "version", static () => VersionExtension.versionForLog);
        map["file_name"] = "log.zip";
        map["multipartData"] = orMark(static () => Cc.getAllLogBinary(isError: false));
    }
}

/// <summary>Brings the log as text.</summary>
public class MethodSendAppLog(string type) : Method("user.log", tellsVersion: false)
{
    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["socialId"] = SocialApi.getInstance().currentUserId ?? "";
        map["deviceId"] = NativeAppHelper.getDeviceId();
        map["log"] = __isExecutionToString ? "(...)" : Cc.getAllLog();
        map["type"] = type;
    }
}

/// <summary>Brings what the player thinks of the game.</summary>
public class MethodSaveFeedback(string? feedback) : Method("user.saveFeedback", tellsVersion: false)
{
    protected readonly string _feedback = feedback ?? "";

    public override bool updateLocalData => false;

    public override void addParamsIntoDictionary(ValueMap map) => map["feedback"] = _feedback;
}
