/*
 * Turns a press on one of five map buttons into a request for a single dialog. Each handler gives
 * the name of a page to open, which puts it into the params of MAP_MENU_DIALOG. The panel doesn't
 * remember which page is open.
 */
using injection;
using pellatrove.domain;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.menu;
using pellatrove.windows.mapMenuDialog;
using quenby.windows.dialogManager;
using quenby.windows.mapMenuDialog;
using quorlin.display;
using quorlin.events;

namespace quenby.ui.menu;

/// <summary>The buttons on the map that lead to the pages of its menu.</summary>
public class QuenbyMapMenuSettingsPanel : UIElement, IRatingPanel
{
    [Element("ButtonSettings")] protected UIButton _buttonSettings;
    [Element("ButtonMailMap")] protected QuenbyMailButton _buttonMail;
    [Element("ButtonLeadMap")] protected UILeaderboardButton _buttonRating;
    [Element("ButtonQuestsMap")] protected UIButton _buttonQuests;
    [Element("ButtonMap")] protected UIButton _buttonMap;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _buttonSettings.addEventListener(Event.TRIGGERED, onSettingsClick);
        // QuenbyMailButton only sends the event when it is pressed, so the letters open through
        // this listener alone.
        _buttonMail.addEventListener(Event.TRIGGERED, onMailClick);
        _buttonRating.addEventListener(Event.TRIGGERED, onRatingClick);
        _buttonQuests.addEventListener(Event.TRIGGERED, onQuestsClick);
        _buttonMap.addEventListener(Event.TRIGGERED, onMapClick);
        // Has its listener like the others but starts disabled, as does the quest button inside
        // QuenbyMapMenuDialog.
        _buttonQuests.enabled = false;
    }

    /// <summary>
    /// The names must be ones that QuenbyMapMenuDialog knows, for it answers an unknown name with
    /// the settings page.
    /// </summary>
    public virtual void onSettingsClick(Event @event) => open(QuenbyMapMenuDialog.SETTINGS);
    public virtual void onMailClick(Event @event) => open(QuenbyMapMenuDialog.MAIL);
    public virtual void onRatingClick(Event @event) => open(QuenbyMapMenuDialog.RATING);
    public virtual void onQuestsClick(Event @event) => open(QuenbyMapMenuDialog.QUESTS);
    public virtual void onMapClick(Event @event) => open(QuenbyMapMenuDialog.MAP);

    public virtual UILeaderboardButton getButtonRating() => _buttonRating;

    /// <summary>
    /// The interface asks for a DisplayObject, and C# doesn't let the narrower return type above
    /// fulfil it, hence this bridge.
    /// </summary>
    DisplayObject? IRatingPanel.getButtonRating() => getButtonRating();

    static void open(string tab) =>
        Repository.getInstance().dialogManager.createWindow(QuenbyDialogList.MAP_MENU_DIALOG, new MapMenuDialogParams(tab));
}
