using System;

namespace pellatrove.windows.dialogManager;

/// <summary>What a dialog has to show, and whom it answers.</summary>
public class DialogWindowParams
{
    /// <summary>Called when the dialog has finished.</summary>
    public Action? callback;
    public string? title;
    public string? message;
}
