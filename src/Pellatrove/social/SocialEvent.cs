/*
 * Carries one piece of network news as an event type with an untyped list of arguments. The
 * properties read that list by position, so what an argument means depends on the type: a flag or
 * an order id comes first, a signed request second. Sender and listener must agree on that order,
 * because nothing here checks the type before reading.
 */
using pellatrove.misc;
using vantex.events;

namespace pellatrove.social;

/// <summary>News from the social network, sent on its <see cref="ISocialApi"/>.</summary>
public class SocialEvent(string eventType, List<object?>? args = null, string? errorMessage = null) : Event(eventType)
{
    public const string SOCIAL_CONNECT = "socialConnect";

    // Purchases.
    public const string ORDER_SUCCESS = "orderSuccess";
    public const string ORDER_CANCELED = "orderCanceled";
    public const string ORDER_FAIL = "orderError";

    // Requests to friends. Success brings those who were asked.
    public const string FRIEND_REQUEST_SUCCESS = "onRequestSuccess";
    public const string FRIEND_REQUEST_CANCEL = "onRequestCancel";
    public const string FRIEND_REQUEST_FAIL = "onRequestFail";
    public const string FRIEND_REQUEST_SUCCESS_STATISTIC = "onRequestSuccessStatistic";

    public const string USER_LOADED = "userLoaded";
    public const string FRIEND_LOADED = "friendLoaded";
    /// <summary>
    /// The flag in first place is read through hasFocus; SocialApi.toNativeWindow sends true when a
    /// network window is about to cover the game.
    /// </summary>
    public const string FOCUS_CHANGED = "focusChanged";

    // Posts.
    public const string WALL_POST_SUCCESS = "postSuccess";
    public const string WALL_POST_CANCELED = "postCanceled";
    public const string WALL_POST_SUCCESS_STATISTIC = "postSuccessStatistic";

    public const string SETTINGS_CHANGED = "settingsChanged";
    public const string GROUP_MEMBER = "groupMember";
    public const string LIKE_APP = "likeApp";
    public const string SET_STATUS = "setStatus";

    /// <summary>With a flag: whether the player has granted it.</summary>
    public const string PERMISSION_GET = "permissionSuccess";

    /// <summary>A login began or ended, or the player has logged out.</summary>
    public const string LOGIN_CHANGED = "loginChanged";

    public const string ME_RECEIVED = "meReceived";
    public const string FRIENDS_RECEIVED = "friendsReceived";
    public const string UPDATE_AVATARS = "updateAvatars";

    /// <summary>
    /// The sender's own list, not a copy, so later changes to it show in the event. Null when the
    /// news has no arguments.
    /// </summary>
    public virtual List<object?>? args { get; } = args;
    public virtual string? orderId => text(0);
    /// <summary>
    /// Only a boolean true counts. A missing list, an empty one, null or the text "true" all give
    /// false.
    /// </summary>
    public virtual bool hasFocus => first is true;
    public virtual string? signedRequest => text(1);
    /// <summary>
    /// The same whole list as friends, under another name.
    /// </summary>
    public virtual List<object?>? users => args;
    public virtual List<object?>? friends => args;
    public virtual bool isGroupMember => first is true;

    protected readonly string? _errorMessage = errorMessage;

    object? first => args?.FirstOrDefault();

    /// <summary>
    /// A missing list, a position past its end and a null entry all give null: with one argument,
    /// orderId has a text and signedRequest is null.
    /// </summary>
    string? text(int index) => args?.ElementAtOrDefault(index) is { } value ? TextForm.of(value) : null;
}
