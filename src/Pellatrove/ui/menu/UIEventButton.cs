using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.quorlin.images;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.text;
using vantex.events;

namespace pellatrove.ui.menu;

/// <summary>Leads to the chests of the season, and counts the time that is left.</summary>
public class UIEventButton : UIButton
{
    const string ICONS = "misc/actionsResources/Events/";

    [Element("tfTimer")] protected TextField? tfTimer;
    [Element("up.ContainerEventIconUp")] protected DisplayObjectContainer? _containerEventIconUp;
    [Element("over.ContainerEventIconOver")] protected DisplayObjectContainer? _containerEventIconOver;

    protected readonly Repository _repository = Repository.getInstance();
    protected ImageLoader? _imageLoaderUp, _imageLoaderOver;
    protected UserRewardEvent? _event;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _repository.addEventListener(UserEvent.UPDATED, updateUserHandler);
        _event = _repository.user.chests;
        update();
    }

    public virtual void updateUserHandler(Event @event)
    {
        _event = _repository.user.chests;
        update();
    }

    public virtual void update()
    {
        if (_event is not { hasOffer: true } || _event.isAllRewardsCanClaim())
        {
            Ticker.getInstance().removeListenerSec1(updateTime, true);
            visible = false;
            return;
        }
        if (checkVisible()) loadImages();
        updateTime(0);
        if (_event.available && visible) Ticker.getInstance().addListenerSec1(updateTime);
    }

    public virtual void updateTime(float time)
    {
        var isCounting = _event!.available;
        var seconds = isCounting ? (int)((_event.expires - _repository.timeUtil.serverTimeMs) / 1000) : 0;
        tfTimer?.visible = isCounting;
        visible = (!isCounting || seconds > 0) && checkVisible();
        if (visible) tfTimer?.text = getFomatedTime(seconds);
        else Ticker.getInstance().removeListenerSec1(updateTime, true);
    }

    public virtual string getFomatedTime(int seconds) => TimeUtil.formatDynamicDate(seconds, ApplicationConfig.getInstance().serverLang);

    public virtual bool checkVisible() => _event is { available: true, expires: > 0 };

    public virtual string getImagesPath() => $"{ICONS}{(_event!.isRegular ? UserRewardEvent.EVENT : _event.actionType)}/";

    public virtual void loadImages()
    {
        if (_imageLoaderUp != null) return;

        _imageLoaderUp = new ImageLoader(getImagesPath() + "ContainerEventIconUp.png", 0, 0, onLoadImageUp);
        _imageLoaderOver = new ImageLoader(getImagesPath() + "ContainerEventIconOver.png", 0, 0, onLoadImageOver);
        _containerEventIconUp?.addChild(_imageLoaderUp);
        _containerEventIconOver?.addChild(_imageLoaderOver);
    }

    public virtual void onLoadImageUp() => place(_imageLoaderUp!);
    public virtual void onLoadImageOver() => place(_imageLoaderOver!);

    public override void triggered()
    {
        CategoryInterface.buttonClickState("btnEvent" + _event!.actionType);
        _repository.dialogManager.createWindow(_event.eventCallWindowName, null, top: true);
    }

    public override void onDesrtoying()
    {
        Ticker.getInstance().removeListenerSec1(updateTime, true);
        _repository.removeEventListener(UserEvent.UPDATED, updateUserHandler);
        base.onDesrtoying();
    }

    static void place(ImageLoader icon) => (icon.x, icon.y) = (-icon.width / 2, -icon.height);
}
