using System.Linq;
using pellatrove.misc;
using Platform;

namespace dorrel.console;

/// <summary>The one way into the log. Each value is written as its text.</summary>
[NotBuiltYet]
public static class Cc
{
    public static void warn(params object?[] values) => write(LogKind.Warning, values);

    public static void error(params object?[] values) => write(LogKind.Error, values);

    static void write(LogKind kind, object?[] values) => Host.Log.Write(kind, string.Join(' ', values.Select(TextForm.of)));
}
