using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.tutorial;
using pellatrove.ui.constructor;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;

namespace pellatrove.ui.menu;

/// <summary>The base of what lies above the map: lives, coins, letters and settings.</summary>
public abstract class MapMenuQuorlin : UIOrientation
{
    [Element("PanelResources")] protected ResourcesPanelQuorlin _resourcesPanel;
    [Element("IconMail.ButtonMail")] protected MailButton? _mailIcon;
    [Element("ButtonGamePromo")] protected ButtonGamePromo? _buttonGamePromo;
    [Element("Settings")] protected SettingsButtonQuorlin _settingsPanel;
    [Element("TutorialSkip")] protected TutorialSkipBtn? _tutorialSkip;

    public MapMenuQuorlin()
    {
        name = "MainMenu";
        autoScale = true;
        setAtlases(AtlasManager.uiAtlases);
        ApplicationLayers.getInstance().uiLayer.addChild(this);
        setTemplates();
        onResize(null);
    }

    public virtual TutorialSkipBtn? tutorialSkip => _tutorialSkip;

    /// <summary>Reads the layouts. Runs within the constructor.</summary>
    public virtual void setTemplates() { }

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _resourcesPanel.coinsPanel.addEventListener(Event.TRIGGERED, showCoinsShop);
    }

    /// <summary>Whether a player who has never paid is shown an offer before the shop.</summary>
    public virtual bool showNewPlayerPromo() => true;

    public virtual void showCoinsShop(Event @event)
    {
        CategoryInterface.buttonClickState("btnCoin");
        var dialogs = Repository.getInstance().dialogManager;
        if (showNewPlayerPromo() && Repository.getInstance().socialUser is { isEligiblePromo: true })
            dialogs.createWindow(DialogList.NEW_PAYER_PROMOTION_DIALOG,
                new NewPayerPromotionWindowParams(DialogList.SHOP_COINS, null, null, null), top: true);
        else if (!ConnectDialog.showIfOffline())
            dialogs.createWindow(DialogList.SHOP_COINS, null, top: true);
    }

    // Lessons point to them. A map that has them says where.
    public virtual DisplayObject? getBonusLockButton() => null;
    public virtual DisplayObject? getCookBookButton() => null;
    public virtual DisplayObject? getSettingsMenu() => null;
}
