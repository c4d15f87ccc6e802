using System;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For an offer that ends soon.</summary>
public class TimeOfferWindowParams(Action? onSuccess, Action? onCancel) : DialogWindowParams
{
    public Action? onSuccess = onSuccess;
    public Action? onCancel = onCancel;
}
