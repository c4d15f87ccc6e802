using System;

namespace Platform;

/// <summary>What the renderer needs from a graphics library.</summary>
public interface IDrawDevice : IDisposable
{
    bool Dxt5Works { get; }
}
