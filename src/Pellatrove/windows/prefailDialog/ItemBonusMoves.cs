using System.Globalization;
using injection;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.locale;
using pellatrove.social;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.elements;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.prefailDialog;

/// <summary>An offer of more moves, which is pressed as a whole.</summary>
public class ItemBonusMoves : UIConstructor
{
    [Element("tfExtraMoves")] protected TextField? _tfMoves;
    [Element("tfMovesCount")] protected TextField? _tfMovesCount;

    // Only one of these is seen.
    [Element("ButtonBuy")] protected UIButton? _buttonBuy;
    [Element("ButtonBuySale")] protected UIButton? _buttonBuySale;
    [Element("ButtonVideo")] protected UIButton? _videoButton;
    [Element("ButtonFbConnect")] protected UIFBConnectButton? _buttonFBConnect;

    [Element("ButtonBuy.tfCoinsCount")] protected TextField? _tfButtonBuyCoinsNew;
    [Element("ButtonBuySale.tfCoinsCount")] protected TextField? _tfButtonBuySaleCoinsNew;
    [Element("ButtonBuySale.tfOldPrice")] protected TextField? _tfButtonBuySaleCoinsOld;

    protected readonly bool _showVideoAdv;
    protected Action<ItemBonusMoves>? _callback;
    protected BillingItem _billingItem;

    /// <param name="showVideoAdv">The player pays with a film that he watches.</param>
    public ItemBonusMoves(bool showVideoAdv = false)
    {
        _showVideoAdv = showVideoAdv;
        buildFrom(getTemplateName());
    }

    public virtual BillingItem billingItem => _billingItem;
    public virtual bool showVideoAdv => _showVideoAdv;

    public virtual string getTemplateName() => "MovesBuyBlock.json";

    /// <param name="callback">Gets this item when it is chosen.</param>
    public virtual void setContent(BillingItem billingItem, Action<ItemBonusMoves> callback)
    {
        (_billingItem, _callback) = (billingItem, callback);
        _tfMoves?.text = T.domainText(LevelPrefailDialog.TRANSLATION_DOMAIN, "txtExtraMoves");
        var moves = billingItem.rewards.Select(movesOf).FirstOrDefault(static count => count > 0);
        if (moves > 0) _tfMovesCount?.text = "+" + textOf(moves);
        setData();
        updateUIForMobileFacebook();
    }

    /// <summary>Shows the price, and what it was before a sale.</summary>
    public virtual void setData()
    {
        var isSale = _billingItem.oldPrice > _billingItem.price;
        _buttonBuy?.visible = !isSale && !_showVideoAdv;
        _buttonBuySale?.visible = isSale && !_showVideoAdv;
        _videoButton?.visible = _showVideoAdv;
        _videoButton?.label = T.domainText("common", "for_movie_adv");
        if (_showVideoAdv) return;

        (isSale ? _buttonBuySale : _buttonBuy)?.label = T.domainText("common", "play_on");
        (isSale ? _tfButtonBuySaleCoinsNew : _tfButtonBuyCoinsNew)?.text = textOf(_billingItem.price);
        _tfButtonBuySaleCoinsOld?.text = textOf(_billingItem.oldPrice);
    }

    /// <summary>Who isn't logged in on a phone does that first, where the layout has a button for it.</summary>
    public virtual void updateUIForMobileFacebook()
    {
        if (_buttonFBConnect == null) return;

        var canConnect = ApplicationConfig.getInstance().isMobile && SocialApi.getInstance() is { network: not null, isLoginedIn: false };
        _buttonFBConnect.visible = canConnect;
        if (!ApplicationConfig.getInstance().isMobile) return;

        _buttonBuy?.visible = !canConnect;
        _buttonFBConnect.setLogInOutParameters(true, false).setConnectDialogCloseCallback(updateUIForMobileFacebook);
    }

    // Touches

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        addButtonClick();
    }

    public override void onDesrtoying()
    {
        removeButtonClick();
        base.onDesrtoying();
    }

    public virtual void addButtonClick() => initTouch(false);
    public virtual void removeButtonClick() => deactivateTouch();
    public override void triggered() => onButtonClick(null);

    /// <summary>Its buttons are only pictures: they sink when the whole is pressed.</summary>
    public override void refreshState()
    {
        foreach (var button in new UIButton?[] { _buttonBuy, _buttonBuySale, _videoButton }) button?.state = mState;
    }

    public virtual void onButtonClick(Event? @event) => _callback?.Invoke(this);

    int movesOf(Reward reward) => reward switch
    {
        { movesCount: > 0 } => reward.movesCount,
        { name: Reward.TH_BONUS_MOVES } => _repository.gameConfig.bonusMoves,
        { name: Reward.TH_BONUS_ASKED_MOVES } => _repository.gameConfig.bonusAskedMoves,
        _ => 0,
    };

    static string textOf(double number) => number.ToString(CultureInfo.InvariantCulture);
}
