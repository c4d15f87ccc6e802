using injection;
using pellatrove.locale;
using pellatrove.quorlin.images;
using pellatrove.social;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.text;
using vantex.events;

namespace pollywink.ui.menu;

/// <summary>Invites friends, and shows one of them after the other.</summary>
public class PollywinkInviteButton : UIButton
{
    public const string BTN_INVITE = "btnInvite";
    public const string TRANSLATION_DOMAIN = "invitePanel";

    const int MOST_FRIENDS = 500;
    const double PHOTO_SIZE = 80;

    protected static int _userIndex;

    [Element("tfTitle")] protected TextField? tfTitle;
    [Element("InviteAvatar.ContainerAvatar")] protected DisplayObjectContainer containerAvatar;

    protected List<SocialUser> _list = [];
    protected SocialUser? _helpUser;
    protected int _level;
    protected AvatarLoader? _avatar;

    public PollywinkInviteButton() => _userIndex = 0;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        onLangChanged();
        updateAvatar();
        SocialApi.getInstance().addEventListener(SocialEvent.UPDATE_AVATARS, onUpdateAvatar);
    }

    public override void onLangChanged() => tfTitle?.text = T.domainText(TRANSLATION_DOMAIN, BTN_INVITE);

    public virtual void onUpdateAvatar(Event @event) => updateAvatar();

    public virtual void updateAvatar()
    {
        if (!visible) return;

        var social = SocialApi.getInstance();
        _list = social.getAllFriendsInfo(MOST_FRIENDS);
        _avatar?.removeFromParent(true);
        if (_userIndex >= _list.Count - 1) _userIndex = 0;
        _helpUser = _list.Count > 0 ? _list[_userIndex] : null;
        _avatar = new AvatarLoader(_helpUser == null ? social.defaultAvatar : _helpUser.photo, PHOTO_SIZE, PHOTO_SIZE);
        containerAvatar.addChild(_avatar);
    }

    /// <summary>The menu has another layout.</summary>
    public virtual void updateVisibility() { }

    public override void dispose()
    {
        SocialApi.getInstance().removeEventListener(SocialEvent.UPDATE_AVATARS, onUpdateAvatar);
        base.dispose();
    }
}
