using System;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog at the end of a bonus location.</summary>
public class BonusLocationCompleteParams(int locationId, Action? callback) : DialogWindowParams(callback)
{
    public int locationId = locationId;
}
