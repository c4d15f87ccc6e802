namespace Platform;

/// <summary>How serious a logged message is.</summary>
public enum LogKind { Message, Warning, Error, Exception }
