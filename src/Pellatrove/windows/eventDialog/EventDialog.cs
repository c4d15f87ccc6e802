using System;
using System.Collections.Generic;
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.quorlin.images;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.eventDialog;

/// <summary>Shows what is in the chest that waits at a level.</summary>
public class EventDialog : DialogWindowQuorlin
{
    protected const float bigElementWidth = 90, smallElementWidth = 100;

    const float GAP = 20;

    [Element("PopupCanvas.ButtonClose")] protected UIButton _buttonClose;
    [Element("PopupCanvas.ButtonOk")] protected UIButton _buttonOk;
    [Element("PopupCanvas.tfTitle")] protected TextField _tfTitle;
    [Element("PopupCanvas.tfSaleDescr")] protected TextField _tfSaleDescr;
    [Element("PopupCanvas.TimerSaleBlock")] protected DisplayObject _timerBlock;
    [Element("PopupCanvas.TimerSaleBlock.tfTimer")] protected TextField _tfTimer;
    [Element("PopupCanvas.TimerSaleBlock.tfSaleDescr")] protected TextField? _tfTimerBlockSaleDescr;
    [Element("PopupCanvas.PopupSaleBadge")] protected DisplayObject? _saleBadge;
    [Element("PopupCanvas.ContainerSaleLifesCoins")] protected DisplayObjectContainer _containerLifeCoins;
    [Element("PopupCanvas.ContainerSaleItems")] protected DisplayObjectContainer _containerSaleItems;
    [Element("PopupCanvas.ContainerEventStage")] protected DisplayObjectContainer _containerEventStage;

    /// <summary>What is in the chest.</summary>
    protected readonly List<ItemCount> _items = [];

    protected readonly UserRewardEvent _event;
    protected RewardEvent? _reward;

    /// <summary>Nothing else waits for the player.</summary>
    protected bool _isLast;

    protected Action? _callback;
    protected ImageLoader? _imageLoaderStage;
    protected bool _clickClose;

    public EventDialog()
    {
        _templateUnversal = layout(getTemplateLandscapeName());
        _event = _repository.user.chests;
        onResize(null);
    }

    bool hasEnd => _reward?.expires > 0;

    public virtual string getTemplateLandscapeName() => "PopupEvent.json";
    public virtual string getTranslationDomain() => $"event{_event.actionType}Dialog";
    public virtual string analyticsKey() => $"Event{_event.actionType}Dialog";
    public virtual string getImagesPath() => EventPictures.pathOf(_event);
    public virtual string getTitle() => text("window_title_" + _event.actionType);

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _buttonClose.addEventListener(Event.TRIGGERED, onCloseClick);
        _buttonOk.addEventListener(Event.TRIGGERED, onOkClick);
    }

    public override void initialize()
    {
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
        showTimer(hasEnd);
        setState();
        if (hasEnd) updateTime(0);
    }

    public virtual bool isSaleDescrTextfVisible() => !_timerBlock.visible;

    /// <summary>Shows what the chest holds, and how it looks.</summary>
    public virtual void setState()
    {
        if (_reward?.itemInfo is not { } item) return;

        setActionItems(item);
        loadImages(item.stage);
    }

    // What is in it

    public virtual void setActionItems(BillingItem item)
    {
        var x = 0f;
        foreach (var reward in item.rewards)
        {
            var isPlain = reward.name is Reward.TH_UNLIM_LIFE or Reward.TH_COINS;
            var shown = isPlain ? new ItemCount() : createRewardBoosterItem();
            shown.setContent(reward.countPlusExtras, reward.name!);
            shown.x = reward.name == Reward.TH_COINS ? bigElementWidth + GAP : isPlain ? 0 : x;
            if (!isPlain) x += smallElementWidth + GAP;
            addItem(shown, isPlain ? _containerLifeCoins : _containerSaleItems);
        }
        _containerLifeCoins.alignPivot("center", "center");
        _containerSaleItems.alignPivot("center", "center");
        // One kind alone has the middle for itself.
        if (_containerSaleItems.numChildren == 0) _containerLifeCoins.x = 0;
        else if (_containerLifeCoins.numChildren == 0) _containerSaleItems.x = 0;
    }

    public virtual ItemCount createRewardBoosterItem() => new ItemCountWithBack();

    public virtual void addItem(ItemCount item, DisplayObjectContainer container)
    {
        container.addChild(item);
        _items.Add(item);
    }

    public virtual void loadImages(int stage)
    {
        _imageLoaderStage = new ImageLoader($"{getImagesPath()}ContainerEventStage_{TextForm.of(stage)}.png", 0, 0, onLoadImageStage);
        _containerEventStage.addChild(_imageLoaderStage);
    }

    public virtual void onLoadImageStage() => EventPictures.stand(_imageLoaderStage!);

    // The time that is left

    public override void completeTweenOpen()
    {
        base.completeTweenOpen();
        addTimer();
    }

    public virtual void addTimer()
    {
        if (hasEnd && !_closed) Ticker.getInstance().addListenerSec1(updateTime);
    }

    public virtual void updateTime(float param)
    {
        var seconds = EventPictures.secondsUntil(_reward!.expires);
        if (seconds < 1) setTimeEnded();
        else if (_timerBlock.visible) _tfTimer.text = TimeUtil.formatDynamicDate(seconds, ApplicationConfig.getInstance().serverLang);
    }

    public virtual void setTimeEnded() => onCloseClick(null);

    // Closing

    public virtual void onOkClick(Event @event)
    {
        _buttonOk.removeEventListener(Event.TRIGGERED, onOkClick);
        CategoryInterface.buttonClickDialog("btnOk");
        onCloseClick(@event);
    }

    public virtual void onCloseClick(Event? @event)
    {
        if (_clickClose) return;

        _clickClose = true;
        _repository.user.updateUserIfNeed();
        stopTimer();
        close();
        _callback?.Invoke();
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

    protected void stopTimer() => Ticker.getInstance().removeListenerSec1(updateTime, true);

    protected void setDescription(string id)
    {
        _tfSaleDescr.text = text(id);
        _tfTimerBlockSaleDescr?.text = text(id);
    }

    protected void showTimer(bool isShown)
    {
        _timerBlock.visible = isShown;
        _saleBadge?.visible = isShown;
        _tfSaleDescr.visible = isSaleDescrTextfVisible();
    }

    protected string text(string id) => T.domainText(getTranslationDomain(), id);
}
