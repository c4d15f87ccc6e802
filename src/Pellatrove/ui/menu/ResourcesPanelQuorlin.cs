/*
 * Holds the panels of lives and coins and runs the sale flag beside them. Three events of the
 * repository lead to updateUserHandler, which shows or hides the flag's container. The waving is a
 * loop: salePlayDelay waits, onPlayDelay plays the clip, and the clip calls salePlayDelay when it
 * is done. The loop does not look at whether the flag is visible, and dispose cancels the waiting
 * call.
 */
using injection;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.locale;
using pellatrove.quorlin.animation;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.constructor.fonts;
using quorlin.display;
using quorlin.text;
using vantex.events;

namespace pellatrove.ui.menu;

/// <summary>The player's lives and coins, and a flag that waves for those who have never paid.</summary>
public class ResourcesPanelQuorlin : UIElement
{
    const string FLAG = "SaleFlag", WAVE = "animFlagSale", FLAG_TEXT = "textSale";
    const int TEXT_WIDTH = 140, TEXT_HEIGHT = 40, FONT_SIZE = 26;
    const uint WHITE = 0xFFFFFF;

    [Element("PanelAddLifes")] protected LifesPanelQuorlin _lifesPanel;
    [Element("PanelAddCoins")] protected CoinsPanelQuorlin _coinsPanel;
    [Element("ContainerSaleFlag")] protected DisplayObjectContainer? _containerSaleFlag;

    protected readonly Repository _repository = Repository.getInstance();
    protected RigwellAnimationClip? _saleFlag;
    protected TextField? _tfSale;

    public virtual CoinsPanelQuorlin coinsPanel => _coinsPanel;

    static string saleText => T.domainText("shopCoinsDialog", "saleIcon");

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _repository.addEventListener(UserEvent.UPDATED, updateUserHandler);
        _repository.addEventListener(UserEvent.COINS_DATA_CHANGED, updateUserHandler);
        _repository.addEventListener(UserEvent.SHOP_PROFILE_TYPE_CHANGED, updateUserHandler);
        if (_containerSaleFlag != null) addFlag(_containerSaleFlag);
        // The events tell only of changes, so the first state is read by hand. The handler does
        // not use its argument, and null will do.
        updateUserHandler(null);
    }

    /// <summary>The flag waves again after a while.</summary>
    public virtual void salePlayDelay() => Delayed.call0(1 + 2 * Random.Shared.NextSingle(), onPlayDelay);

    /// <summary>
    /// Does nothing without a clip. The wait before it is 1 second plus twice a random number from
    /// 0 up to 1, so 0.25 gives 1.5 seconds, and it stays below 3.
    /// </summary>
    public virtual void onPlayDelay() => _saleFlag?.gotoAndPlay(WAVE, 1, salePlayDelay);

    public virtual void setTextFieldValue(string text)
    {
        // Makes a new field on each call, so this belongs to the setup. A change of language
        // writes into the field that is already there.
        _tfSale = new UITextField(TEXT_WIDTH, TEXT_HEIGHT, text, BitmapFontsManager.getInstance()!.defaultFont, FONT_SIZE, WHITE)
        {
            autoScale = true,
        };
        _tfSale.alignPivot("center", "center");
        _saleFlag?.getBoneSlot(FLAG_TEXT)?.addChild(_tfSale);
    }

    /// <summary>
    /// Either of the two answers is enough to hide the flag. A layout without the container has
    /// nothing to switch.
    /// </summary>
    public virtual void updateUserHandler(Event? @event) =>
        _containerSaleFlag?.visible = !_repository.user.isWhale(isShopType: true) && !_repository.user.isPayed(isShopType: true);

    public override void onLangChanged() => _tfSale?.text = saleText;

    public override void dispose()
    {
        // Comes before the base disposes the panel, so that no waiting call plays a clip that is
        // gone.
        Delayed.killCallsTo(onPlayDelay);
        base.dispose();
        _repository.removeEventListener(UserEvent.UPDATED, updateUserHandler);
        _repository.removeEventListener(UserEvent.COINS_DATA_CHANGED, updateUserHandler);
        _repository.removeEventListener(UserEvent.SHOP_PROFILE_TYPE_CHANGED, updateUserHandler);
    }

    void addFlag(DisplayObjectContainer container)
    {
        container.touchable = false;
        _saleFlag = AssetManager.common?.createRigwellAnimationClip(FLAG);
        // Without the clip no loop starts and no text is made. The other methods then meet null in
        // _saleFlag and _tfSale and pass over them.
        if (_saleFlag == null) return;

        salePlayDelay();
        container.addChild(_saleFlag);
        setTextFieldValue(saleText);
    }
}
