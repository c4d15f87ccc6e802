using System;
using vantex.events;

namespace pellatrove.social.fb;

/// <summary>Ties the player's account in the social network to the one in the game.</summary>
[NotBuiltYet]
public class FacebookConnectManager : EventDispatcher
{
    public virtual void destroy() { }

    /// <summary>Opens the dialog that shows how the login goes.</summary>
    /// <param name="onCloseCallback">Runs when it closes.</param>
    public virtual void logInOutAndShowDialog(bool doLogin, bool doLogout, Action? onCloseCallback) { }
}
