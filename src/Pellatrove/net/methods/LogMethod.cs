using System;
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
