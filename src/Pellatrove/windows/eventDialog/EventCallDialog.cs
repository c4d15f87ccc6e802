/*
 * Announces a running event with a title, a description, one picture from the event's image folder
 * and, if the event has an end, a countdown. initialize fills the texts and starts the picture,
 * and the inherited one-second ticker then drives the time. When it runs out, setTimeEnded puts
 * the close off by a moment, and dispose cancels that pending call.
 */
using injection;
using pellatrove.game;
using pellatrove.quorlin.images;
using pellatrove.windows.dialogItems;
using quorlin.display;
using quorlin.text;

namespace pellatrove.windows.eventDialog;

/// <summary>Tells of an event that has begun: chests wait at some levels.</summary>
public class EventCallDialog : EventDialogBase
{
    [Element("PopupCanvas.tfTimer")] protected TextField _tfTimer;
    [Element("PopupCanvas.ContainerEventCall")] protected DisplayObjectContainer _containerEventCall;

    /// <summary>Seconds from the end of the event to that of the dialog.</summary>
    const float CLOSING = 0.1f;

    protected ImageLoader? _imageLoader;

    protected override double expires => _event.expires;
    protected override TextField timer => _tfTimer;

    public override string getTemplateLandscapeName() => "PopupEventCall.json";
    public override string getTranslationDomain() => $"eventCall{_event.actionType}Dialog";
    public override string analyticsKey() => $"EventCall{_event.actionType}Dialog";

    public override void initialize()
    {
        _analyticsKey = analyticsKey();
        _tfTitle.text = getTitle();
        _tfSaleDescr.text = text("eventCallDescription");
        _buttonOk.label = text("continue");
        _tfTimer.visible = expires > 0;
        _event.eventCallWindowShowed = true;
        loadImages();
        // The ticker starts only once the dialog has finished opening, so the time is written here
        // at once.
        if (expires > 0) updateTime(0);
    }

    public virtual void loadImages()
    {
        _imageLoader = new ImageLoader(getImagesPath() + "ContainerEventCall.png", 0, 0, onLoadImage);
        _containerEventCall.addChild(_imageLoader);
    }

    public virtual void onLoadImage() => OfferParts.stand(_imageLoader!);

    /// <summary>
    /// The delay is shorter than the one-second tick, and a repeated close is stopped by
    /// _clickClose.
    /// </summary>
    public override void setTimeEnded() => Delayed.call0(CLOSING, closeAtEnd);

    public override void dispose()
    {
        Delayed.killCallsTo(closeAtEnd);
        base.dispose();
    }

    void closeAtEnd() => onCloseClick(null);
}
