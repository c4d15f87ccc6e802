namespace Platform;

/// <summary>Notices that are only written down.</summary>
public sealed class MemoryNotifier : INotifier
{
    public Dictionary<int, (int Seconds, string Title, string Text)> Waiting { get; } = [];

    public void Schedule(int id, int seconds, string title, string text) => Waiting[id] = (seconds, title, text);

    public void Cancel(int id) => Waiting.Remove(id);
}
