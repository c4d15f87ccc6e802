/*
 * Shows one page of the map menu at a time in a panel that slides down over the map. Its params
 * name the first page; later presses on the tab buttons come to selectTab, which disposes of the
 * old page, makes a new one and marks its button. A page gets its onOpen only once the dialog is
 * in place: completeTweenOpen calls it for the first page, selectTab for later ones. Closing goes
 * through close, whose slide starts in playCloseTween.
 */
using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.tutorial.steps;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.menu;
using pellatrove.windows.@base;
using pellatrove.windows.mapMenuDialog;
using pellatrove.windows.mapMenuDialog.tabs;
using quenby.ui;
using quenby.windows.mapMenuDialog.tabs;
using quorlin.display;
using quorlin.events;

namespace quenby.windows.mapMenuDialog;

/// <summary>Holds the whole menu of the map, a page for each of its buttons. It slides in from above.</summary>
public class QuenbyMapMenuDialog : DialogWindowQuorlin, ILeaderboardMenu
{
    public const string TEMPLATE_SOCIAL = "settingDialogMap_social.json";
    public const string TEMPLATE_4x3 = "settingDialogMap_4x3.json";
    public const string TEMPLATE_3x4 = "settingDialogMap_3x4.json";
    public const string TEMPLATE_9x16 = "settingDialogMap_9x16.json";
    public const string TEMPLATE_16x9 = "settingDialogMap_16x9.json";

    // The pages.
    public const string SETTINGS = "SETTINGS", LANG = "LANG", MAIL = "MAIL", MAP = "MAP", QUESTS = "QUESTS", RATING = "RATING";

    const float OPEN_CLOSE_ANIMATION_LENGTH = 0.4f, OPEN_DELAY = 0.1f;

    [Injected] protected IInjector _injector;

    [Element("PopupCanvas.ContainerSettingsBlock")] protected DisplayObjectContainer _tabContainer;
    [Element("PopupCanvas.ButtonSettings")] protected QuenbyMapMenuTabButton _buttonSettings;
    [Element("PopupCanvas.ButtonMailMap")] protected QuenbyMapMenuTabMailButton _buttonMail;
    [Element("PopupCanvas.ButtonLeadMap")] protected UILeaderboardButton _buttonRating;
    [Element("PopupCanvas.ButtonQuestsMap")] protected QuenbyMapMenuTabButton _buttonQuests;
    [Element("PopupCanvas.ButtonMap")] protected QuenbyMapMenuTabButton _buttonMap;

    /// <summary>All around the panel.</summary>
    [Element("PopupCanvas.ClickArea")] protected UIElement _closeClickArea;

    /// <summary>
    /// Null until the first selectTab. It changes together with _currentTab, and the page is made
    /// anew at each change, so nothing kept in a page outlives it.
    /// </summary>
    protected BaseMenuTab? _currentTabDisplay;
    protected string? _currentTab;

    public QuenbyMapMenuDialog() => onResize(null);

    public override TemplateData? getTemplateSocialLandscape() => layout(TEMPLATE_SOCIAL);
    public override TemplateData? getTemplateSocialPortrait() => layout(TEMPLATE_3x4);
    public override TemplateData? getTemplateMobileLandscape4x3() => layout(TEMPLATE_4x3);
    public override TemplateData? getTemplateMobileLandscape16x10() => layout(TEMPLATE_16x9);
    public override TemplateData? getTemplateMobilePortrait10x16() => layout(TEMPLATE_9x16);

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _buttonSettings.addEventListener(Event.TRIGGERED, onSettingsClick);
        _buttonMail.addEventListener(Event.TRIGGERED, onMailClick);
        _buttonRating.addEventListener(Event.TRIGGERED, onRatingClick);
        _buttonQuests.addEventListener(Event.TRIGGERED, onQuestsClick);
        _buttonMap.addEventListener(Event.TRIGGERED, onMapClick);
        // Stays off, though pageOf has a page for it and params can still ask for QUESTS.
        _buttonQuests.enabled = false;
        _closeClickArea.initTouch(false);
        _closeClickArea.addEventListener(Event.TRIGGERED, onCloseClick);
    }

    public override void initialize()
    {
        // Missing params, or params of another type, give a null tab, which pageOf answers with
        // the settings page. isOpened is false because the slide has yet to run.
        var wanted = _params as MapMenuDialogParams;
        selectTab(wanted?.tab, wanted?.tabParams, isOpened: false);
    }

    /// <summary>Opens a page. The one that is open already closes the dialog.</summary>
    /// <param name="isOpened">The player sees the dialog.</param>
    public virtual void selectTab(string? tab, MapMenuTabParams? @params = null, bool isOpened = true)
    {
        // The null check matters at the first opening: without params both tab and _currentTab are
        // null, and the dialog would close at once instead of showing the settings.
        if (_currentTabDisplay != null && tab == _currentTab)
        {
            close();
            return;
        }
        _currentTab = tab;
        _currentTabDisplay?.removeFromParent(dispose: true);
        // All buttons go off before one goes on, so no more than one is marked.
        deactivateButtons();
        (_currentTabDisplay, var button) = pageOf(tab);
        // LANG has no button of its own and marks the settings button.
        button.active = true;
        // The page gets its dialog and its injected members before initialize, so it can use both
        // there.
        _currentTabDisplay.setDialog(this);
        _injector.injectInto(_currentTabDisplay);
        _tabContainer.addChild(_currentTabDisplay);
        _currentTabDisplay.initialize(@params);
        // While the dialog is still to slide in, onOpen is left to completeTweenOpen; otherwise it
        // would come too early and then a second time.
        if (isOpened) _currentTabDisplay.onOpen();
    }

    public virtual void onSettingsClick(Event @event) => selectTab(SETTINGS);
    public virtual void onMailClick(Event @event) => selectTab(MAIL);
    public virtual void onRatingClick(Event @event) => selectTab(RATING);
    public virtual void onQuestsClick(Event @event) => selectTab(QUESTS);
    public virtual void onMapClick(Event @event) => selectTab(MAP);

    /// <summary>A lesson that is given in the dialog keeps it open.</summary>
    public override void onCloseClick(Event? @event)
    {
        if (TutorialMapDialogConstructor.tutorialStarted) return;

        deactivateButtons();
        close();
    }

    /// <returns>None while another page is open.</returns>
    public virtual MenuLeaderboardTab? getLeaderboardTab() => _currentTabDisplay as MenuLeaderboardTab;

    /// <summary>
    /// The interface has a wider return type, which the public method can't fulfil by itself.
    /// </summary>
    ILeaderboardTab? ILeaderboardMenu.getLeaderboardTab() => getLeaderboardTab();

    // Sliding

    public override float playOpenTween()
    {
        // Starts out of sight. With the container at y 300 and a scale of 2, above is -600, and
        // the slide brings y to 0.
        y = above;
        return slide(0, OPEN_DELAY);
    }

    public override float playCloseTween()
    {
        // Goes at the start of the slide, so the map isn't blocked while the dialog leaves.
        _clickBlocker.destroy();
        return slide(above, 0);
    }

    public override void completeTweenOpen()
    {
        base.completeTweenOpen();
        _currentTabDisplay?.onOpen();
    }

    /// <summary>The blocker has gone when the dialog began to close.</summary>
    public override void destroyBlocker() { }

    /// <summary>Where none of the dialog is seen.</summary>
    float above => -(float)(_tabContainer.y * uiScale);

    float slide(float to, float delay)
    {
        // Stops a slide that is still running, so that closing during the opening doesn't leave
        // two tweens pulling at y.
        TweenLite.killTweensOf(this);
        TweenLite.to(this, OPEN_CLOSE_ANIMATION_LENGTH, new TweenLiteVars().prop("y", to).ease(Power1.easeInOut).delay(delay));
        return OPEN_CLOSE_ANIMATION_LENGTH;
    }

    void deactivateButtons() =>
        _buttonSettings.active = _buttonMail.active = _buttonRating.active = _buttonQuests.active = _buttonMap.active = false;

    (BaseMenuTab page, QuenbyMapMenuTabButton button) pageOf(string? tab) => tab switch
    {
        LANG => (new MenuLanguageTab(), _buttonSettings),
        MAIL => (new MenuMailTab(), _buttonMail),
        MAP => (new MenuOverviewMapTab(), _buttonMap),
        QUESTS => (new MenuQuestsTab(), _buttonQuests),
        RATING => (new MenuLeaderboardTab(), _buttonRating),
        _ => (new MenuSettingTab(), _buttonSettings),
    };
}
