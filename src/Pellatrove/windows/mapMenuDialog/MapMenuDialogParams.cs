using pellatrove.windows.dialogManager;
using pellatrove.windows.mapMenuDialog.tabs;

namespace pellatrove.windows.mapMenuDialog;

/// <summary>For the menu of the map, which opens at one of its tabs.</summary>
public record MapMenuDialogParams(string tab) : DialogWindowParams
{
    public MapMenuTabParams? tabParams;
}
