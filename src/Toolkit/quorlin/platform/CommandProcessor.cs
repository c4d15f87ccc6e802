using dorrel.console;

namespace quorlin.platform;

/// <summary>The commands that can be entered in the console.</summary>
public static class CommandProcessor
{
    const string CHANNEL = "CommandProcessor";

    static readonly Dictionary<string, Action<string>> mCommands = new(StringComparer.OrdinalIgnoreCase);

    /// <param name="callback">Gets the rest of the entered line. It replaces an earlier one of this name.</param>
    public static void RegisterCommand(string command, Action<string> callback) => mCommands[command] = callback;

    /// <summary>Forgets all commands.</summary>
    public static void clear() => mCommands.Clear();

    public static void ProcessCommand(string commandString)
    {
        var blank = commandString.IndexOf(' ');
        var (command, rest) = blank < 0 ? (commandString, "") : (commandString[..blank], commandString[(blank + 1)..]);
        Cc.logch(CHANNEL, $"Processing: {command}");
        if (mCommands.TryGetValue(command, out var callback))
            callback(rest);
        else
            Cc.logch(CHANNEL, $"Command doesn't exists: {command}");
    }
}
