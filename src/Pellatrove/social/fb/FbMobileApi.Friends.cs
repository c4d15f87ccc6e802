/*
 * Carries the login on from the profile to the friends: requestFriends, onFriendsCompleted,
 * requestInvitableFriends and onInvitableFriendsCompleted follow one another, and the last ends in
 * allDataGotten. Requests and posts go out through _facebookMobile, whose answers come back as
 * JSON text and are told as SocialEvents. The friends dialog may need a login first, so its
 * parameters wait in _friendListParams. Permissions aren't stored here but asked of
 * _facebookMobile each time.
 */
using System.Text.RegularExpressions;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.windows;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.errors;

namespace pellatrove.social.fb;

/// <remarks>This part loads the friends, and sends them requests and posts.</remarks>
public partial class FbMobileApi
{
    /// <summary>The friends dialog that waits for a login.</summary>
    protected FriendsListParams? _friendListParams;

    /// <summary>Whom the last request was for.</summary>
    protected string _lastUsersIdsAppRequest = "";

    /// <summary>
    /// Turns false with the first getPermission, whatever the player answers, and logout doesn't
    /// turn it back, so one object of this class asks him only once.
    /// </summary>
    protected bool _isAllowedToAskPublishPermission = true;

    public override bool isAllowedToAskPublishPermission() => isLoginedIn && _isAllowedToAskPublishPermission;

    // Friends

    public virtual void requestFriends() => _facebookMobile.requestFriends(onFriendsCompleted);
    public virtual void requestInvitableFriends() => _facebookMobile.requestInvitableFriends(onInvitableFriendsCompleted);

    /// <param name="jsonResult">Without a readable list the login goes on all the same.</param>
    public virtual void onFriendsCompleted(string? jsonResult)
    {
        // After destroy a late answer ends the chain here, before it can fill the repository or
        // send the next question.
        if (!isActual()) return;
        parseFriendsData(JsonExtension.jsonToDictionary(jsonResult));
        requestInvitableFriends();
    }

    /// <inheritdoc cref="onFriendsCompleted"/>
    public virtual void onInvitableFriendsCompleted(string? jsonResult)
    {
        if (!isActual()) return;
        parseFriendsData(JsonExtension.jsonToDictionary(jsonResult));
        // Comes before allDataGotten, which sets the status to CONNECTED and tells LOGIN_CHANGED,
        // so the friends are announced before the login counts as finished.
        tell(SocialEvent.FRIENDS_RECEIVED);
        allDataGotten();
    }

    /// <summary>Who plays stays one who plays, also when he is named among the others.</summary>
    public virtual void parseFriendsData(ValueMap? response)
    {
        // Covers an unreadable answer, an error and a missing list alike. Only this list is
        // skipped; the callers go on.
        if (response?.items("data") == null)
        {
            Cc.errorch(CHANNEL, "parseFriendsData - ERROR, invalid format");
            return;
        }
        // parseProfile would give whoever has no id the id "0", and all of them would share it.
        foreach (var person in response.parts("data").Where(static person => person["id"] != null))
        {
            var profile = parseProfile(person);
            // Suppose 7 comes with "installed" in the first list and without it in the second: the
            // second profile isn't inGame, so it doesn't overwrite the first.
            UserRepository.registerUser(profile, overwrite: profile.inGame);
        }
    }

    public override void openFriendListDialog(FriendsListParams friendListParams)
    {
        if (ConnectDialog.showIfOffline()) return;

        // Stored before the login, because proceedOpenFriendListDialog is called back without
        // arguments and finds the parameters only here.
        _friendListParams = friendListParams;
        if (!isLoginedIn)
        {
            Repository.getInstance().fbConnectManager.logInOutAndShowDialog(doLogin: true, doLogout: false, proceedOpenFriendListDialog);
            return;
        }
        openFriendsDialog(friendListParams);
    }

    /// <summary>If the player isn't logged in now, he has thought better of it.</summary>
    public virtual void proceedOpenFriendListDialog()
    {
        // Goes through the whole opening again, so being offline is checked once more. That stores
        // the parameters anew, which is why they are cleared only afterwards.
        if (isLoginedIn && _friendListParams != null) openFriendListDialog(_friendListParams);
        _friendListParams = null;
    }

    // Requests

    public override void showRequestBox(string? userId, string message, string requestKey, string @ref)
    {
        // Kept for the callback, as a successful answer may not say whom the request went to.
        _lastUsersIdsAppRequest = userId ?? "";
        var title = SocialTexts.getText(SocialTexts.FB_INVITE_BOX_TITLE);
        _facebookMobile.showRequestBox(message, _lastUsersIdsAppRequest, title, @ref, showRequestBoxCallback);
    }

    public virtual void showRequestBoxCallback(string? jsonResult)
    {
        // Success has two forms: a did_complete flag, or both "request" and "to". Anything else,
        // unreadable text included, is a failure.
        if (JsonExtension.jsonToDictionary(jsonResult) is not { } answer
            || !(answer.flag("did_complete") || answer.ContainsKey("request") && answer.ContainsKey("to")))
        {
            tell(SocialEvent.FRIEND_REQUEST_FAIL);
            return;
        }
        // Takes the first that is there: a list, a text such as "12,34" that becomes "12" and
        // "34", or else the ids kept by showRequestBox.
        var friends = answer.items("to") ?? [.. (answer.text("to") ?? _lastUsersIdsAppRequest).Split(',')];
        tell(SocialEvent.FRIEND_REQUEST_SUCCESS, friends);
        tell(SocialEvent.FRIEND_REQUEST_SUCCESS_STATISTIC, friends);
    }

    // What the player has allowed

    public override List<string> getRequiredAdditionalPermissions() => isLoginedIn ? ADDITIONAL_PERMISSION : [];
    public override bool havePermission(string key) => _facebookMobile.isPermissionGranted(key);
    /// <summary>
    /// Has nothing to fetch, since havePermission asks _facebookMobile directly, so the news can be
    /// told at once.
    /// </summary>
    public override void updatePermissions() => tell(SocialEvent.SOCIAL_CONNECT);

    /// <param name="keys">Only <see cref="PUBLISH_ACTIONS"/>.</param>
    public override void getPermission(List<string> keys)
    {
        // The list must hold this one key and no other; an empty list throws as well.
        if (keys is not [PUBLISH_ACTIONS])
            throw new Error("Currently only ['publish_actions'] is supported as an argument for this function.");
        _isAllowedToAskPublishPermission = false;
        _facebookMobile.loginForPublish(keys, onLoginForPublishCompleted);
    }

    /// <summary>
    /// The callback brings no result, so the answer is read from the permission itself: the news
    /// carries true or false.
    /// </summary>
    public virtual void onLoginForPublishCompleted() => tell(SocialEvent.PERMISSION_GET, [havePermission(PUBLISH_ACTIONS)]);

    // Posts

    public override void postStory(
        string action, string objectType, string title, string message, string storyImg, string postingRef, bool explicitly)
    {
        // storyPage already has its question mark and fields, so more can be added with &.
        var page = storyPage(title, message, storyImg, postingRef) + $"&explicitly={(explicitly ? "true" : "false")}&storyType={esc(action)}";
        var form = new ValueMap();
        // The action decides which field holds the page. For an action other than these two the
        // form goes out without one.
        if (action == "games.plays") form["game"] = page;
        if (action == "games.celebrate") form["victory"] = page;
        // The field is left out when the post isn't explicit, not sent as "false".
        if (explicitly) form["fb:explicitly_shared"] = "true";
        form["message"] = message;
        form["ref"] = refOf(postingRef);
        _facebookMobile.api("/me/" + action, "post", form, onPostStoryCallback);
    }

    public override void wallPost(PostingItem postingItem, string postingRef, string? ownerId = null)
    {
        var (game, player) = (T.domainText("common", "game_name"), Repository.getInstance().socialUser?.userId);
        var page = storyPage(game, postingItem.message, postingItem.attachments, postingRef) + $"&social_id={esc(player)}&explicitly=true";
        _facebookMobile.feedShare(
            ownerId, page, game, ApplicationConfig.getInstance().appName, postingItem.message, postingItem.attachments, "", onPostStoryCallback);
    }

    public virtual void onPostStoryCallback(string? jsonResult)
    {
        var answer = JsonExtension.jsonToDictionary(jsonResult);
        // Only the text "1" counts for didComplete, not a number. One of the three ids is enough
        // without it, and an unreadable answer means canceled.
        var isPosted = answer != null && (answer["didComplete"] is "1" || new[] { "id", "post_id", "postId" }.Any(answer.ContainsKey));
        tell(isPosted ? SocialEvent.WALL_POST_SUCCESS : SocialEvent.WALL_POST_CANCELED);
        if (isPosted) tell(SocialEvent.WALL_POST_SUCCESS_STATISTIC);
    }

    /// <summary>The address of the page that tells of a post and leads to the game.</summary>
    string storyPage(string title, string text, string? picture, string postingRef) =>
        $"{ApplicationConfig.getInstance().storyUrl}?title={esc(title)}&desc={esc(text)}&img={esc(picture)}&ref={esc(refOf(postingRef))}";

    /// <summary>
    /// "win" and player 42 give "win_42". After a logout nothing follows the underscore.
    /// </summary>
    string refOf(string postingRef) => $"{postingRef}_{_currentUserId}";

    /// <summary>Leaves a few more signs as they are than the library does.</summary>
    static string esc(string? text) =>
        plainSign().Replace(Uri.EscapeDataString(text ?? ""), static sign => Uri.UnescapeDataString(sign.Value));

    /// <summary>
    /// The codes of ! ' ( ) and *, which JavaScript's encodeURIComponent leaves alone too. "Win
    /// (now)!" ends up as "Win%20(now)!", with only the space escaped.
    /// </summary>
    [GeneratedRegex("%(21|27|28|29|2A)")]
    private static partial Regex plainSign();
}
