namespace Platform;

/// <summary>How a film ended.</summary>
public enum AdResult { Failed, Skipped, Finished }
