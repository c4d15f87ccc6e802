/*
 * Gives the event dialogs their countdown and their single close. The constructor takes the event
 * from the user and loads the layout that the subclass names. Once the dialog has opened,
 * completeTweenOpen puts updateTime on the one-second ticker, and each tick writes the time left
 * or calls setTimeEnded. onCloseClick sets _clickClose and stops the ticker, and dispose stops it
 * too.
 */
using injection;
using pellatrove.domain;
using pellatrove.loader;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogItems;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.eventDialog;

/// <summary>What the dialogs of an event have in common: they count the time that is left, and close once.</summary>
public abstract class EventDialogBase : DialogWindowQuorlin
{
    [Element("PopupCanvas.ButtonOk")] protected UIButton _buttonOk;
    [Element("PopupCanvas.tfSaleDescr")] protected TextField _tfSaleDescr;

    protected readonly UserRewardEvent _event;
    protected bool _clickClose;

    protected EventDialogBase()
    {
        _event = _repository.user.chests;
        // This calls an override before the subclass's constructor body has run, so
        // getTemplateLandscapeName may not depend on anything set there.
        useLayout(getTemplateLandscapeName());
    }

    /// <summary>In milliseconds of the server's time; 0 for no end.</summary>
    protected abstract double expires { get; }

    protected abstract TextField timer { get; }

    public abstract string getTemplateLandscapeName();
    public abstract string getTranslationDomain();
    public abstract string analyticsKey();
    public virtual string getImagesPath() => $"{CoreLoader.EVENTS_IMAGES_URL}{_event.actionType}/";
    public virtual string getTitle() => text("window_title_" + _event.actionType);

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _buttonOk.addEventListener(Event.TRIGGERED, onOkClick);
    }

    // The time that is left

    public override void completeTweenOpen()
    {
        base.completeTweenOpen();
        // The dialog may have been closed while it was still opening; a listener added then would
        // go on ticking for a closed dialog.
        if (expires > 0 && !_closed) Ticker.getInstance().addListenerSec1(updateTime);
    }

    public virtual void updateTime(float param)
    {
        // No text for the time left means that the end has been reached.
        if (OfferParts.timeUntil(expires) is { } left) timer.text = left;
        else setTimeEnded();
    }

    public virtual void setTimeEnded() => onCloseClick(null);

    // Closing

    public virtual void onOkClick(Event @event)
    {
        // Removed first, so that further clicks during the close do nothing.
        _buttonOk.removeEventListener(Event.TRIGGERED, onOkClick);
        onCloseClick(@event);
    }

    public override void onCloseClick(Event? @event)
    {
        if (_clickClose) return;

        _clickClose = true;
        stopTimer();
        close();
    }

    public override void dispose()
    {
        // Needed here as well, for a dialog that is disposed without having gone through
        // onCloseClick.
        stopTimer();
        base.dispose();
    }

    protected void stopTimer() => Ticker.getInstance().removeListenerSec1(updateTime, true);

    protected string text(string id) => T.domainText(getTranslationDomain(), id);
}
