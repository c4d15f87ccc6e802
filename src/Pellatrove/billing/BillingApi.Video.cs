/*
 * Gives the current item in return for a watched film. When the film ends, the server is asked
 * whether it counts, and asked again after growing pauses while it answers that it isn't completed
 * yet. The try count, provider and transaction id are set at the film's end and shared by the
 * checks that follow. A confirmed reward goes through succeed, whose bus event reaches the
 * listeners added at the start; the other endings go through cancelVideo.
 */
using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.game;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.windows;

namespace pellatrove.billing;

/// <remarks>This part gives things to players who watch a film. The server confirms that they did.</remarks>
public partial class BillingApi
{
    public const int MAX_TRIES_VIDEO = 10;

    protected int _triesVideo;

    /// <summary>Who showed the film.</summary>
    protected string _provider = "";
    /// <summary>
    /// Made from the local time at the film's end and kept through the repeated checks, so that
    /// they ask about the same viewing.
    /// </summary>
    protected string _videoTransactionId = "";

    void buyForVideo()
    {
        if (ConnectDialog.showIfOffline()) return;

        // Success is reported only through BILLING_SUCCESS on the bus, so the listeners must be
        // there before a reward can arrive.
        addBusListeners();
        _dialogManager.setWaitScreenVisible(true, true);
        var isShown = _repository.adManager.showVideoAdv(ApplicationConfig.getInstance().userId, _currentItem.nameItem!, onVideoEnded);
        if (!isShown) cancelVideo(byPlayer: false);
    }

    void onVideoEnded(string provider, bool completed)
    {
        if (!completed)
        {
            cancelVideo(byPlayer: true);
            return;
        }
        (_triesVideo, _provider, _videoTransactionId) = (0, provider, TextForm.of(TimeUtil.localTime));
        askForReward();
    }

    void askForReward() => ApiConnector.getInstance().call(
        new MethodCheckVideoReward(_provider, _currentItem.nameItem!, _videoTransactionId), onRewardChecked);

    void onRewardChecked(ValueMap answer)
    {
        // An answer without a response ends the purchase at once; only a response that says "not
        // completed" leads to another try.
        if (answer[RESPONSE] is not ValueMap response)
        {
            Cc.errorch(CHANNEL, $"claimVideoReward updating error: {JsonExtension.toJson(answer)}");
            cancelVideo(byPlayer: false);
        }
        else if (response.flag("completed", missing: true))
        {
            // A response that lacks "completed" gets here too, as a missing flag is read as true.
            CategoryInterface.buttonClickDialog("eventVideoViewed_" + _currentItem.nameItem);
            if (_repository.billingItemManager.getLivesVideoInfo().Contains(_currentItem)) _repository.buyLivesByVideo++;
            // An offline response is itself used as the player's data; otherwise boosters and
            // lives are fetched from the server first.
            if (response.flag("offline")) succeed(response);
            else refresh(["boosters", "lives"], onRewardUnknown);
        }
        else
        {
            askAgain();
        }
    }

    /// <summary>The network may tell the server later than the game does, so the pauses grow.</summary>
    void askAgain()
    {
        // With a limit of 10, the first check is followed by at most nine more, after pauses of 1,
        // 2 and so on up to 9.
        if (++_triesVideo < MAX_TRIES_VIDEO)
        {
            Delayed.call0(_triesVideo, askForReward);
            return;
        }
        Cc.errorch(CHANNEL, "claimVideoReward used maxTries");
        cancelVideo(byPlayer: false);
    }

    /// <summary>
    /// Used by destroy, so that a pause still running doesn't send a check after teardown.
    /// </summary>
    void stopAskingForReward() => Delayed.killCallsTo(askForReward);

    /// <summary>The server has given it, but the game doesn't know what.</summary>
    void onRewardUnknown(ValueMap answer)
    {
        // Ends the purchase first, so the wait screen is hidden before a restart dialog may open.
        cancelVideo(byPlayer: false);
        offerRestart(answer);
    }

    /// <summary>
    /// The flag only decides whether the cancellation is tracked; either way the caller hears of it
    /// through _onFail.
    /// </summary>
    void cancelVideo(bool byPlayer)
    {
        if (byPlayer) CategoryInterface.buttonClickDialog("eventVideoCanceled_" + _currentItem.nameItem);
        Cc.logch(CHANNEL, "cancelFreeCallback");
        stopWaiting();
        _onFail?.Invoke();
    }
}
