using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.social.fb;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.display;
using vantex.events;

namespace pellatrove.social;

/// <summary>What networks have in common in whose pages the game can live. Whoever plays there is logged in.</summary>
public abstract class WebApiBase : SocialApiBase
{
    /// <summary>Gets all news.</summary>
    protected IEventDispatcher? _dispatcher;

    protected string? _currentUserId;

    /// <summary>The game's name in the addresses of the network.</summary>
    protected string? _appName;

    public override string? currentUserId => _currentUserId;
    public override bool isLoginedIn => true;
    public override bool haveFriends => getAllFriendsInfo(1).Count > 0;
    public override string defaultAvatar => ApplicationConfig.getInstance().getFullPath(base.defaultAvatar);

    public override void configure(ValueMap? parameters, Sprite container, IEventDispatcher? dispatcher = null)
    {
        _dispatcher = dispatcher;
        _appName = parameters?.text(ApplicationConfig.APP_NAME);
    }

    public override void openFriendListDialog(FriendsListParams friendListParams) => openFriendsDialog(friendListParams);

    public override void openPayerPromotionDialog() =>
        Repository.getInstance().dialogManager.createWindow(DialogList.NEW_PAYER_PROMOTION_DIALOG, top: true);

    /// <summary>Reads what the network says of a person.</summary>
    public abstract SocialUser parseProfile(ValueMap data);

    /// <summary>What a later list says of a friend holds.</summary>
    public virtual void parseFriendsData(IEnumerable<ValueMap> list)
    {
        foreach (var person in list.Where(static person => person["id"] != null)) UserRepository.registerUser(parseProfile(person), overwrite: true);
    }

    protected static bool isEligible(ValueMap data) => data.number("is_eligible_promo") == 1;

    protected void tell(string type, List<object?>? args = null) => _dispatcher?.dispatchEvent(new SocialEvent(type, args));

    /// <summary>The player has paid, so the network adds nothing to his next payment.</summary>
    /// <param name="order">Its number, and what proves it.</param>
    protected void tellOfOrder(List<object?> order)
    {
        Repository.getInstance().socialUser?.isEligiblePromo = false;
        tell(SocialEvent.ORDER_SUCCESS, order);
    }

    /// <param name="friends">Those who were asked; none when the player has thought better of it.</param>
    protected void tellOfRequest(List<object?>? friends) =>
        tell(friends == null ? SocialEvent.FRIEND_REQUEST_FAIL : SocialEvent.FRIEND_REQUEST_SUCCESS, friends);

    protected void tellOfPost(bool isPosted)
    {
        tell(isPosted ? SocialEvent.WALL_POST_SUCCESS : SocialEvent.WALL_POST_CANCELED);
        if (isPosted) tell(SocialEvent.WALL_POST_SUCCESS_STATISTIC);
    }
}
