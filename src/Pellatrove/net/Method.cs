using System;

namespace pellatrove.net;

/// <summary>A call to the game server.</summary>
/// <param name="method">Its name on the server.</param>
[NotBuiltYet]
public class Method(string method)
{
    public string method { get; } = method;

    /// <summary>Doesn't tell the server how old this program is.</summary>
    public virtual Method disableVersionCheck() => this;

    /// <summary>What to do when the player, told that the server can't be reached, tries again or gives up.</summary>
    public virtual Method setOnNetworkErrorHandlers(Action<MethodQueueNode>? onRetry, Action<MethodQueueNode>? onReject) => this;

    public virtual void clearOnNetworkErrorHandlers() { }

    public virtual string toString() => method;
}
