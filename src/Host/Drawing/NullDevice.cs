namespace Platform;

/// <summary>Takes everything and draws nothing, for runs without a window.</summary>
public sealed class NullDevice : IDrawDevice
{
    public bool Dxt5Works => false;

    public void Dispose() { }
}
