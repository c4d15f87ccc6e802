namespace Platform;

/// <summary>Speaks to the player when the game itself can't.</summary>
public interface IAlert
{
    /// <summary>Waits for the player. False when he closes the window instead of pressing its button.</summary>
    bool Ask(string title, string message, string button);
}
