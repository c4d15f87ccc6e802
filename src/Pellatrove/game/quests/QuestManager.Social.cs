/*
 * Maps each social task to the action that lets the player do it. initialize fills the table, and
 * getSocialQuestCallbacks hands out the actions. Three of them open the friend list with their own
 * parameters. The win post may first have to ask for a permission, and then reports its success as
 * an event, from which progressSocialHandler counts and saves the progress.
 */
using pellatrove.domain;
using pellatrove.game.events;
using pellatrove.social;
using pellatrove.social.fb;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.events;

namespace pellatrove.game.quests;

// The tasks that the player does in the social network.
public partial class QuestManager
{
    /// <summary>
    /// Empty until createSocialQuestsCallbacks has run, which initialize skips when quests are
    /// disabled; until then each lookup gives null.
    /// </summary>
    protected Dictionary<string, Action> _socialQuestsCallbacks = [];

    readonly ISocialApi _social = SocialApi.getInstance();

    /// <summary>Lets the player do a task; none for one that can only be played.</summary>
    public virtual Action? getSocialQuestCallbacks(string? type) =>
        enabled && type != null ? _socialQuestsCallbacks.GetValueOrDefault(type) : null;

    /// <summary>
    /// A new kind of social task needs an entry here and its name in questItemFactory, which
    /// otherwise logs it as not found.
    /// </summary>
    public virtual void createSocialQuestsCallbacks() => _socialQuestsCallbacks = new()
    {
        [INVITE_QUEST] = inviteQuestCallback,
        [SEND_LIVE_QUEST] = sendLiveQuestCallback,
        [POST_WIN_QUEST] = postWinQuestCallback,
        [REQUEST_LIVE_QUEST] = requestLiveQuestCallback,
    };

    public virtual void inviteQuestCallback() =>
        _social.openFriendListDialog(new FriendsListParams { @ref = RefsConstants.REQUEST_INVITE + RefsConstants.ADD_QUEST });

    public virtual void sendLiveQuestCallback() =>
        _social.openFriendListDialog(new FriendsListParams
        {
            @ref = RefsConstants.REQUEST_SEND_LIFE + RefsConstants.ADD_QUEST, giftId = Reward.TH_LIFE, callback = sendCallback,
        });

    /// <summary>The quest hears of the life from the gift service.</summary>
    public virtual void sendCallback() { }

    public virtual void requestLiveQuestCallback() =>
        _social.openFriendListDialog(new FriendsListParams
        {
            @ref = RefsConstants.REQUEST_ASK_LIFE + RefsConstants.ADD_QUEST, requestId = Reward.TH_LIFE,
        });

    public virtual void postWinQuestCallback()
    {
        if (_social.havePermission(FbMobileApi.PUBLISH_ACTIONS))
        {
            sendWinQuestPost();
            return;
        }
        // Listens before it asks, so that even an answer that comes during the call is heard. The
        // post then goes out from permissionHandler.
        _social.addEventListener(SocialEvent.PERMISSION_GET, permissionHandler);
        _social.getPermission([FbMobileApi.PUBLISH_ACTIONS]);
    }

    public virtual void permissionHandler(Event @event)
    {
        // Each request adds the listener anew; if it stayed, a permission got later for something
        // else would send the post again.
        _social.removeEventListener(SocialEvent.PERMISSION_GET, permissionHandler);
        _social.updatePermissions();
        sendWinQuestPost();
    }

    public virtual void sendWinQuestPost()
    {
        var post = new PostingItem(SocialTexts.getText(SocialTexts.SOCIAL_QUEST_SHARE), _social.bestResultAttachment());
        WallPost.send(post, RefsConstants.POST_QUEST + RefsConstants.ADD_QUEST, onPosting);
    }

    public virtual void onPosting(Event @event)
    {
        // Any other outcome leaves the progress as it was. The task's type travels as the event's
        // data, by which progressSocialHandler finds the item and adds 1.
        if (@event.type == SocialEvent.WALL_POST_SUCCESS)
            _repository.dispatchEvent(new QuestEvent(QuestEvent.PROGRESS_SOCIAL, POST_WIN_QUEST));
    }
}
