using System.IO;

namespace Platform;

/// <summary>The log of a normal run: warnings and everything graver go to the error output. Messages are shown to those who ask for them.</summary>
public sealed class ConsoleLog : HostLog
{
    /// <summary>Counts from the start of a run, as the first messages come then.</summary>
    public static bool ShowsMessages;

    protected override void Keep(LogKind kind, string message, string stack)
    {
        try
        {
            if (kind != LogKind.Info)
                Console.Error.WriteLine(stack == "" ? $"{kind}: {message}" : $"{kind}: {message}\n{stack}");
            else if (ShowsMessages)
                Console.Out.WriteLine(message);
        }
        catch (IOException)
        {
            // The player has closed the terminal, and plays on.
        }
    }
}
