using pellatrove.misc;
using Platform;
using quorlin.platform;

namespace dorrel.console;

/// <summary>The one way into the log. Each value is written as its text.</summary>
/// <remarks>A channel names the class or topic that a line comes from.</remarks>
public static class Cc
{
    /// <summary>Set when the run's log file is open. Until then lines go to the host's log.</summary>
    public static ILogFile? file;

    static Cc() => LogConsole.LineEntered += CommandProcessor.ProcessCommand;

    /// <summary>Whether the console lies over the game, which then gets no touches.</summary>
    public static bool visible
    {
        get => LogConsole.Visible;
        set => LogConsole.Visible = value;
    }

    public static void log(params object?[] values) => write(LogKind.Info, null, values);

    public static void logch(string channel, params object?[] values) => write(LogKind.Info, channel, values);

    public static void add(params object?[] values) => write(LogKind.Info, null, values);

    public static void infoch(string channel, params object?[] values) => write(LogKind.Info, channel, values);

    /// <summary>Goes to the host's log too.</summary>
    public static void debug(params object?[] values)
    {
        write(LogKind.Info, null, values);
        if (file != null)
            Host.Log.Write(LogKind.Info, Secrets.mask(join(values)));
    }

    public static void debugch(string channel, params object?[] values) => write(LogKind.Info, channel, values);

    public static void warn(params object?[] values) => write(LogKind.Warning, null, values);

    public static void warnch(string channel, params object?[] values) => write(LogKind.Warning, channel, values);

    public static void error(params object?[] values) => write(LogKind.Error, null, values);

    public static void errorch(string channel, params object?[] values) => write(LogKind.Error, channel, values);

    public static void explode(params object?[] values) => write(LogKind.Error, null, values);

    /// <param name="callback">Gets the rest of the entered line.</param>
    public static void addSlashCommand(string command, Action<string> callback) => CommandProcessor.RegisterCommand(command, callback);

    /// <summary>What the log file holds.</summary>
    /// <param name="splitter">Has no effect.</param>
    public static string getAllLog(string splitter = "\n") => file?.getAllLog() ?? "";

    /// <inheritdoc cref="ILogFile.getAllLogBinary"/>
    public static byte[]? getAllLogBinary(bool isError) => file?.getAllLogBinary(isError);

    static void write(LogKind kind, string? channel, object?[] values)
    {
        var text = Secrets.mask(channel == null ? join(values) : $"[{channel}] {join(values)}");
        LogConsole.Add(kind, text);
        if (file != null)
            file.handleCcLog(channel, values);
        else
            Host.Log.Write(kind, text);
    }

    static string join(object?[] values) => string.Join(' ', values.Select(TextForm.of));
}
