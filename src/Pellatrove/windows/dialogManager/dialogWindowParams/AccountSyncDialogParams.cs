using System;
using pellatrove.social;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog that asks which of two accounts the player keeps.</summary>
public class AccountSyncDialogParams : DialogWindowParams
{
    public SocialUser? user;
    public bool isWarning;
    public Action? onOk;
    public Action? onCancel;
}
