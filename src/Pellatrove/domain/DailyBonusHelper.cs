using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.social;
using pellatrove.state;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using vantex.events;

namespace pellatrove.domain;

/// <summary>Greets the player on the map with the gift of the day and with offers, once after each start of the game and then once a day.</summary>
public class DailyBonusHelper
{
    /// <summary>The gift comes when the player has got to this level.</summary>
    public const int MIN_BONUS_LEVEL = 2;

    [Injected] protected DialogManager _dialogManager;

    /// <summary>The day of the last greeting. Some leave the game open, and their computer asleep, for days.</summary>
    protected DateTime? _greeted;

    protected Action<int>? _checkCallback;
    protected Action<bool>? _getRewardsCallback;
    protected string _friendId = "";
    protected string _giftId = "";
    protected int _count;
    protected int _currentDay;

    /// <param name="callback">Gets the number of dialogs that will open; one alone counts as none.</param>
    public virtual void check(Action<int>? callback)
    {
        var today = Host.Time.GetLocalNow().Date;
        if (_greeted == today)
        {
            callback?.Invoke(0);
            return;
        }
        _greeted = today;
        _checkCallback = callback;
        ApiConnector.getInstance().call(Methods.makeGetDailyBonusInfo(), dailyBonusInfoCallback);
    }

    /// <summary>The player hasn't got what he is greeted with. He will when he is back on the map.</summary>
    public void greetAgain() => _greeted = null;

    public virtual void dailyBonusInfoCallback(ValueMap answer)
    {
        if (StateManager.LEVEL.Contains(Repository.getInstance().currentStateName))
        {
            // The answer comes too late.
            greetAgain();
            return;
        }
        if (answer.response() is not { } response)
        {
            _checkCallback?.Invoke(0);
            return;
        }
        var user = Repository.getInstance().user;
        var windows = welcomeBack(user) + greetWithGift(response, user) + showSale(user) + showFreeSale(user);
        _checkCallback?.Invoke(windows == 1 ? 0 : windows);
    }

    public virtual List<DailyBonusDayData> parseDailyBonusResponce(List<object?>? bonuses) =>
        [.. (bonuses ?? []).OfType<ValueMap>().Select(static day => new DailyBonusDayData(day.text("item"), day.integer("count"), day.integer("day")))];

    /// <summary>Takes the gift of the day.</summary>
    /// <param name="callback">Learns whether the player has it.</param>
    /// <param name="sendRequest">A friend gets the same.</param>
    /// <param name="giftId">The name of a <see cref="Reward"/>.</param>
    public virtual void getRewards(Action<bool>? callback, bool sendRequest, string friendId, string giftId, int currentDay, int count)
    {
        (_getRewardsCallback, _giftId, _count, _currentDay) = (callback, giftId, count, currentDay);
        _dialogManager.setWaitScreenVisible(true);
        if (!sendRequest || friendId == "")
        {
            requestWithoutFriend();
            return;
        }
        _friendId = friendId;
        GiftHelper.getInstance().addListetenerRequestToFriend(onSendConfirm, onSendFail);
        GiftHelper.getInstance().requestToFriend(friendId, SocialTexts.getText(SocialTexts.KEEP_MY_GIFT),
            requestKey: "dailyBonus", @ref: "daily", forceRequestBox: true);
    }

    public virtual void onSendConfirm(Event @event)
    {
        GiftHelper.getInstance().removeListetenerRequestToFriend(onSendConfirm, onSendFail);
        GiftHelper.getInstance().sendGiftToFriend(_friendId, _giftId, _count);
        Analytics.trackDesign(CategoryViral.DAILY_BONUS_SENDSUCCESS, _currentDay);
        requestWithoutFriend();
    }

    public virtual void onSendFail(Event @event)
    {
        GiftHelper.getInstance().removeListetenerRequestToFriend(onSendConfirm, onSendFail);
        Analytics.trackDesign(CategoryViral.DAILY_BONUS_SENDFAIL, _currentDay);
        requestWithoutFriend();
    }

    public virtual void requestWithoutFriend()
    {
        ApiConnector.getInstance().call(Methods.makeClaimDailyBonusReward(), dailyGetHandler);
        Analytics.trackDesign(CategoryViral.DAILY_BONUS_GRAB, _currentDay);
    }

    public virtual void dailyGetHandler(ValueMap answer)
    {
        _dialogManager.setWaitScreenVisible(false);
        Repository.getInstance().user.updateData(answer.response());
        var callback = _getRewardsCallback;
        _getRewardsCallback = null;
        callback?.Invoke(answer.response() != null);
    }

    // Each of these answers how many dialogs it opens.

    int welcomeBack(User user)
    {
        var offers = user.specialOffer?.data ?? [];
        var shown = offers.FindAll(static offer => offer.isSpecialOffer);
        foreach (var offer in shown)
            _dialogManager.createWindow(
                DialogList.WELCOME_BACK_DIALOG, new WelcomeBackWindowParams(offer, isLast: offer == offers[^1]), top: true);
        return shown.Count;
    }

    int greetWithGift(ValueMap response, User user)
    {
        var current = response.integer("current");
        if (current < 0 || user.findLastLevel() < MIN_BONUS_LEVEL) return 0;
        _dialogManager.createWindow(
            DialogList.DAILY_BONUS_DIALOG, new DailyBonusWindowParams(parseDailyBonusResponce(response.items("bonuses")), current));
        return 1;
    }

    int showSale(User user)
    {
        var sale = user.billingAction;
        if (!SocialApi.getInstance().isBillingReady() || !sale.available || !sale.isManyStateAction
            || user.findLastLevel() < BillingAction.MANY_STATE_ACTION_AVAILABLE_FROM_LEVEL) return 0;
        _dialogManager.createWindow(sale.windowName);
        return 1;
    }

    int showFreeSale(User user)
    {
        var repository = Repository.getInstance();
        if (repository.socialUser?.isEligiblePromo != true || repository.currentStateName == GameState.TUTORIAL_TREE
            || user.billingAction.available) return 0;
        _dialogManager.createWindow(DialogList.NEW_PAYER_PROMOTION_DIALOG);
        return 1;
    }
}
