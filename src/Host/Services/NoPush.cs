using System;

namespace Platform;

/// <summary>Stands for the service that a desktop doesn't have: it never answers.</summary>
public sealed class NoPush : IPush
{
    bool _said;

    public void AskToken(Action<string> answer)
    {
        if (!_said) Host.Log.Write(LogKind.Info, "Messages from the server can't reach this device while the game doesn't run.");
        _said = true;
    }

    public void Forget() { }
}
