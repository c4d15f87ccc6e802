/*
 * Shows the rewards and the stage picture of one chest, with a countdown if the reward expires.
 * initialize unpacks the window parameters and hands over to setContent, which writes the texts,
 * chooses between the timer block and the plain description, and has setState fill the rewards.
 * Closing goes through onCloseClick, which refreshes the user, closes, and then invokes the
 * callback.
 */
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.misc;
using pellatrove.quorlin.images;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.eventDialog;

/// <summary>Shows what is in the chest that waits at a level.</summary>
public class EventDialog : EventDialogBase
{
    [Element("PopupCanvas.TimerSaleBlock")] protected DisplayObject _timerBlock;
    [Element("PopupCanvas.TimerSaleBlock.tfTimer")] protected TextField _tfTimer;
    [Element("PopupCanvas.TimerSaleBlock.tfSaleDescr")] protected TextField? _tfTimerBlockSaleDescr;
    [Element("PopupCanvas.PopupSaleBadge")] protected DisplayObject? _saleBadge;
    [Element("PopupCanvas.ContainerSaleLifesCoins")] protected DisplayObjectContainer _containerLifeCoins;
    [Element("PopupCanvas.ContainerSaleItems")] protected DisplayObjectContainer _containerSaleItems;
    [Element("PopupCanvas.ContainerEventStage")] protected DisplayObjectContainer _containerEventStage;

    /// <summary>How far what is in the chest stands higher when no time is shown above it.</summary>
    const float RISE = 22;

    /// <summary>What is in the chest.</summary>
    protected List<ItemCount> _items = [];

    protected RewardEvent? _reward;

    /// <summary>Nothing else waits for the player.</summary>
    protected bool _isLast;

    protected Action? _callback;
    protected ImageLoader? _imageLoaderStage;

    /// <summary>
    /// A missing reward counts as one without an end: 0 hides the timer block and keeps the ticker
    /// from starting.
    /// </summary>
    protected override double expires => _reward?.expires ?? 0;
    protected override TextField timer => _tfTimer;

    public override string getTemplateLandscapeName() => "PopupEvent.json";
    public override string getTranslationDomain() => $"event{_event.actionType}Dialog";
    public override string analyticsKey() => $"Event{_event.actionType}Dialog";

    public override void initialize()
    {
        // The parameters must be EventWindowParams. They are unpacked before setContent, because
        // expires and setState read _reward.
        var given = (EventWindowParams)_params!;
        (_reward, _isLast, _callback) = (given.reward, given.isLast, given.callback);
        setContent();
        _analyticsKey = analyticsKey();
    }

    public virtual void setContent()
    {
        _tfTitle.text = getTitle();
        setDescription("eventDialogDescription");
        _buttonOk.label = text("continue");
        showTimer(expires > 0);
        setState();
        if (expires > 0) updateTime(0);
    }

    public virtual bool isSaleDescrTextfVisible() => !_timerBlock.visible;

    /// <summary>Shows what the chest holds, and how it looks.</summary>
    public virtual void setState()
    {
        // Without item info both reward containers stay empty, _items keeps its empty list and no
        // picture is requested, but the dialog still opens.
        if (_reward?.itemInfo is not { } item) return;

        setActionItems(item);
        loadImages(item.stage);
    }

    // What is in it

    public virtual void setActionItems(BillingItem item) =>
        _items = RewardRow.fill(_containerLifeCoins, _containerSaleItems, item.rewards, createRewardBoosterItem);

    /// <summary>
    /// Handed to RewardRow.fill as a factory, so an override changes the tile without touching how
    /// the row is filled.
    /// </summary>
    public virtual ItemCount createRewardBoosterItem() => new ItemCountWithBack();

    public virtual void loadImages(int stage)
    {
        _imageLoaderStage = new ImageLoader($"{getImagesPath()}ContainerEventStage_{TextForm.of(stage)}.png", 0, 0, onLoadImageStage);
        _containerEventStage.addChild(_imageLoaderStage);
    }

    public virtual void onLoadImageStage() => OfferParts.stand(_imageLoaderStage!);

    // Closing

    public override void onOkClick(Event @event)
    {
        CategoryInterface.buttonClickDialog("btnOk");
        base.onOkClick(@event);
    }

    public override void onCloseClick(Event? @event)
    {
        // The base has the same check, but its return wouldn't stop the lines here: a second close
        // would refresh the user and invoke the callback again. The flag itself is set in the base
        // method.
        if (_clickClose) return;

        _repository.user.updateUserIfNeed();
        base.onCloseClick(@event);
        _callback?.Invoke();
    }

    protected void setDescription(string id)
    {
        _tfSaleDescr.text = text(id);
        _tfTimerBlockSaleDescr?.text = text(id);
    }

    protected void showTimer(bool isShown)
    {
        _timerBlock.visible = isShown;
        _saleBadge?.visible = isShown;
        // By default this reads _timerBlock.visible, so it must come after the line that sets it.
        _tfSaleDescr.visible = isSaleDescrTextfVisible();
        // Both containers end at the same height: with the items at 300, each gets 278, whatever
        // the y of the lives and coins was. The shift is relative, so a second call with false
        // would raise them by another 22.
        if (!isShown) _containerLifeCoins.y = _containerSaleItems.y -= RISE;
    }
}
