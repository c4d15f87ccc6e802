using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.quorlin.images;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.text;
using vantex.events;

namespace pellatrove.ui.menu;

/// <summary>Leads to the present offer of the shop, and counts the time that is left.</summary>
public class UIActionButton : UIButton
{
    const string ICONS = "misc/actionsResources/Actions/";

    [Element("tfTitle")] protected TextField? tfTitle;
    [Element("tfTimer")] protected TextField? tfTimer;
    [Element("up.ContainerSaleIconUp")] protected DisplayObjectContainer? _containerSaleIconUp;
    [Element("over.ContainerSaleIconOver")] protected DisplayObjectContainer? _containerSaleIconOver;

    protected readonly Repository _repository = Repository.getInstance();
    protected ImageLoader? _imageLoaderUp, _imageLoaderOver;
    protected BillingAction? _action;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _repository.addEventListener(UserEvent.UPDATED, updateUserHandler);
        _action = _repository.user.billingAction;
        onLangChanged();
        update();
    }

    public override void onLangChanged() => tfTitle?.text = T.domainText("common", "action");

    public virtual void updateUserHandler(Event @event) => update();

    public virtual void update()
    {
        if (_action == null || !checkSaleVisible())
        {
            Ticker.getInstance().removeListenerSec1(updateTime, true);
            visible = false;
            return;
        }
        loadImages();
        updateTime(0);
        if (_action.expires > 0 && visible) Ticker.getInstance().addListenerSec1(updateTime);
    }

    public virtual void updateTime(float time)
    {
        var isCounting = _action!.expires > 0;
        var seconds = isCounting ? (int)((_action.expires - _repository.timeUtil.serverTimeMs) / 1000) : 0;
        tfTimer?.visible = isCounting;
        visible = (!isCounting || seconds > 0) && checkSaleVisible();
        if (visible) tfTimer?.text = getFomatedTime(seconds);
        else Ticker.getInstance().removeListenerSec1(updateTime, true);
    }

    public virtual string getFomatedTime(int seconds) => TimeUtil.formatDynamicDate(seconds, ApplicationConfig.getInstance().serverLang);

    public virtual bool checkSaleVisible() => _action is { available: true } && (_action.expires > 0 || _action.isPaymentAction);

    public virtual string getImagesPath()
    {
        var folder = _action!.isPaymentAction ? BillingAction.NO_PAYMENT_LONG_TIME
            : _action.isSeasonAction ? _action.actionType
            : BillingAction.UNIVERSAL_ACTION;
        return $"{ICONS}{folder}/";
    }

    public virtual void loadImages()
    {
        if (_imageLoaderUp != null && _imageLoaderOver != null) return;

        _imageLoaderUp = new ImageLoader(getImagesPath() + "ContainerSaleIconUp.png", 0, 0, onLoadImageUp);
        _imageLoaderOver = new ImageLoader(getImagesPath() + "ContainerSaleIconOver.png", 0, 0, onLoadImageOver);
    }

    public virtual void onLoadImageUp() => show(_imageLoaderUp!, _containerSaleIconUp);
    public virtual void onLoadImageOver() => show(_imageLoaderOver!, _containerSaleIconOver);

    public override void triggered()
    {
        CategoryInterface.buttonClickState("btnHoliday" + _action!.actionType);
        _repository.dialogManager.createWindow(_action.windowName, null, top: true);
    }

    public override void onDesrtoying()
    {
        Ticker.getInstance().removeListenerSec1(updateTime, true);
        _repository.removeEventListener(UserEvent.UPDATED, updateUserHandler);
        _imageLoaderUp?.dispose();
        _imageLoaderOver?.dispose();
        base.onDesrtoying();
    }

    static void show(ImageLoader icon, DisplayObjectContainer? container)
    {
        (icon.x, icon.y) = (-icon.width / 2, -icon.height);
        container?.addChild(icon);
    }
}
