using System;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog that sells lives.</summary>
public class BuyLifesWindowParams(Action? onSuccess) : DialogWindowParams
{
    public Action? onSuccess = onSuccess;
}
