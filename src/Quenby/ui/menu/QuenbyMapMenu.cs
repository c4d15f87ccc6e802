/*
 * Lays the buttons over the map and turns presses into requests: the dialog manager opens windows,
 * the state manager changes the location or the game state. onUIInitialized wires the buttons and
 * keeps the location of the current map state. The routes to and from a bonus location and the
 * star check read that location, so they work only after it has run. Moves to another location go
 * through checkoutToLocation, which turns a location number into the data that the map state
 * needs.
 */
using injection;
using pellatrove.domain;
using pellatrove.location;
using pellatrove.social;
using pellatrove.state;
using pellatrove.ui;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.menu;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using pellatrove.windows.mapMenuDialog;
using pellatrove.windows.mapMenuDialog.tabs;
using quenby.windows.dialogManager;
using quenby.windows.mapMenuDialog;
using quorlin.display;
using quorlin.events;

namespace quenby.ui.menu;

/// <summary>What lies above the map: lives and coins, the menu, and the way to and from bonus locations.</summary>
public class QuenbyMapMenu : MapMenuQuorlin
{
    public const string TEMPLATE_4x3 = "mapUI_4x3.json";
    public const string TEMPLATE_3x4 = "mapUI_3x4.json";
    public const string TEMPLATE_9x16 = "mapUI_9x16.json";
    public const string TEMPLATE_16x9 = "mapUI_16x9.json";

    /// <summary>From a bonus location to the one to which it belongs.</summary>
    [Element("ButtonBack")] protected UIButton _backButton;

    /// <summary>To all bonus locations.</summary>
    [Element("bonusLocButton")] protected UIButton _bonusLockButton;

    /// <summary>
    /// Declared nullable, unlike the buttons above, so code that touches one has to allow for a
    /// layout without it.
    /// </summary>
    [Element("Button_prev")] protected UIButton? _prevButton;
    [Element("Button_next")] protected UIButton? _nextButton;
    [Element("ButtonSale")] protected UIButton? _saleButton;
    [Element("MainMenu")] protected QuenbyMapMenuSettingsPanel _settingsMenu;
    [Element("ButtonInviteFriends")] protected UIButton _inviteFriendsButton;
    [Element("cookbookButton")] protected UIButton _cookbookButton;
    [Element("SaleButton")] protected UIActionButtonQuenby? _seasonActionButton;
    [Element("EventButton")] protected UIEventButtonQuenby? _eventButton;

    /// <summary>Where the player has to go on.</summary>
    protected LocationData _currentUserLoc;

    /// <summary>Who has no recipe yet reads how to find one.</summary>
    string cookbook => _repository.user.findLastLevel() > _repository.gameConfig.cookBook.firstRecipeLevel
        ? QuenbyDialogList.COOKBOOK_DIALOG
        : QuenbyDialogList.FIND_RECIPE_DIALOG;

    /// <summary>
    /// Each override serves one shape of screen, and the match is not always exact: a 16x10 screen
    /// takes the 16x9 layout, and a 10x16 screen the 9x16 one.
    /// </summary>
    public override TemplateData? getTemplateSocialLandscape() => UITemplateManager.screenTemplate(TEMPLATE_4x3);
    public override TemplateData? getTemplateSocialPortrait() => UITemplateManager.screenTemplate(TEMPLATE_3x4);
    public override TemplateData? getTemplateMobileLandscape16x10() => UITemplateManager.screenTemplate(TEMPLATE_16x9);
    public override TemplateData? getTemplateMobilePortrait10x16() => UITemplateManager.screenTemplate(TEMPLATE_9x16);

    public override bool showNewPlayerPromo() => false;

    public override void onUIInitialized()
    {
        // The base goes first; the lines below then have the last word on which buttons are seen.
        base.onUIInitialized();
        _backButton.addEventListener(Event.TRIGGERED, onOpenMain);
        _bonusLockButton.addEventListener(Event.TRIGGERED, onBonusLocationDialog);
        _cookbookButton.addEventListener(Event.TRIGGERED, onCookBookDialog);
        _inviteFriendsButton.addEventListener(Event.TRIGGERED, onInviteButtonClicked);
        // The menu has to be built while a MapState is current: a state of another type makes the
        // cast throw, and no state at all fails when the location is read.
        _currentUserLoc = ((MapState)_repository.stateManager.currentState!).location;
        // The two buttons exclude each other: a bonus location offers the way back, any other the
        // way to the bonus locations.
        _backButton.visible = _currentUserLoc.isBonus;
        _bonusLockButton.visible = !_currentUserLoc.isBonus;

        // Nothing is offered that can't be had.
        _cookbookButton.visible = _repository.dialogManager.hasWindow(cookbook);
        // Without a social network there is nobody to invite, so the button goes.
        _inviteFriendsButton.visible = SocialApi.getInstance().network != null;
    }

    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        // Set after the base call and at each change of template, so the button ends hidden
        // whatever the base or a new layout made of it.
        _saleButton?.visible = false;
    }

    // Lessons point to them.
    public override DisplayObject? getBonusLockButton() => _bonusLockButton;
    public override DisplayObject? getCookBookButton() => _cookbookButton;
    public override DisplayObject? getSettingsMenu() => _settingsMenu;

    // Dialogs

    public virtual void onInviteButtonClicked(Event @event)
    {
        // The permission for requests to several users decides between the friend list and the
        // invite box, and it is asked at each click.
        var social = SocialApi.getInstance();
        if (social.isAllowedMultiUserRequests()) social.openFriendListDialog(new FriendsListParams { empty = false });
        else social.showInviteBox();
    }

    /// <summary>
    /// openBonus rides in tabParams, which QuenbyMapMenuDialog.initialize hands on to the page it
    /// selects.
    /// </summary>
    public virtual void onBonusLocationDialog(Event @event) => _repository.dialogManager.createWindow(
        QuenbyDialogList.MAP_MENU_DIALOG,
        new MapMenuDialogParams(QuenbyMapMenuDialog.MAP) { tabParams = new OverviewTabParams(openBonus: true) });

    /// <summary>
    /// The name is worked out again at the click. With a firstRecipeLevel of 10, a last level of 10
    /// still leads to FIND_RECIPE_DIALOG, and 11 leads to COOKBOOK_DIALOG.
    /// </summary>
    public virtual void onCookBookDialog(Event @event) => _repository.dialogManager.createWindow(cookbook);

    // Other places

    public virtual void onOpenMain(Event? @event) => checkoutToLocation(_currentUserLoc.parentLocation);

    public virtual void onOpenBonus()
    {
        // In a bonus location this is the way back to the parent. onOpenMain doesn't read its
        // event, so null will do.
        if (_currentUserLoc.isBonus) onOpenMain(null);
        else _repository.dialogManager.createWindow(DialogList.OVERVIEW_MAP);
    }

    /// <param name="item">None when nothing was bought.</param>
    public virtual void onSuccessCallback(object? item)
    {
        if (item == null) return;

        // Windows are closed before the change of location is asked for, so none of them stays
        // over the new map.
        _repository.dialogManager.closeAll();
        checkoutToLocation(_currentUserLoc.numBonusLocation);
    }

    public virtual void onPlayBillButton() => _repository.stateManager.manualStateRequest(GameState.TREE_STATE);

    /// <summary>
    /// Callers give just a number; the lookup here makes the LocationData that GameStateData
    /// carries.
    /// </summary>
    public virtual void checkoutToLocation(int numLoc) => _repository.stateManager.manualStateRequest(
        GameState.MAP_STATE, new GameStateData { location = LocationManager.getLocationById(numLoc) });

    /// <summary>The player has the stars that open the bonus of this place.</summary>
    public virtual bool checkStars() => LocationManager.getCurrentStarsByLocation(_currentUserLoc)
        >= LocationManager.getLocationById(_currentUserLoc.numBonusLocation).needStars;

    public virtual void onHideBonus() { }

    public override void dispose()
    {
        // Leaves the display list first, so the parent doesn't hold a menu that is already
        // disposed of.
        removeFromParent();
        base.dispose();
    }
}
