using System;
using pellatrove.misc;

namespace pellatrove.net;

/// <summary>A call that waits for its turn.</summary>
[NotBuiltYet]
public class MethodQueueNode(Method method, Action<ValueMap>? callback)
{
    public Method method { get; } = method;
    public Action<ValueMap>? callback { get; } = callback;
}
