using System;
using pellatrove.domain.singleton;

namespace pellatrove.domain;

/// <summary>Reminds players of the game while they are away.</summary>
[NotBuiltYet]
public class NotificationsManager : ISingleton
{
    static NotificationsManager? _instance;

    public NotificationsManager() => SingletonManager.getInstance().addSingleton(this);

    public static NotificationsManager getInstance() => _instance ??= new NotificationsManager();

    public virtual void destroy() => _instance = null;

    /// <summary>Only the first call counts.</summary>
    public virtual void initialize() { }
    public virtual void onExitGame() { }
    public virtual void onReturnToGame() { }

    /// <param name="callback">Gets the address for messages to this device; never, where there are none.</param>
    public virtual void registerForRemoteNotifications(Action<string?> callback) { }
}
