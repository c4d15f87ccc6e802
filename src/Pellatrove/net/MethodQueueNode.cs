using pellatrove.misc;

namespace pellatrove.net;

/// <summary>A call that waits for its turn or its answer.</summary>
public class MethodQueueNode(Method method, Action<ValueMap>? callback)
{
    /// <summary>Names the request on its way.</summary>
    public string? requestId;

    public virtual Method method { get; } = method;
    public virtual Action<ValueMap>? callback { get; } = callback;

    /// <summary>Gets the answer when the server refuses the call.</summary>
    public virtual Action<ValueMap>? errorCallback { get; set; }
}
