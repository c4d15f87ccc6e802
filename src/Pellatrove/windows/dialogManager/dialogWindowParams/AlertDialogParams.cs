using System;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For a short notice with one or two answers.</summary>
public class AlertDialogParams : DialogWindowParams
{
    public Action? onOk;
    public Action? onCancel;
    public string? textOk;
    public string? textCancel;
}
