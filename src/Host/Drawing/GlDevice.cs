using System;

namespace Platform;

/// <summary>Draws with OpenGL 3.3 in the context that is current.</summary>
public sealed class GlDevice : IDrawDevice
{
    /// <param name="find">Gives a function's address by its name.</param>
    /// <exception cref="NotSupportedException">The context is older than OpenGL 3.3; the message says so.</exception>
    public GlDevice(Func<string, nint> find) => throw new NotImplementedException();

    public bool Dxt5Works => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}
