using pellatrove.domain;
using vantex.events;

namespace pellatrove.social;

/// <summary>Posts on a wall of the network, while the player waits.</summary>
public static class WallPost
{
    /// <param name="postingRef">What the post is about.</param>
    /// <param name="ended">Runs once, with <see cref="SocialEvent.WALL_POST_SUCCESS"/> or <see cref="SocialEvent.WALL_POST_CANCELED"/>.</param>
    /// <param name="ownerId">The friend on whose wall it stands; none for the player's own.</param>
    public static void send(PostingItem post, string postingRef, Action<Event> ended, string? ownerId = null)
    {
        var (social, dialogs) = (SocialApi.getInstance(), Repository.getInstance().dialogManager);
        dialogs.setWaitScreenVisible(true);
        social.addEventListener(SocialEvent.WALL_POST_SUCCESS, end);
        social.addEventListener(SocialEvent.WALL_POST_CANCELED, end);
        social.wallPost(post, postingRef, ownerId);

        void end(Event @event)
        {
            social.removeEventListener(SocialEvent.WALL_POST_SUCCESS, end);
            social.removeEventListener(SocialEvent.WALL_POST_CANCELED, end);
            dialogs.setWaitScreenVisible(false);
            ended(@event);
        }
    }
}
