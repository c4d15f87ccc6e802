using System;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the first offer, after which another dialog may follow.</summary>
public class NewPayerPromotionWindowParams(
    string openWindowName, DialogWindowParams? windowParams, Action? onCancel, Action? onConfirm)
    : DialogWindowParams
{
    public string openWindowName = openWindowName;
    public DialogWindowParams? windowParams = windowParams;
    public Action? onCancel = onCancel;
    public Action? onConfirm = onConfirm;
}
