using System;
using pellatrove.game;

namespace pellatrove.windows;

/// <summary>Asks the player to look after the connection. Until there is such a dialog, the game tries again by itself.</summary>
[NotBuiltYet]
public static class ConnectDialog
{
    const float SECONDS = 5;

    public static void show(Action? onOk = null, Action? onCancel = null)
    {
        if (onOk != null) Delayed.call0(SECONDS, onOk);
    }
}
