namespace Platform;

/// <summary>Takes every message, warning and uncaught exception, and passes it on.</summary>
/// <remarks>For the main thread only.</remarks>
public interface IHostLog
{
    void Write(LogKind kind, string message, string stack = "");

    /// <summary>Message, stack and kind. What a subscriber writes itself isn't sent to it again.</summary>
    event Action<string, string, LogKind>? Written;
}
