/*
 * Carries the strip's data and onComplete, which is a field here and isn't passed to the base
 * constructor.
 */
using System;
using pellatrove.ui.comix;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For a comic strip.</summary>
public class ComixDialogParams(ComixDialogData data, Action? onComplete) : DialogWindowParams
{
    public ComixDialogData data = data;
    public Action? onComplete = onComplete;
}
