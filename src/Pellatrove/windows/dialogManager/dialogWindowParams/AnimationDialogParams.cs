using System;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For a dialog that plays an animation.</summary>
public class AnimationDialogParams(Action<object?>? callback, object? param) : DialogWindowParams
{
    public Action<object?>? callback1 = callback;
    public object? param = param;
}
