/*
 * Sends requests, gifts or invitations to the chosen friends. onSendClick takes one of two paths:
 * a single request for all, answered by sendRequestMulti, or sendRequest, which is also its own
 * success callback and goes on friend by friend until _listSelected is empty. Both go through ask,
 * which adds the listeners to GiftHelper; each answer removes them first. Friends served are
 * passed to mailSend and dropped from _cacheList.
 */
using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.mails;
using pellatrove.game.events;
using pellatrove.social;
using BusEvent = vantex.events.Event;
using Event = quorlin.events.Event;

namespace pellatrove.windows.friendsListDialog;

/// <remarks>
/// This part sends. The network shows the player what he is about to send; when he agrees, the server hears of it, and the friends leave the list.
/// </remarks>
public partial class FriendsListDialog
{
    const string REQUEST_KEY = "friendListDialog";
    const string TOO_LATE = "sorry guys, i'm destroyed";

    /// <summary>The only network whose requests go to many at once.</summary>
    const string NETWORK_OF_MANY = "FB";

    /// <summary>Those to whom something is being sent.</summary>
    protected List<SocialUser> _listSelected = [];

    bool asksForLives => _dialogParams.requestId == Reward.TH_LIFE;

    /// <summary>
    /// Asking for lives comes first, whatever the location. Otherwise 0 or less counts as no
    /// location: locationId 12 gives the key event, 0 the hint event.
    /// </summary>
    public virtual string clickAnalytics => asksForLives ? CategoryViral.ASK_SHOWN
        : _dialogParams.locationId <= 0 ? CategoryViral.FRIENDS_HINT_CLICK : CategoryViral.FRIENDS_KEY_REQUESTS_CLICK;

    public virtual string sussesAnalytics => asksForLives ? CategoryViral.ASK_SUCCESS
        : _dialogParams.locationId <= 0 ? CategoryViral.FRIENDS_HINT_SUCCESS : CategoryViral.FRIENDS_KEY_REQUESTS_SUCCESS;

    /// <summary>
    /// Lives have no name of their own here, so a failed request for them is tracked by its
    /// location.
    /// </summary>
    public virtual string failAnalytics =>
        _dialogParams.locationId <= 0 ? CategoryViral.FRIENDS_HINT_FAIL : CategoryViral.FRIENDS_KEY_REQUESTS_FAIL;

    public virtual void onSendClick(Event @event)
    {
        CategoryInterface.buttonClickDialog("btnSelect");
        // Read from the tiles now, since a search or a change of tab during sending would rebuild
        // them.
        _listSelected = getListSelected();
        if (_listSelected.Count == 0) return;

        if (_social.network == NETWORK_OF_MANY) sendMultiUsers();
        else sendRequest(null);
    }

    // One request for many

    public virtual void sendMultiUsers()
    {
        Cc.log("FriendsListDialog :: sendMultiUsers");
        // Those beyond the limit aren't lost; they stay in the list for another click.
        _listSelected = [.. _listSelected.Take(_social.requestFriendsLimit)];
        ask(_listSelected, sendRequestMulti, null, needData: true);
    }

    public virtual void sendRequestMulti(BusEvent @event)
    {
        stopListening();
        if (isTooLate()) return;

        // search leaves these ids out, so the friends disappear even on the early return below,
        // where _cacheList isn't changed.
        _sentUsersIds.UnionWith(_listSelected.Select(static friend => friend.userId));
        track(sussesAnalytics);
        // Compared before anyone is removed. With 30 sent out of 50 the dialog stays open; after
        // the removal it would compare 30 with 20 and close. The rest of the method runs even
        // after the close.
        if (_listSelected.Count >= _cacheList.Count) close();
        if (dataOf(@event) is not List<object?>)
        {
            socialUsersUpdate();
            return;
        }
        reportInvitation();
        _listSelected.ForEach(spliceUser);
        // A comma follows the last id too: 7 and 9 become "7,9,".
        mailSend(string.Concat(_listSelected.Select(static friend => friend.userId + ",")));
        showRest();
        // showRest has built new tiles, so a ticked box has to be applied to them again.
        selectAllAgain();
    }

    // One request after the other

    /// <param name="event">The friend before has got his.</param>
    public virtual void sendRequest(BusEvent? @event)
    {
        stopListening();
        if (isTooLate()) return;

        Cc.log("FriendsListDialog :: sendRequest");
        // The first call comes from onSendClick without an event, so nothing is saved. Later ones
        // are expected to bring back the friend that was handed to ask as data.
        if (dataOf(@event) is SocialUser friend) saveData(friend);
        // Takes the first friend and keeps the others for the next answer. With A, B and C chosen,
        // three calls ask for one each, and the fourth finds nobody and renews the list.
        if (_listSelected is not [var next, .. var others])
        {
            showRest();
            return;
        }
        _listSelected = others;
        ask([next], sendRequest, [next], needData: false);
    }

    public virtual void saveData(SocialUser friend)
    {
        track(sussesAnalytics);
        if (_dialogParams.empty) reportInvitation();
        spliceUser(friend);
        mailSend(friend.userId!);
    }

    // Both

    public virtual void failSendRequest(BusEvent @event)
    {
        stopListening();
        if (isTooLate()) return;

        // One failure ends the whole run: if B fails after A, C isn't asked. A stays removed,
        // while B and C have to be chosen again.
        showRest();
        chooseNobody();
        track(failAnalytics);
    }

    /// <param name="ids">With commas between them.</param>
    public virtual void mailSend(string ids)
    {
        // A request goes before a gift if both are given. With neither, only the callback below
        // runs.
        if (_dialogParams.requestId is { } request) MailManager.getInstance().sendRequest(ids, request, _dialogParams.locationId);
        else if (_dialogParams.giftId is { } gift) GiftHelper.getInstance().sendGiftToFriend(ids, gift);
        // Runs once for a request to many, but once for each friend when they are asked one after
        // the other.
        _dialogParams.callback?.Invoke();
    }

    public virtual void spliceUser(SocialUser friend) => _cacheList.Remove(friend);

    /// <summary>What the friend reads.</summary>
    public virtual string getTextRequest(SocialUser? friend) =>
        asksForLives && friend?.inGame != false ? SocialTexts.SEND_ME_LIFE
        : !asksForLives && _dialogParams.giftId == Reward.TH_LIFE ? SocialTexts.HI_KEEP_YOUR_LIFE
        : SocialTexts.FRIEND_LIST_REQUEST;

    /// <summary>
    /// A reference given by the caller wins; the others are derived from what is being sent.
    /// </summary>
    public virtual string getRef() => _dialogParams.@ref
        ?? (asksForLives ? RefsConstants.REQUEST_ASK_LIFE
        : _dialogParams.giftId == Reward.TH_LIFE ? RefsConstants.REQUEST_SEND_LIFE
        : RefsConstants.REQUEST_INVITE);

    void ask(List<SocialUser> friends, Action<BusEvent> success, List<object?>? data, bool needData)
    {
        track(clickAnalytics);
        GiftHelper.getInstance().addListetenerRequestToFriend(success, failSendRequest);
        // All get the same text, chosen by the last friend in the list, so the list must not be
        // empty.
        GiftHelper.getInstance().requestToFriend(string.Join(',', friends.Select(static friend => friend.userId)),
            SocialTexts.getText(getTextRequest(friends[^1])), data, needData, REQUEST_KEY, getRef(), forceRequestBox: true);
    }

    void stopListening()
    {
        // Both success handlers are removed, whichever was added, so callers needn't know which
        // path is running. The failure handler is the same for both and goes with the first line.
        GiftHelper.getInstance().removeListetenerRequestToFriend(sendRequestMulti, failSendRequest);
        GiftHelper.getInstance().removeListetenerRequestToFriend(sendRequest, null);
    }

    void showRest()
    {
        _scrollController.setScrollToPercents(0, 0, false);
        socialUsersUpdate();
    }

    bool isTooLate()
    {
        if (_destroyed) Cc.log(TOO_LATE);
        return _destroyed;
    }

    /// <summary>
    /// Gives the first element of the event's data, or null for no event, another kind of event or
    /// an empty list, so callers can test the type in one step.
    /// </summary>
    static object? dataOf(BusEvent? @event) => (@event as GiftEvent)?.data is List<object?> { Count: > 0 } data ? data[0] : null;

    static void track(string name) => Analytics.trackDesign(name, 1);

    static void reportInvitation() => Repository.getInstance().dispatchEvent(new QuestEvent(QuestEvent.PROGRESS_SOCIAL, "InviteQuest"));
}
