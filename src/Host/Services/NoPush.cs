namespace Platform;

/// <summary>Stands for the services that a desktop doesn't have: they never answer.</summary>
public sealed class NoPush : IPush
{
    public event Action<object?, string>? TokenReceived
    {
        add => Tell();
        remove { }
    }

    public event Action<object?, string>? MessageReceived
    {
        add { }
        remove { }
    }

    public string? RegistrationId => null;

    public string? Register()
    {
        Tell();
        return null;
    }

    static void Tell() =>
        Host.Log.Write(LogKind.Info, "Messages from the server can't reach this device while the game doesn't run.");
}
