/*
 * Claims a won chest from the server and shows its rewards before closing. The OK button and the
 * close button both lead to getGift, and onGiftResponse decides what follows: success stores the
 * data and lets the rewards fly, a lost connection offers a retry, and another error closes the
 * dialog or leaves the buttons as ways out. onCloseClick refreshes the user and invokes the
 * callback only for the last dialog.
 */
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain.answers;
using pellatrove.graphics.layers;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.sound;
using pellatrove.windows.dialogItems;
using quorlin.events;

namespace pellatrove.windows.eventDialog;

/// <summary>Opens a chest that the player has won. He may do so after the event, too.</summary>
/// <remarks>Every way out leads through <see cref="onCloseClick"/>: the map waits for the last of these dialogs.</remarks>
public class GetEventDialog : EventDialog
{
    [Injected] protected RewardEffectsLayer _rewardsLayer;

    /// <summary>The server was asked for what is in it.</summary>
    protected bool _alreadyGetGift;

    /// <summary>The player doesn't wait for what the server says.</summary>
    bool _isLeaving;

    public override string getTranslationDomain() => $"getEvent{_event.actionType}Dialog";
    public override string analyticsKey() => $"GetEvent{_event.actionType}Dialog";

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        // The close button has to claim the chest first, so its direct way to onCloseClick is
        // replaced.
        _buttonClose?.removeEventListener(Event.TRIGGERED, onCloseClick);
        _buttonClose?.addEventListener(Event.TRIGGERED, onCloseGetClick);
    }

    public override void setContent()
    {
        _tfTitle.text = getTitle();
        setDescription("getEventDescription");
        _buttonOk.label = text("get");
        showTimer(false);
        setState();
    }

    /// <summary>
    /// With 0 the inherited ticker isn't started, so no countdown can close the dialog before the
    /// chest is claimed.
    /// </summary>
    protected override double expires => 0;

    // Taking what is in it

    public override void onOkClick(Event @event)
    {
        // Removed before the request goes out, so a second click can't claim the chest twice.
        _buttonOk.removeEventListener(Event.TRIGGERED, onOkClick);
        CategoryInterface.buttonClickDialog("btnOk");
        getGift();
    }

    /// <summary>Whoever closes the dialog takes it too.</summary>
    public virtual void onCloseGetClick(Event? @event)
    {
        if (_clickClose) return;

        _isLeaving = true;
        // The first close sends the claim. Another one, while the answer is pending or after it
        // has failed, leaves at once without a second request.
        if (_alreadyGetGift) onCloseClick(@event);
        else getGift();
    }

    public override bool onEscapeButtonClicked() => press(onCloseGetClick);

    public virtual void getGift()
    {
        // With no item there is nothing to ask the server for. The check also covers the non-null
        // access in retryClaimReward.
        if (_reward?.itemInfo == null)
        {
            onCloseClick(null);
            return;
        }
        _alreadyGetGift = true;
        freezePanels();
        retryClaimReward();
    }

    public virtual void retryClaimReward()
    {
        // Raised on each attempt, because onGiftResponse takes the wait screen down before it
        // offers a retry.
        _dialogManager!.setWaitScreenVisible(true);
        ApiConnector.getInstance().call(Methods.useSpecialOffer(_reward!.itemInfo!.nameItem!), onGiftResponse);
    }

    public virtual void onGiftResponse(ValueMap answer)
    {
        _dialogManager!.setWaitScreenVisible(false);
        if (answer.response() is { } response)
        {
            sendAmplitudeData();
            // Stored even if the player has already left; only the show in successUse needs the
            // dialog to be open still.
            _repository.user.updateData(response);
            successUse();
        }
        else if (answer.part("error")?.text("message") == "no_internet")
        {
            ConnectDialog.show(retryClaimReward, cancelClaimReward);
        }
        else if (_isLeaving)
        {
            onCloseClick(null);
        }
        else
        {
            // Both buttons lead out.
            _buttonOk.removeEventListener(Event.TRIGGERED, onCloseGetClick);
            // From here OK closes without another claim, since _alreadyGetGift is already true.
            // Removing the listener first keeps it from being added twice.
            _buttonOk.addEventListener(Event.TRIGGERED, onCloseGetClick);
        }
    }

    public virtual void cancelClaimReward() => onCloseClick(null);

    public virtual void successUse()
    {
        _buttonOk.removeEventListener(Event.TRIGGERED, onOkClick);
        if (_closed) return;

        _repository.soundManager.playSound(Sounds.BONUS_CHEST_WIN);
        _repository.user.updateUserIfNeed();
        // The close normally comes from completeShowRewards. With no items there is nothing to
        // fly, so it is done here.
        if (_items.Count == 0)
        {
            onCloseClick(null);
            return;
        }
        _rewardsLayer.showRewards(RewardRow.flightsOf(_items), completeShowRewards);
    }

    public virtual void completeShowRewards(Event @event) => onCloseClick(null);

    public virtual void sendAmplitudeData() => AmplitudeEventsSender.getInstance().eventComplete(_reward!.itemInfo!);

    public override void onCloseClick(Event? @event)
    {
        // The inherited version isn't called, as it would invoke the callback for each chest. Of
        // three dialogs, the first two with _isLast false only close, and the third refreshes the
        // user and calls back. There is no ticker to stop, because expires is 0.
        if (_clickClose) return;

        _clickClose = true;
        if (_isLast) _repository.user.updateUserIfNeed();
        close();
        if (_isLast) _callback?.Invoke();
    }

    public override void dispose()
    {
        _rewardsLayer?.removeFromParent(dispose: true);
        base.dispose();
    }
}
