using pellatrove.domain;
using pellatrove.game;
using pellatrove.locale;
using pellatrove.windows.dialogManager;
using quorlin.events;
using BusEvent = vantex.events.Event;

namespace pellatrove.windows.prefailDialog;

/// <summary>Brings moves when the player asks a friend for some.</summary>
public class ItemAskMoves : ItemBonusMoves
{
    /// <summary>Seconds after which a request without an answer has failed.</summary>
    const float LONGEST_WAIT = 30;

    DialogManager dialogManager => _repository.dialogManager;

    public override string getTemplateName() => "MovesFreeBlock.json";

    public override void setData()
    {
        _videoButton?.visible = false;
        _buttonBuy?.label = T.domainText("common", "ask");
    }

    public override void onButtonClick(Event? @event)
    {
        if (_buttonFBConnect is { visible: true } connect && connect.hasEventListener(Event.TRIGGERED))
        {
            connect.onButtonClicked(null!);
            return;
        }
        removeButtonClick();
        dialogManager.setWaitScreenVisible(true, withLoader: true);
        Delayed.call0(LONGEST_WAIT, fixStuckedRequest);
        GiftHelper.getInstance().addListetenerRandomRequest(successFriendRequest, failFriendRequest);
        GiftHelper.getInstance().randomRequest("moves");
    }

    public virtual void successFriendRequest(BusEvent? @event)
    {
        endRequest();
        base.onButtonClick(null);
    }

    /// <summary>The player may try again.</summary>
    public virtual void failFriendRequest(BusEvent? @event)
    {
        endRequest();
        addButtonClick();
    }

    public virtual void fixStuckedRequest() => failFriendRequest(null);

    public virtual void killDelay() => Delayed.killCallsTo(fixStuckedRequest);

    public override void dispose()
    {
        stopListening();
        base.dispose();
    }

    void endRequest()
    {
        stopListening();
        dialogManager.setWaitScreenVisible(false);
    }

    void stopListening()
    {
        killDelay();
        GiftHelper.getInstance().removeListetenerRandomRequest(successFriendRequest, failFriendRequest);
    }
}
