/*
 * Sends invitations to friends in batches as large as the network allows. initialize fills a
 * static list in random order and updateTiles shows its first three; a click takes a batch from
 * the front and sends it through GiftHelper. sendSuccess removes the batch and shows the next
 * friends, or closes when nobody is left. Because the list is static, a later dialog goes on where
 * this one stopped, until forgetFriends empties it.
 */
using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.quorlin.images;
using pellatrove.social;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using quorlin.display;
using quorlin.text;
using BusEvent = vantex.events.Event;
using Event = quorlin.events.Event;

namespace pellatrove.windows.friendsInviteDialog;

/// <summary>Invites friends in batches, without a list to choose from. It shows the first three.</summary>
public class FriendsInviteDialog : DialogWindowQuorlin
{
    public const string TEMPLATE_NAME_UNIVERSAL = "PopupIdleInvite.json";
    public const string TRANSLATION_DOMAIN = "friendsInviteDialog";

    const string REQUEST_KEY = "friendInviteDialog";
    const int MOST_FRIENDS = 5000, SHOWN = 3, NAME_LENGTH = 14;
    const double PHOTO_SIZE = 100;

    /// <summary>Who hasn't been invited yet. The next dialog goes on with them.</summary>
    protected static List<SocialUser> _emptyUsers = [];

    [Element("PopupCanvas.tfTitle")] protected TextField _txtTitle;
    [Element("PopupCanvas.tfDescr")] protected TextField _txtDescription;
    [Element("PopupCanvas.ButtonInvite")] protected UIButton _inviteButton;
    [Element("PopupCanvas.Avatar_1")] protected DisplayObjectContainer _avatar1Frame;
    [Element("PopupCanvas.Avatar_2")] protected DisplayObjectContainer _avatar2Frame;
    [Element("PopupCanvas.Avatar_3")] protected DisplayObjectContainer _avatar3Frame;
    [Element("PopupCanvas.IconPlus_1")] protected DisplayObject? _plus1;
    [Element("PopupCanvas.IconPlus_2")] protected DisplayObject? _plus2;

    protected readonly ISocialApi _social = SocialApi.getInstance();

    /// <summary>Those who are being invited.</summary>
    protected List<SocialUser> _listSelected = [];

    public FriendsInviteDialog()
    {
        _analyticsKey = "FriendsInviteDialog";
        useLayout(TEMPLATE_NAME_UNIVERSAL);
    }

    /// <summary>Another player has other friends.</summary>
    public static void forgetFriends() => _emptyUsers = [];

    public override void initialize()
    {
        _txtTitle.text = text("txtTitle");
        _txtDescription.text = text("txtLabel");
        _inviteButton.label = text("btnInvite");
        // Friends are fetched only when the list is empty. Once everybody has been invited, the
        // next dialog therefore starts again with all of them, in a new order.
        if (_emptyUsers.Count == 0)
        {
            _emptyUsers = _social.getAllFriendsInfo(MOST_FRIENDS);
            ArrayUtils.shuffleArray(_emptyUsers, null);
        }
        updateTiles();
        _inviteButton.addEventListener(Event.TRIGGERED, onInviteClick);
    }

    public virtual void updateTiles()
    {
        DisplayObjectContainer[] frames = [_avatar1Frame, _avatar2Frame, _avatar3Frame];
        // Zip stops at the shorter side: with two friends the third frame isn't filled, and it is
        // hidden below.
        foreach (var (frame, friend) in frames.Zip(_emptyUsers.Take(SHOWN)))
        {
            var photo = (DisplayObjectContainer)frame.getChildByName("ContainerAvatar")!;
            // The frames are used again after each batch, so the photo of the friend before has to
            // go first.
            photo.removeChildren(dispose: true);
            photo.addChild(new AvatarLoader(friend.photo, PHOTO_SIZE, PHOTO_SIZE));
            (frame.getChildByName("tfName") as TextField)?.text = SocialUser.shorten(friend.firstName, NAME_LENGTH);
        }
        // One friend leaves only the first frame. _plus1 is shown with the second frame and _plus2
        // with the third.
        _avatar2Frame.visible = _emptyUsers.Count > 1;
        _avatar3Frame.visible = _emptyUsers.Count > 2;
        _plus1?.visible = _avatar2Frame.visible;
        _plus2?.visible = _avatar3Frame.visible;
    }

    // Inviting

    public virtual void onInviteClick(Event @event)
    {
        CategoryInterface.buttonClickDialog("btnInvite");
        // A list of its own, so it stays the same while the network asks. With 120 friends and a
        // limit of 50, three successful clicks send 50, 50 and 20.
        _listSelected = [.. _emptyUsers.Take(_social.requestFriendsLimit)];
        sendMultiUsers();
    }

    public virtual void sendMultiUsers()
    {
        Analytics.trackDesign(CategoryViral.FRIENDS_INVITE_REQUESTS_CLICK, 1);
        // The listeners are added before the request, so that even an immediate answer finds them.
        GiftHelper.getInstance().addListetenerRequestToFriend(sendSuccess, failSendRequest);
        GiftHelper.getInstance().requestToFriend(string.Join(',', _listSelected.Select(static friend => friend.userId)),
            SocialTexts.getText(SocialTexts.FRIEND_INVITE_DIALOG), null, needData: true, REQUEST_KEY, RefsConstants.REQUEST_INVITE);
    }

    public virtual void sendSuccess(BusEvent @event)
    {
        // GiftHelper is shared and outlives the dialog. Both listeners go after either answer;
        // otherwise the next click would add them a second time.
        stopListening();
        Analytics.trackDesign(CategoryViral.FRIENDS_INVITE_REQUESTS_SUCCESS, 1);
        // The answer may come after the dialog is gone. The success is still counted, but the
        // tiles may no longer be touched.
        if (_destroyed)
        {
            Cc.log("sorry guys, i'm destroyed");
            return;
        }
        // Except keeps the order of those who remain, so the friends behind the batch move up into
        // the frames.
        _emptyUsers = [.. _emptyUsers.Except(_listSelected)];
        if (_emptyUsers.Count > 0) updateTiles();
        else close();
    }

    public virtual void failSendRequest(BusEvent @event)
    {
        // The list stays as it was, so another click sends the same batch again.
        stopListening();
        Analytics.trackDesign(CategoryViral.FRIENDS_INVITE_REQUESTS_FAIL, 1);
    }

    // The end

    public override void onCloseClick(Event? @event)
    {
        CategoryInterface.buttonClickDialog("btnClose");
        close();
    }

    public override void close()
    {
        // Both the close button and the emptied list end here. _closed is read before the base is
        // called, so that a repeated close doesn't invoke the callback again.
        if (!_closed) _params?.callback?.Invoke();
        base.close();
    }

    public override void dispose()
    {
        base.dispose();
        // Without this, GiftHelper would keep the dialog alive and call it when a late answer
        // comes.
        stopListening();
    }

    void stopListening() => GiftHelper.getInstance().removeListetenerRequestToFriend(sendSuccess, failSendRequest);

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);
}
