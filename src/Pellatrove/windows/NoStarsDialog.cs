using injection;
using pellatrove.domain.billingItem;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Says how many stars a bonus location still wants. Where there is a store, money opens it at once.</summary>
public class NoStarsDialog : DialogWindowWithBilling
{
    public const string TEMPLATE_NAME_UNIVERSAL = "noStarsDialog.json";
    public const string TRANSLATION_DOMAIN = "noStarsDialog";
    public const string BTN_BUY = "btnOpen";
    public const string TXT_TITLE = "txtTitle";
    public const string TXT_DESCRIPTION = "txtDescription";

    [Element("PopupCanvas.ButtonBuy")] protected UIButton _buttonBuy;
    [Element("PopupCanvas.tfTitle")] protected TextField _txtTitle;
    [Element("PopupCanvas.tfDescr")] protected TextField _tfDescr;

    /// <summary>The price.</summary>
    [Element("PopupCanvas.tfCoinsCount")] protected TextField _tfCoinsCount;
    [Element("PopupCanvas.StarsBlock.tfStarsCount")] protected TextField _tfStarsCount;
    [Element("PopupCanvas.StarsBlock.ClapsProgressBar")] protected DisplayObject _clapsProgressBar;

    protected BillingItem? _billingItem;
    protected int _bonusLocation;
    protected Action<int>? _onSuccess;

    public NoStarsDialog()
    {
        _allowOffline = true;
        useLayout(TEMPLATE_NAME_UNIVERSAL);
    }

    protected override bool needsStore => findOffer() != null;

    public override void initialize()
    {
        var stars = (NoStarsWindowParams)_params!;
        (_bonusLocation, _onSuccess) = (stars.bonusLocation, stars.onSuccessCallback);
        _tfStarsCount.text = stars.starsProgress;
        _clapsProgressBar.width *= Math.Clamp(stars.sizeProgress, 0, 1);
        _buttonBuy.addEventListener(Event.TRIGGERED, onBuy);
        _txtTitle.text = text(TXT_TITLE);
        setContent();
    }

    public virtual void setContent()
    {
        _billingItem = findOffer();
        setDescription();
        if (_billingItem == null || _isBillingOffline)
        {
            setOfflinePriceText();
            return;
        }
        _billingItem.addClientParam(BillingItem.PARAM_BONUS_LOCATION, _bonusLocation);
        setPriceText();
    }

    public virtual void setDescription()
    {
        _tfDescr.text = _billingItem == null ? T.domainText("overviewMapItem", "txtDescription") : text(TXT_DESCRIPTION);
        _buttonBuy.label = _billingItem == null ? T.domainText("common", "continue") : text(BTN_BUY);
    }

    public virtual void setPriceText() => _tfCoinsCount.text = _billingItem!.priceText;
    public virtual void setOfflinePriceText() => _tfCoinsCount.text = "";

    // Buying

    public virtual void onBuy(Event @event)
    {
        if (_closed) return;

        if (_billingItem == null) close();
        else if (_isBillingOffline)
        {
            close();
            ConnectDialog.show(reopen, reopen);
        }
        else _billingApi.buy(_billingItem, onSuccess, onFail, onCancel);
    }

    public virtual void reopen() => _repository.dialogManager.createWindow(DialogList.NO_STARS_DIALOG, _params, top: true);

    public virtual void onSuccess()
    {
        if (_closed) return;

        close();
        _onSuccess?.Invoke(_bonusLocation);
    }

    /// <summary>The player may try again.</summary>
    public virtual void onFail() { }

    public virtual void onCancel() => _dialogManager!.createWindow(DialogList.PURCHASE_FAILED_DIALOG, top: true);

    /// <summary>None where nothing is sold: there only stars open the place.</summary>
    BillingItem? findOffer() => Host.Store is NoStore ? null : _repository.billingItemManager.getBonusLocationOffer(
        ApplicationConfig.getInstance().testAB, _repository.user.shopProfileGroup);

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);
}
