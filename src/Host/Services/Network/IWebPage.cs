namespace Platform;

/// <summary>The script of the web page that shows the game.</summary>
public interface IWebPage
{
    /// <param name="arguments">Also functions for the script to call.</param>
    object? Call(string function, params object?[] arguments);

    /// <summary>Lets the script call the game by this name.</summary>
    void Offer(string function, Action<object?> callback);
}
