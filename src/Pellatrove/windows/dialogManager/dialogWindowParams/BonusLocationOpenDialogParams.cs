using pellatrove.domain;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog that opens a bonus location.</summary>
public class BonusLocationOpenDialogParams(LocationData locationsData) : DialogWindowParams
{
    public LocationData locationsData = locationsData;
}
