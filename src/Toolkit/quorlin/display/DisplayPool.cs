using Platform;

namespace quorlin.display;

/// <summary>Makes displays ahead of time, some in each frame, so that whole animations can be built later without a pause.</summary>
/// <remarks>Nothing comes back: a pool is a supply.</remarks>
public abstract class DisplayPool<T> : Script where T : new()
{
    public const int POLL_SIZE = 4000;
    public const int IMAGES_PER_FRAME = 250;

    readonly Queue<T> _queue = new(POLL_SIZE);
    int _curSize;

    public override void EachFrame()
    {
        if (_curSize >= POLL_SIZE)
            return;
        var end = Math.Min(_curSize + IMAGES_PER_FRAME, POLL_SIZE);
        for (; _curSize < end; _curSize++)
            _queue.Enqueue(new T());
    }

    /// <summary>The oldest one, or a new one when none is left.</summary>
    public T fromPool()
    {
        if (_queue.TryDequeue(out var pooled))
            return pooled;
        _curSize++;
        return new T();
    }

    public void reset() => _queue.Clear();
}
