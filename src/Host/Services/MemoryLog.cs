namespace Platform;

/// <summary>Keeps what is written, for runs without a window and for tests.</summary>
public sealed class MemoryLog : HostLog
{
    public List<(LogKind Kind, string Message, string Stack)> Entries { get; } = [];

    protected override void Keep(LogKind kind, string message, string stack) => Entries.Add((kind, message, stack));
}
