using vantex.events;

namespace pellatrove.domain;

/// <summary>How it went when the player sent a friend something, or asked for something.</summary>
public class GiftEvent(string eventType, object? data = null) : Event(eventType)
{
    public const string SEND_GIFT_TO_FRIEND_COMPLETED = "send_gift_to_friend_completed";

    /// <summary>With the friend, if there is any.</summary>
    public const string RANDOM_NOT_GAME_FRIEND_COMPLETED = "random_not_game_friend_completed";

    /// <summary>With the list that the caller gave, and perhaps with those who were asked.</summary>
    public const string REQUEST_TO_FRIEND_SUCCESS = "request_to_friend_success";

    /// <summary>With the list that the caller gave, and whether it failed; else the player has changed their mind.</summary>
    public const string REQUEST_TO_FRIEND_FAIL = "request_to_friend_fail";

    public const string RANDOM_REQUEST_SUCCESS = "random_request_success";
    public const string RANDOM_REQUEST_FAIL = "random_request_fail";

    public virtual object? data { get; } = data;

    public override Event clone() => new GiftEvent(type, data);
}
