/*
 * Writes the count of won levels once, when its layout is built, and doesn't follow later changes:
 * a new count needs a new panel.
 */
using injection;
using pellatrove.domain;
using pellatrove.location;
using pellatrove.ui;
using pellatrove.ui.constructor;
using quorlin.text;

namespace quenby.ui.map;

/// <summary>Counts the levels that the player has won in a bonus location.</summary>
public class UIBonusLocationLevelsPanel : UIConstructor
{
    public const string TEMPLATE = "BonusLevelsBlock.json";

    [Element("tfCount")] protected TextField _levelsCount;

    protected readonly LocationData _locationData;

    public UIBonusLocationLevelsPanel(LocationData locationData)
    {
        (_locationData, touchable) = (locationData, false);
        setAtlases(AtlasManager.uiAtlases);
        // _locationData has to be set by now, since onUIInitialized reads it.
        buildOrUpdateUI(UITemplateManager.screenTemplate(TEMPLATE));
    }

    public override void onUIInitialized()
    {
        var user = Repository.getInstance().user;
        var bonus = LocationManager.getLocationById(_locationData.numBonusLocation);
        // The last level counts only once it is complete. For levels 101 to 110, a last level of
        // 104 gives 3/10; 110 gives 9/10, and 10/10 when completed.
        var done = user.findLastLevelOnLocation(bonus.location) - bonus.levelBegin;
        if (user.isCompleteEndLevelOnLocation(bonus.location)) done++;
        _levelsCount.text = $"{done}/{bonus.levelEnd - bonus.levelBegin + 1}";
    }
}
