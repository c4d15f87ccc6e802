/*
 * Offers one pack of a booster for coins, during a level or outside one. initialize() finds the
 * pack, pauses a running level and fills in the texts and price. A click on the button either
 * opens a promotion first or goes to buy(), which hands the purchase to BuyBoostersController;
 * that gets successBuy() as its callback, to fly the booster and announce it by an event. The coin
 * counter is shown while the dialog is visible and hidden when it closes.
 */
using System.Globalization;
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.game;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.quorlin.images;
using pellatrove.state;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using pellatrove.windows.prefailDialog;
using quorlin.display;
using quorlin.text;
using Event = quorlin.events.Event;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove.windows;

/// <summary>Sells a pack of a booster of which the player has none left.</summary>
public class BoosterBuyDialog : DialogWithRewards
{
    public const string TEMPLATE_NAME = "PopupBuyBooster.json";
    public const string TRANSLATION_DOMAIN = "boosterShopDialog";
    public const string ANALYTICS_KEY = "BoosterDialog";

    /// <summary>Ends the names of the packs that hold more than one.</summary>
    public static readonly Dictionary<string, string> ITEMS_COUNT = new()
    {
        [Reward.TH_WAND] = "_3", [Reward.TH_MAKE_SUPER] = "_3", [Reward.TH_MAKE_ICECREAM] = "_3", [Reward.TH_EXPLODE_SQUARE] = "_3",
    };

    [Injected] protected IEventDispatcher _ed;
    [Injected] protected StateManager _stateManager;

    [Element("PopupCanvas.ButtonBuy")] protected UIButton _buttonBuy;
    [Element("PopupCanvas.ButtonBuy.tfLabel")] protected TextField _buttonBuyLabel;
    [Element("PopupCanvas.tfDescr")] protected TextField _tfDescr;
    [Element("PopupCanvas.tfCoinsCount")] protected TextField _tfCoinsCount;
    [Element("PopupCanvas.tfBoosterCount")] protected TextField _tfBoosterCount;
    [Element("PopupCanvas.ContainerBoosterImage")] protected DisplayObjectContainer _containerBoosterImage;

    protected BoosterBuyWindowParams _boosterParams;
    protected string _boosterName;
    /// <summary>
    /// Any state may be current. The pause and the price counter apply only if it is a LevelState,
    /// and are skipped otherwise.
    /// </summary>
    protected GameState? _gameState;
    protected int _boosterCount;
    protected bool _paused;
    protected BillingItem _item;

    public BoosterBuyDialog()
    {
        _analyticsKey = ANALYTICS_KEY;
        useLayout(TEMPLATE_NAME);
    }

    // Opening

    public override void initialize()
    {
        _buttonBuy.addEventListener(Event.TRIGGERED, _ => onBuyClick());
        _boosterParams = (BoosterBuyWindowParams)_params!;
        _boosterName = _boosterParams.boosterName;
        // Checked before anything else is set up, because the price, texts and purchase all need
        // _item. Without a pack the dialog logs what is missing and closes.
        if (findItem() is not { } item)
        {
            Forgotten.say($"The shop doesn't sell {_boosterName}: add b_{_boosterName}_1 to content/answers/config.game.json");
            close();
            return;
        }
        _item = item;
        _gameState = _stateManager.currentState;
        _boosterCount = _repository.user.boosters.getCount(_boosterName);
        setIcon();
        // Has to follow the reading of _gameState; before that there would be no level to pause.
        setLevelPaused(true);
        // Pairs with showComleteLoadData() at the end of setContent(), which must be reached for
        // the content to appear again.
        hideWhileLoadData();
        setContent();
        CategoryPayments.sendBuyBoosterEvent("Purchases:Boost:Dialog", isBoosterShop: true);
        showCoins(true);
    }

    public virtual void setIcon()
    {
        if (_repository.rewardIconHelper.getBoosterLargeIcon(_boosterName) is { } name)
            _containerBoosterImage.addIcon(_atlases!.getTexture(name)!);
    }

    public virtual void setContent()
    {
        _tfTitle.text = _item.titleByRewards;
        _tfDescr.text = _item.description;
        // A pack of 3 shows "x3"; a count below 1 shows nothing.
        _tfBoosterCount.text = _item.count < 1 ? "" : "x" + textOf(_item.count);
        CoinPrice.show(_tfCoinsCount, _item.price);
        _buttonBuy.label = T.domainText(TRANSLATION_DOMAIN, "btnBuy", [textOf(_item.count)]);
        (_gameState as LevelState)?.getCounter().setCounterValue(LevelCounter.BUY_BOOSTER_PRICE + _boosterName, (int)_item.price);
        showComleteLoadData();
    }

    /// <summary>The level goes on when a purchase has ended.</summary>
    public virtual void setLevelPaused(bool paused)
    {
        _paused = paused;
        // Passing false only records the flag; nothing here resumes the level.
        if (paused) (_gameState as LevelState)?.pause();
    }

    // Buying

    /// <summary>Who has too few coins and has never paid gets another offer first.</summary>
    public virtual void onBuyClick()
    {
        CategoryInterface.buttonClickDialog("btnClose");
        // The report tells a purchase made from the dialog before a lost level from one made
        // during play.
        if (Analytics.currentDialog is LevelPrefailDialog) CategoryBooster.buyBoosterSetPlaceLoseDialog();
        else CategoryBooster.buyBoosterSetPlaceLevel();
        // With a price of 50 and 30 coins, an eligible player sees the promotion. One who isn't
        // eligible, or has no social user, goes on to buy() even with too few coins.
        if (_item.price > _repository.user.currency.coins && _repository.socialUser is { isEligiblePromo: true })
            _dialogManager!.createWindow(DialogList.NEW_PAYER_PROMOTION_DIALOG,
                new NewPayerPromotionWindowParams("", null, cancelPromotion, close), top: true);
        else buy();
    }

    /// <summary>The player has declined the other offer.</summary>
    public virtual void cancelPromotion() => buy();

    /// <summary>
    /// The flight starts from the booster's picture and carries the pack's count, not 1.
    /// </summary>
    public virtual void successBuy()
    {
        fly([new RewardAnimationData(_boosterName, _containerBoosterImage, _item.count)]);
        _ed.dispatchEvent(new UIEvent(UIEvent.BOOSTER_DIALOG_SUCCES_BUY, _boosterName));
    }

    // Closing

    public virtual void closeClick() => close();

    public override void onCloseClick(Event? @event) => closeClick();

    public override void updateVisibility(bool visible)
    {
        base.updateVisibility(visible);
        // A closed dialog must not bring back the coin counter that close() has hidden, nor read
        // _item, which stays unset if no pack was found.
        if (_closed) return;

        showCoins(visible);

        // It may come back from the shop of coins.
        if (visible) CoinPrice.show(_tfCoinsCount, _item.price);
    }

    public override void close()
    {
        // Hidden before the base class closes the window, and on every close, including the early
        // one in initialize().
        showCoins(false);
        base.close();
    }

    /// <summary>
    /// Builds the id from "b_", the booster's name and a size suffix: "_3" for those in
    /// ITEMS_COUNT, "_1" for the rest. Null means that the shop has no such pack.
    /// </summary>
    BillingItem? findItem() =>
        _repository.billingItemManager.getItemById($"b_{_boosterName}{ITEMS_COUNT.GetValueOrDefault(_boosterName, "_1")}");

    void buy()
    {
        // The panels are frozen before the purchase is handed over, so this also covers a purchase
        // made after declining the promotion.
        freezePanels();
        BuyBoostersController.getInstance().buyBooster(_item, _gameState, successBuy, _billingApi);
    }

    void showCoins(bool isShown) => _rewardsLayer.showCoinsAndLifes(isShown, isShowLifes: false, isShowCoins: isShown);

    static string textOf(int number) => number.ToString(CultureInfo.InvariantCulture);
}
