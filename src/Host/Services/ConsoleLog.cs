namespace Platform;

/// <summary>The log of a normal run: messages go to the output, everything graver to the error output.</summary>
public sealed class ConsoleLog : HostLog
{
    protected override void Keep(LogKind kind, string message, string stack)
    {
        if (kind == LogKind.Info)
        {
            Console.Out.WriteLine(message);
            return;
        }
        Console.Error.WriteLine($"{kind}: {message}");
        if (stack != "")
            Console.Error.WriteLine(stack);
    }
}
