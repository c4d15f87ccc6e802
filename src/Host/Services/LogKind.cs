namespace Platform;

/// <summary>How grave a logged message is.</summary>
public enum LogKind
{
    Info,
    Warning,
    Error,
    Exception,
}
