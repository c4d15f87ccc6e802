/*
 * Shows rewards already credited to the player and, on closing, flies their icons to him.
 * initialize() fills a row from the user's admin rewards, or goes straight to finish() when there
 * are none. A click on the cross or the get button only starts the flight; clearing the rewards
 * and closing the window are left to finish(). Both ways out therefore end in the same place.
 */
using injection;
using pellatrove.locale;
using pellatrove.localProgress.user;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogItems;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Shows what the makers of the game have given the player. He has it already, so it only flies to him.</summary>
public class AdminRewardDialog : DialogWithRewards
{
    public const string TRANSLATION_DOMAIN = "adminRewardDialog";
    public const string TEMPLATE = "PopupWelcomeBack.json";

    [Element("PopupCanvas.CornerRibbon")] protected DisplayObject _cornerRibbon;
    [Element("PopupCanvas.WelcomeGiftBlock")] protected DisplayObject _giftBlock;
    [Element("PopupCanvas.WelcomeSaleBlock")] protected DisplayObject _saleBlock;
    [Element("PopupCanvas.WelcomeSaleBlock.tfSaleDescr")] protected TextField _tfSaleDescription;
    [Element("PopupCanvas.WelcomeSaleBlock.ContainerSaleItems")] protected DisplayObjectContainer _containerSaleItems;
    [Element("PopupCanvas.WelcomeSaleBlock.tfOldPrice")] protected TextField _tfOldPrice;
    [Element("PopupCanvas.WelcomeSaleBlock.LineCross")] protected DisplayObject _lineCross;
    [Element("PopupCanvas.WelcomeSaleBlock.ButtonBuy")] protected UIButton _buttonBuy;
    [Element("PopupCanvas.WelcomeSaleBlock.ButtonGet")] protected UIButton _buttonSaleGet;

    public AdminRewardDialog() => useLayout(TEMPLATE);

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _buttonSaleGet.addEventListener(Event.TRIGGERED, onCloseClick);
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "txtTitle");
        _tfSaleDescription.text = T.domainText(TRANSLATION_DOMAIN, "txtDescr");
        _buttonSaleGet.label = T.domainText("common", "get");
        // The layout also holds a gift block and the parts of a paid offer. All of these are
        // hidden, which leaves the sale block with its title, description, items and get button.
        _cornerRibbon.visible = _giftBlock.visible = _buttonBuy.visible = _lineCross.visible = _tfOldPrice.visible = false;
    }

    public override void initialize()
    {
        // A missing reward list counts as an empty one, so the dialog then finishes at once
        // instead of showing an empty row.
        _items = RewardRow.fill(_containerSaleItems, _repository.user.adminRewards ?? []);
        if (_items.Count == 0) finish();
    }

    /// <summary>Whoever closes the dialog takes the rewards.</summary>
    public override void onCloseClick(Event? @event)
    {
        // Both buttons lead here, so both listeners go before the flight starts; a second click
        // would otherwise start it again.
        _buttonClose.removeEventListener(Event.TRIGGERED, onCloseClick);
        _buttonSaleGet.removeEventListener(Event.TRIGGERED, onCloseClick);
        flyItems();
    }

    protected override void finish()
    {
        _repository.user.clearAdminRewards();
        // On mobile the rewards are also cleared from the local progress, which is a separate
        // record from the repository's user.
        if (_repository.isMobile) LocalUserDataProcessor.getInstance().user.clearAdminRewards();
        close();
    }
}
