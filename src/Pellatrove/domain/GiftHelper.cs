using dorrel.console;
using pellatrove.domain.singleton;
using pellatrove.game.events;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.social;
using pellatrove.social.fb;
using pellatrove.windows;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.events;

namespace pellatrove.domain;

/// <summary>Sends gifts and requests to friends, one request at a time. Tells with <see cref="GiftEvent"/>s how it went.</summary>
public class GiftHelper : ISingleton
{
    const string INVITATION = "inv";
    const int MOST_FRIENDS = 100;

    static GiftHelper? _instance;

    protected readonly ISocialApi _network = SocialApi.getInstance();

    /// <summary>What the caller wants to get back when the request is over.</summary>
    protected List<object?>? _params;

    /// <summary>The caller wants to know who was asked.</summary>
    protected bool _needData;

    public GiftHelper() => SingletonManager.getInstance().addSingleton(this);

    public static GiftHelper getInstance() => _instance ??= new GiftHelper();

    /// <summary>The bus of the application, on which the events come.</summary>
    public virtual IEventDispatcher eventDispatcher => Repository.getInstance().eventDispatcher;

    public virtual void destroy()
    {
        removeHandlers(null);
        removeListeners();
        _instance = null;
    }

    /// <param name="socialIds">The friends, with commas between them.</param>
    public virtual void sendGiftToFriend(string socialIds, string giftId, int count = 1)
    {
        if (giftId == Reward.TH_LIFE)
            Repository.getInstance().dispatchEvent(new QuestEvent(QuestEvent.PROGRESS_SOCIAL, "SendLiveQuest"));
        ApiConnector.getInstance().call(
            Methods.makeMailSendGift(_network.network, socialIds, giftId, count), onFriendGiftSended);
    }

    public virtual void onFriendGiftSended(ValueMap answer)
    {
        if (answer["response"] is ValueMap response)
            Repository.getInstance().user.counters.parse(response["counters"] as ValueMap);
        else
            Cc.error("sendGiftToFriend server error");
        tell(GiftEvent.SEND_GIFT_TO_FRIEND_COMPLETED);
    }

    /// <summary>Finds someone to invite, or else a friend who plays already.</summary>
    public virtual void randomNotGameFriend()
    {
        var friends = _network.getNotAppFriendsInfo();
        if (friends.Count == 0) friends = _network.getAppFriendsInfo();
        tell(GiftEvent.RANDOM_NOT_GAME_FRIEND_COMPLETED, anyOf(friends));
    }

    /// <param name="friend">One or several, with commas between them.</param>
    /// <param name="params">Comes back with the event.</param>
    /// <param name="needData">Those who were asked come back, too.</param>
    /// <param name="requestKey">Has no effect.</param>
    /// <param name="ref">What the request is for.</param>
    public virtual void requestToFriend(string? friend, string message, List<object?>? @params = null, bool needData = false,
        string? requestKey = null, string? @ref = null, bool forceRequestBox = false)
    {
        _params = @params;
        _needData = needData;
        sendRequest(friend, message, "", @ref ?? "", forceRequestBox);
    }

    public virtual void sendRequest(string? friend, string message, string requestKey, string @ref, bool forceRequestBox)
    {
        if (ConnectDialog.showIfOffline())
        {
            removeHandlers(new SocialEvent(SocialEvent.FRIEND_REQUEST_FAIL));
            return;
        }
        listenAlone(SocialEvent.FRIEND_REQUEST_CANCEL, removeHandlers);
        listenAlone(SocialEvent.FRIEND_REQUEST_FAIL, removeHandlers);
        listenAlone(SocialEvent.FRIEND_REQUEST_SUCCESS, successHandler);
        if (!_network.isAllowedMultiUserRequests() && isManyFriends(friend))
            _network.showInviteBox();
        else if (PlatformInfo.game == "QUENBY" && @ref != INVITATION && !forceRequestBox)
            _network.openFriendListDialog(new FriendsListParams
            {
                @ref = RefsConstants.REQUEST_SEND_LIFE, giftId = Reward.TH_LIFE, select = [UserRepository.findUser(friend)!],
            });
        else
            _network.showRequestBox(friend, message, requestKey, @ref);

        void listenAlone(string type, Action<Event> handler)
        {
            if (!_network.hasEventListener(type)) _network.addEventListener(type, handler);
        }
    }

    /// <summary>The request is over; without an event nobody is told.</summary>
    public virtual void removeHandlers(Event? @event)
    {
        _network.removeEventListener(SocialEvent.FRIEND_REQUEST_CANCEL, removeHandlers);
        _network.removeEventListener(SocialEvent.FRIEND_REQUEST_FAIL, removeHandlers);
        _network.removeEventListener(SocialEvent.FRIEND_REQUEST_SUCCESS, successHandler);
        if (@event == null) return;
        _params?.Add(@event.type == SocialEvent.FRIEND_REQUEST_FAIL);
        tell(GiftEvent.REQUEST_TO_FRIEND_FAIL, _params);
    }

    public virtual void successHandler(Event @event)
    {
        removeHandlers(null);
        if (_needData) (_params ??= []).Add((@event as SocialEvent)?.users);
        tell(GiftEvent.REQUEST_TO_FRIEND_SUCCESS, _params);
    }

    /// <summary>Asks any friend for a booster, best one who plays.</summary>
    public virtual void randomRequest(string @ref)
    {
        (_params, _needData) = (null, false);
        if (ConnectDialog.showIfOffline())
        {
            tell(GiftEvent.RANDOM_REQUEST_FAIL);
            return;
        }
        var friends = _network.getAppFriendsInfo();
        if (friends.Count == 0) friends = _network.getAllFriendsInfo(MOST_FRIENDS);
        if (anyOf(friends) is { } friend)
            sendRandomRequest(friend.userId, T.text(SocialTexts.MAIL_REQUEST_BOOST), @ref, @ref);
        else
            tell(GiftEvent.RANDOM_REQUEST_FAIL);
    }

    public virtual void sendRandomRequest(string? friend, string message, string requestKey, string @ref)
    {
        _network.addEventListener(SocialEvent.FRIEND_REQUEST_SUCCESS, successRandomHandler);
        _network.addEventListener(SocialEvent.FRIEND_REQUEST_CANCEL, failRandomHandler);
        _network.addEventListener(SocialEvent.FRIEND_REQUEST_FAIL, failRandomHandler);
        _network.showRequestBox(friend, message, requestKey, @ref);
    }

    public virtual void successRandomHandler(Event @event)
    {
        removeListeners();
        tell(GiftEvent.RANDOM_REQUEST_SUCCESS);
    }

    public virtual void failRandomHandler(Event @event)
    {
        removeListeners();
        tell(GiftEvent.RANDOM_REQUEST_FAIL);
    }

    public virtual void removeListeners()
    {
        _network.removeEventListener(SocialEvent.FRIEND_REQUEST_SUCCESS, successRandomHandler);
        _network.removeEventListener(SocialEvent.FRIEND_REQUEST_CANCEL, failRandomHandler);
        _network.removeEventListener(SocialEvent.FRIEND_REQUEST_FAIL, failRandomHandler);
    }

    public virtual bool isManyFriends(string? ids) => ids?.Contains(',') == true;

    public virtual void addListetenerSendGiftToFriend(Action<Event> listener) =>
        eventDispatcher.addEventListener(GiftEvent.SEND_GIFT_TO_FRIEND_COMPLETED, listener);

    public virtual void removeListetenerSendGiftToFriend(Action<Event> listener) =>
        eventDispatcher.removeEventListener(GiftEvent.SEND_GIFT_TO_FRIEND_COMPLETED, listener);

    public virtual void addListetenerRandomNotGameFriend(Action<Event> listener) =>
        eventDispatcher.addEventListener(GiftEvent.RANDOM_NOT_GAME_FRIEND_COMPLETED, listener);

    public virtual void removeListetenerRandomNotGameFriend(Action<Event> listener) =>
        eventDispatcher.removeEventListener(GiftEvent.RANDOM_NOT_GAME_FRIEND_COMPLETED, listener);

    public virtual void addListetenerRequestToFriend(Action<Event>? listenerSuccess, Action<Event>? listenerFail) =>
        listen(GiftEvent.REQUEST_TO_FRIEND_SUCCESS, listenerSuccess, GiftEvent.REQUEST_TO_FRIEND_FAIL, listenerFail);

    public virtual void removeListetenerRequestToFriend(Action<Event>? listenerSuccess, Action<Event>? listenerFail) =>
        ignore(GiftEvent.REQUEST_TO_FRIEND_SUCCESS, listenerSuccess, GiftEvent.REQUEST_TO_FRIEND_FAIL, listenerFail);

    public virtual void addListetenerRandomRequest(Action<Event>? listenerSuccess, Action<Event>? listenerFail) =>
        listen(GiftEvent.RANDOM_REQUEST_SUCCESS, listenerSuccess, GiftEvent.RANDOM_REQUEST_FAIL, listenerFail);

    public virtual void removeListetenerRandomRequest(Action<Event>? listenerSuccess, Action<Event>? listenerFail) =>
        ignore(GiftEvent.RANDOM_REQUEST_SUCCESS, listenerSuccess, GiftEvent.RANDOM_REQUEST_FAIL, listenerFail);

    void listen(string success, Action<Event>? onSuccess, string fail, Action<Event>? onFail)
    {
        if (onSuccess != null) eventDispatcher.addEventListener(success, onSuccess);
        if (onFail != null) eventDispatcher.addEventListener(fail, onFail);
    }

    void ignore(string success, Action<Event>? onSuccess, string fail, Action<Event>? onFail)
    {
        if (onSuccess != null) eventDispatcher.removeEventListener(success, onSuccess);
        if (onFail != null) eventDispatcher.removeEventListener(fail, onFail);
    }

    void tell(string type, object? data = null) => eventDispatcher.dispatchEvent(new GiftEvent(type, data));

    static SocialUser? anyOf(List<SocialUser> friends) =>
        friends.Count == 0 ? null : friends[Random.Shared.Next(friends.Count)];
}
