namespace Platform;

/// <summary>Notes what a player would be told, for runs that nobody watches.</summary>
public sealed class MemoryAlert : IAlert
{
    public List<string> Told { get; } = [];

    /// <summary>What the player answers.</summary>
    public bool Answer { get; set; }

    public bool Ask(string title, string message, string button)
    {
        Told.Add($"{title}: {message} [{button}]");
        return Answer;
    }
}
