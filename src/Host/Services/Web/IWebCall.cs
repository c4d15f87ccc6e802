namespace Platform;

/// <summary>One web request, asked each frame how far it is. It never gives up by itself: the caller watches <see cref="Progress"/>.</summary>
/// <remarks>Disposing it ends the request.</remarks>
public interface IWebCall : IDisposable
{
    bool Done { get; }

    /// <summary>0 to 1. It changes with everything that is sent or arrives, also when the length isn't known.</summary>
    float Progress { get; }

    /// <summary>Null when all went well. A status of 400 or more is an error too.</summary>
    string? Error { get; }

    /// <summary>The answer as it came, compressed if the caller asked for that.</summary>
    byte[] Bytes { get; }

    string Text { get; }

    /// <summary>Names in any case.</summary>
    IReadOnlyDictionary<string, string> Headers { get; }
}
