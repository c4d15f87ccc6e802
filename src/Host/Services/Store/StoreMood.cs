namespace Platform;

/// <summary>How the test store answers a game that wants to know its products.</summary>
public enum StoreMood { Ready, Failing, Silent }
