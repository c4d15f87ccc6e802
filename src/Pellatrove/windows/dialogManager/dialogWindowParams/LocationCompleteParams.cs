using System;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog at the end of a location.</summary>
public class LocationCompleteParams(int locationId, Action? callback) : DialogWindowParams(callback)
{
    public int locationId = locationId;
}
