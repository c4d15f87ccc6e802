using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.domain.answers;
using pellatrove.domain.singleton;
using pellatrove.game.events;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.social;
using vantex.errors;
using vantex.events;

namespace pellatrove.domain.mails;

/// <summary>The player's letters from friends.</summary>
public class MailManager : EventDispatcher, ISingleton
{
    public const string MAIL_LOAD_COMPLETE = "mailLoadComplete";
    public const string MAIL_UPDATE_STATUS = "mailUpdateStatus";
    public const string MAIL_TAKE_COMPLETE = "mailTakeComplete";

    /// <summary>Beginners have other things to see.</summary>
    const int LAST_LEVEL_WITHOUT_MAIL = 5;

    static MailManager? _instance;

    public MailManager() => SingletonManager.getInstance().addSingleton(this);

    public static MailManager getInstance() => _instance ??= new MailManager();

    /// <summary>Letters whose presents are on their way: they are gone, whatever the server says until it has answered.</summary>
    readonly HashSet<int> _taken = [];

    /// <summary>In the server's order.</summary>
    public virtual List<MailData> list { get; private set; } = [];

    /// <summary>Lives that have been taken, but haven't come yet.</summary>
    public virtual int livesTakeProcessNum { get; private set; }

    /// <summary>The player has opened the letter box since the game was started.</summary>
    public virtual bool showed { get; set; }

    public virtual bool needOpenDialog =>
        hasNewMail() && Repository.getInstance().user.findLastLevel() > LAST_LEVEL_WITHOUT_MAIL;

    public virtual void destroy() => _instance = null;

    public virtual void markAllAsRed()
    {
        list.ForEach(static mail => mail.isRed = true);
        dispatchEvent(new Event(MAIL_UPDATE_STATUS));
    }

    public virtual bool hasNewMail() => list.Exists(static mail => !mail.isRed);

    /// <summary>Looks for new letters.</summary>
    /// <param name="delayed">It isn't urgent: the question goes with the next ones.</param>
    public virtual void checkMail(bool delayed = false, bool isDisableVersionCheck = false)
    {
        var method = Methods.makeMailCheck(delayed);
        if (isDisableVersionCheck) method.disableVersionCheck();
        ApiConnector.getInstance().call(method, checkMailCallback);
        method.setOnNetworkErrorHandlers(null, method.dummyNetworkErrorCallback);
    }

    /// <summary>Takes a present.</summary>
    public virtual void takeMail(MailData mail)
    {
        if (mail.giftType == MailData.GIFT_LIFE) addLivesTakeProcessNum();
        _taken.Add(mail.mailId);
        list.Remove(mail);
        var area = Analytics.areaLevel(Repository.getInstance().user.findLastLevel());
        Analytics.trackDesign(CategoryBooster.boostFreeMail(mail.giftType), mail.count, area);
        Analytics.trackResource(Analytics.FLOW_TYPE_SOURCE, CategoryPayments.CURRENCY_MAIL, CategoryPayments.id2Type(mail.giftType), mail.giftType, mail.count,
            CategoryPayments.getDesignBuyArea());
        ApiConnector.getInstance().call(
            Methods.makeMailTake(mail.mailId, mail.friendId, mail.friendDbId), answer => takeMailCallback(mail, answer));
    }

    /// <summary>Nobody waits any more for how an answer to a request goes out.</summary>
    public virtual void cancelResponse() =>
        GiftHelper.getInstance().removeListetenerRequestToFriend(sendResponseRequestSuccess, sendResponseRequestFail);

    /// <summary>Gives a friend what the letter asks for.</summary>
    public virtual void sendResponse(MailData mail, Action<MailData>? failCallback)
    {
        var (message, @ref) = mail.giftType switch
        {
            MailData.GIFT_LIFE => (SocialTexts.MAIL_SEND_LIFE_REQUEST, "send"),
            MailData.GIFT_LOCATION => (SocialTexts.MAIL_SEND_LOCATION_KEY_REQUEST, "responseMail"),
            _ => throw new Error($"sendResponse mail.giftType: {mail.giftType} not found"),
        };
        GiftHelper.getInstance().addListetenerRequestToFriend(sendResponseRequestSuccess, sendResponseRequestFail);
        GiftHelper.getInstance().requestToFriend(mail.friendId, SocialTexts.getText(message), [mail, failCallback],
            needData: false, "responseMail", @ref, forceRequestBox: true);
    }

    /// <summary>Without the network's message the friend gets nothing.</summary>
    public virtual void sendResponseRequestFail(Event @event)
    {
        cancelResponse();
        var sent = sentWith(@event);
        if (sent.ElementAtOrDefault(2) is not true)
        {
            // The player has only closed the message.
            confirm(sent);
            return;
        }
        if (sent[0] is MailData mail) (sent[1] as Action<MailData>)?.Invoke(mail);
        checkMail();
    }

    public virtual void sendResponseRequestSuccess(Event @event)
    {
        cancelResponse();
        confirm(sentWith(@event));
    }

    /// <summary>Asks friends for something.</summary>
    /// <param name="friend">One or several, with commas between them.</param>
    public virtual void sendRequest(string friend, string gift, int locationId = 0)
    {
        if (gift == MailData.GIFT_LIFE)
            Repository.getInstance().dispatchEvent(new QuestEvent(QuestEvent.PROGRESS_SOCIAL, "RequestLiveQuest"));
        ApiConnector.getInstance().call(
            Methods.makeMailSendRequest(SocialApi.getInstance().network, friend, gift, locationId), sendRequestCallback);
    }

    public virtual void mailRemove(int mailId) =>
        ApiConnector.getInstance().call(Methods.makeMailRemove(mailId), mailRemoveCallback);

    public virtual void addLivesTakeProcessNum() => livesTakeProcessNum++;

    /// <summary>A life that couldn't be taken isn't on its way any more, either.</summary>
    public virtual void takeMailCallback(MailData mail, ValueMap answer)
    {
        if (mail.giftType == MailData.GIFT_LIFE) livesTakeProcessNum--;
        _taken.Remove(mail.mailId);
        updateData(answer);
        checkMail();
        dispatchEvent(new Event(MAIL_TAKE_COMPLETE));
    }

    public virtual void sendResponseCallback(ValueMap answer)
    {
        updateData(answer);
        checkMail();
    }

    public virtual void sendRequestCallback(ValueMap answer) => updateData(answer);

    public virtual void updateData(ValueMap answer) => Repository.getInstance().user.updateData(answer.response());

    /// <summary>A letter that was there before stays the same object, and read.</summary>
    public virtual void checkMailCallback(ValueMap answer)
    {
        if (answer.ContainsKey("error"))
        {
            Cc.error(JsonExtension.toJson(answer));
            return;
        }
        if (answer.items("response") is { } mails)
            list = [.. mails.OfType<ValueMap>().Select(letter).Where(mail => !_taken.Contains(mail.mailId))];
        else
            Cc.error("checkMailCallback : Server error : response should be an array (an empty array in this case)");
        dispatchEvent(new Event(MAIL_LOAD_COMPLETE));
    }

    public virtual void mailRemoveCallback(ValueMap answer) => checkMail();

    MailData letter(ValueMap data)
    {
        var id = data.integer("mailId");
        var mail = list.Find(known => known.mailId == id) ?? new MailData();
        mail.parse(data);
        return mail;
    }

    void confirm(List<object?> sent)
    {
        if (sent.FirstOrDefault() is MailData mail)
            ApiConnector.getInstance().call(
                Methods.makeMailSendResponse(SocialApi.getInstance().network, mail.mailId, mail.friendDbId), sendResponseCallback);
    }

    static List<object?> sentWith(Event @event) => (@event as GiftEvent)?.data as List<object?> ?? [];
}
