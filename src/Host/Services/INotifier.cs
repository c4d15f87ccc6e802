namespace Platform;

/// <summary>Tells players something while they don't look at the game.</summary>
public interface INotifier
{
    /// <summary>Replaces the notice that has the same id and is still to come.</summary>
    void Schedule(int id, int seconds, string title, string text);

    /// <summary>An unknown id does nothing.</summary>
    void Cancel(int id);
}
