namespace pellatrove.net;

/// <summary>A call to the game server.</summary>
/// <param name="method">Its name on the server.</param>
[NotBuiltYet]
public class Method(string method)
{
    public string method { get; } = method;

    /// <summary>Doesn't tell the server how old this program is.</summary>
    public virtual Method disableVersionCheck() => this;

    public virtual string toString() => method;
}
