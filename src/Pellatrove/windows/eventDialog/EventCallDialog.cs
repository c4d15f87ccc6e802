using com.morvane.pellatrove.analytics;
using pellatrove.game;
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.quorlin.images;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.eventDialog;

/// <summary>Tells of an event that has begun: chests wait at some levels.</summary>
public class EventCallDialog : DialogWindowQuorlin
{
    [Element("PopupCanvas.ButtonClose")] protected UIButton? _buttonClose;
    [Element("PopupCanvas.ButtonOk")] protected UIButton _buttonOk;
    [Element("PopupCanvas.tfTitle")] protected TextField _tfTitle;
    [Element("PopupCanvas.tfSaleDescr")] protected TextField _tfSaleDescr;
    [Element("PopupCanvas.tfTimer")] protected TextField _tfTimer;
    [Element("PopupCanvas.ContainerEventCall")] protected DisplayObjectContainer _containerEventCall;

    /// <summary>Seconds from the end of the event to that of the dialog.</summary>
    const float CLOSING = 0.1f;

    protected readonly UserRewardEvent _rewardEvent;
    protected ImageLoader? _imageLoader;
    protected bool _clickClose;

    public EventCallDialog()
    {
        _templateUnversal = layout(getTemplateLandscapeName());
        _rewardEvent = _repository.user.chests;
        onResize(null);
    }

    public virtual string getTemplateLandscapeName() => "PopupEventCall.json";
    public virtual string getTranslationDomain() => $"eventCall{_rewardEvent.actionType}Dialog";
    public virtual string analyticsKey() => $"EventCall{_rewardEvent.actionType}Dialog";
    public virtual string getImagesPath() => EventPictures.pathOf(_rewardEvent);
    public virtual string getTitle() => text("window_title_" + _rewardEvent.actionType);

    public override void initialize()
    {
        _analyticsKey = analyticsKey();
        _buttonClose?.addEventListener(Event.TRIGGERED, onCloseClick);
        _buttonOk.addEventListener(Event.TRIGGERED, onOkClick);
        _tfTitle.text = getTitle();
        _tfSaleDescr.text = text("eventCallDescription");
        _buttonOk.label = text("continue");
        _tfTimer.visible = _rewardEvent.expires > 0;
        _rewardEvent.eventCallWindowShowed = true;
        loadImages();
        if (_rewardEvent.expires > 0) updateTime(0);
    }

    public virtual void loadImages()
    {
        _imageLoader = new ImageLoader(getImagesPath() + "ContainerEventCall.png", 0, 0, onLoadImage);
        _containerEventCall.addChild(_imageLoader);
    }

    public virtual void onLoadImage() => EventPictures.stand(_imageLoader!);

    public override void completeTweenOpen()
    {
        base.completeTweenOpen();
        if (_rewardEvent.expires > 0) Ticker.getInstance().addListenerSec1(updateTime);
    }

    public virtual void updateTime(float param)
    {
        var seconds = EventPictures.secondsUntil(_rewardEvent.expires);
        if (seconds >= 1) _tfTimer.text = TimeUtil.formatDynamicDate(seconds, ApplicationConfig.getInstance().serverLang);
        else Delayed.call0(CLOSING, closeAtEnd);
    }

    public virtual void onOkClick(Event @event)
    {
        _buttonOk.removeEventListener(Event.TRIGGERED, onOkClick);
        onCloseClick(@event);
    }

    public virtual void onCloseClick(Event? @event)
    {
        if (_clickClose) return;

        _clickClose = true;
        stopTimer();
        close();
    }

    public override bool onEscapeButtonClicked()
    {
        onCloseClick(null);
        return true;
    }

    public override void dispose()
    {
        stopTimer();
        base.dispose();
    }

    void closeAtEnd() => onCloseClick(null);

    void stopTimer()
    {
        Delayed.killCallsTo(closeAtEnd);
        Ticker.getInstance().removeListenerSec1(updateTime, true);
    }

    string text(string id) => T.domainText(getTranslationDomain(), id);
}
