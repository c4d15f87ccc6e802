using dorrel.console;
using Platform;

namespace pellatrove.domain;

/// <summary>Gets the name of this device from Google's service. Whoever knows it can send messages, so the log doesn't name it.</summary>
public class FirebaseNotificationRegistration : Script
{
    protected Action<string>? _callback;

    public virtual void registerToken(Action<string> callback)
    {
        Host.Push.TokenReceived += OnTokenReceived;
        Host.Push.MessageReceived += OnMessageReceived;
        _callback = callback;
    }

    public virtual void removeCallback()
    {
        _callback = null;
        Host.Push.TokenReceived -= OnTokenReceived;
        Host.Push.MessageReceived -= OnMessageReceived;
    }

    /// <summary>Only the first one counts.</summary>
    public virtual void OnTokenReceived(object? sender, string token)
    {
        Host.Log.Write(LogKind.Info, "Received Registration Token");
        _callback?.Invoke(token);
        removeCallback();
    }

    public virtual void OnMessageReceived(object? sender, string from) =>
        Host.Log.Write(LogKind.Info, "Received a new message from: " + from);
}

/// <summary>Gets the name of this device from Amazon's service, which is asked in each frame until it knows.</summary>
public class ADMNotificationRegistration : Script
{
    protected static Action<string>? _callback;

    public virtual void RegisterToken(Action<string> callback)
    {
        if (Host.Push.Register() is { } id) callback(id);
        else _callback = callback;
    }

    public virtual void removeCallback() => _callback = null;

    public override void EachFrame()
    {
        if (_callback == null) return;
        try
        {
            if (Host.Push.RegistrationId is not { Length: > 0 } id) return;
            _callback(id);
        }
        catch (Exception e)
        {
            Cc.errorch(Notifications.CHANNEL, $"ADM has no name for this device: {e}");
        }
        _callback = null;
    }
}

/// <summary>Apple's service isn't asked for a name.</summary>
public class AppleNotificationRegistration : Script;
