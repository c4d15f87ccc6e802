using System;
using pellatrove.game;
using pellatrove.net;

namespace pellatrove.windows;

/// <summary>Asks the player to look after the connection. Until there is such a dialog, the game tries again by itself.</summary>
[NotBuiltYet]
public static class ConnectDialog
{
    const float SECONDS = 5;

    /// <summary>Whether the game is offline; then the player learns it.</summary>
    public static bool showIfOffline() => !ApiConnector.getInstance().online;

    public static void show(Action? onOk = null, Action? onCancel = null)
    {
        if (onOk != null) Delayed.call0(SECONDS, onOk);
    }

    /// <param name="node">The call that failed. It is made again.</param>
    public static void showOnWebError(MethodQueueNode node) => show(() => node.method.getOnRetryAction()?.Invoke(node));
}
