using System;

namespace Platform;

/// <summary>The service through which a server reaches a device whose game doesn't run.</summary>
public interface IPush
{
    /// <param name="answer">Gets the name of this device, once or never.</param>
    void AskToken(Action<string> answer);

    /// <summary>Nobody waits for the answer any more.</summary>
    void Forget();
}
