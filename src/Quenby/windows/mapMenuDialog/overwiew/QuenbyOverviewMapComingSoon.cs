/*
 * Ends the list of locations with a row that, when pressed, replaces the open windows with the
 * COMING_SOON dialog.
 */
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager;
using quorlin.events;
using quorlin.text;

namespace quenby.windows.mapMenuDialog.overwiew;

/// <summary>Stands below the last location, and promises more.</summary>
public class QuenbyOverviewMapComingSoon : UIScrollableItem
{
    public const string TEMPLATE = "overviewMapItemEnd.json";

    [Element("tfTtitle")] protected TextField _tfTitle;
    [Element("TouchButton")] protected UIButton _touchButton;

    public QuenbyOverviewMapComingSoon()
    {
        buildFrom(TEMPLATE);
        // Comes after buildFrom, which fills the element fields; before it there is no button to
        // listen to.
        _touchButton!.addEventListener(Event.TRIGGERED, onTriggered);
    }

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _tfTitle.text = T.domainText("overviewMapDialog", "txtComingSoon");
    }

    public virtual void onTriggered(Event @event)
    {
        var dialogs = Repository.getInstance().dialogManager;
        // The order counts: closing after createWindow would take the new window away as well.
        dialogs.closeAll();
        dialogs.createWindow(DialogList.COMING_SOON);
    }
}
