using System;
using pellatrove.net;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog that says that the server can't be reached.</summary>
public class ConnectDialogParams : DialogWindowParams
{
    public Action? onOk;
    public Action? onCancel;

    /// <summary>The player has too few coins for what he wants to buy.</summary>
    public bool lacksCoins;

    /// <summary>The call that failed.</summary>
    public MethodQueueNode? methodQueueNode;
}
