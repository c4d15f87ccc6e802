using injection;
using pellatrove.domain;
using quorlin.text;

namespace pellatrove.windows.mapMenuDialog.overview;

/// <summary>A bonus location to which the player hasn't come yet.</summary>
public class OverviewMapItemLock(LocationData locationData) : OverviewMapItem(locationData)
{
    [Element("tfDescr")] protected TextField _tfDescription;

    public override string getTemplateName() => "overviewMapItemLock.json";
    public override void addListeners() { }
    public override void updateLocation() => _tfDescription.text = text("txtDescription");
}
