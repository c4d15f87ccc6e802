/*
 * Puts together the texts and pictures of posts, and sends the one for a won level itself. With
 * the permission to publish, postWinLevel sends a story and moves the quest on at once; without
 * it, it opens the wall post and leaves the rest to onPosting. The get methods only build a
 * PostingItem for the caller to send. Most pictures are named relative to PICTURES and made into
 * full paths by picture.
 */
using com.morvane.pellatrove.analytics;
using pellatrove.domain;
using pellatrove.game.data;
using pellatrove.game.events;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.misc;
using vantex.events;

namespace pellatrove.social.fb;

/// <summary>Knows what the player tells friends on the network's wall, each time with a picture.</summary>
public class Postings
{
    const string PICTURES = "misc/posts/";

    /// <summary>
    /// Read with place - 1, so 2 gives "leaderboard/second_place.jpg". Places outside 1 to 3, such
    /// as 7 or 0, take the picture of the fourth.
    /// </summary>
    static readonly string[] PLACES = ["first", "second", "third"];

    static readonly Postings INSTANCE = new();

    /// <summary>The last level that the player has shared.</summary>
    protected int _winPostLevel;

    public static Postings getInstance() => INSTANCE;

    // A level that was won is told from here

    public virtual void postWinLevel(UserLevel userLevel, int finalScore, string area, StarLevel star, bool bossLevel)
    {
        // The level must belong to a known location, otherwise this throws before anything is
        // posted.
        var (social, isBonus) = (SocialApi.getInstance(), LocationManager.getLocationFromLevel(userLevel.level)!.isBonus);
        // Kept because the event that ends the post doesn't name the level; onPosting reads it
        // from here.
        _winPostLevel = userLevel.level;
        if (social.havePermission(FbMobileApi.PUBLISH_ACTIONS))
        {
            // No listener is added on this path, so the quest moves on without waiting for the
            // story's result.
            StoryUtils.levelComplete(ValueForm.leadingInteger(userLevel.name), finalScore, isBonus, bossLevel);
            progress();
            return;
        }
        // On another network, or before the login, nothing is shown and the quest stays where it
        // is. FbApi has the same name "FB" and passes.
        if (social.network != FbMobileApi.NETWORK_NAME_ONLINE) return;

        // Both are added before the post is opened, so that even an answer given at once is heard.
        social.addEventListener(SocialEvent.WALL_POST_SUCCESS, onPosting);
        social.addEventListener(SocialEvent.WALL_POST_CANCELED, onPosting);
        // A boss level in a bonus location gets both endings in this order, "_bonus_boss".
        var key = SocialTexts.TRY_TO_OVERTAKE_ME + (isBonus ? "_bonus" : "") + (bossLevel ? "_boss" : "");
        var post = make(key, StoryUtils.getImageLevelComplete(bossLevel), userLevel.name, TextForm.of(finalScore));
        social.wallPost(post, RefsConstants.POST_LEVEL);
        Analytics.trackDesign(CategoryViral.POST_SHOWED, 1, area);
    }

    public virtual void onPosting(Event @event)
    {
        // Only one of the two events ends a post, so both listeners go. One left behind would
        // answer to a later post as well.
        SocialApi.getInstance().removeEventListener(SocialEvent.WALL_POST_SUCCESS, onPosting);
        SocialApi.getInstance().removeEventListener(SocialEvent.WALL_POST_CANCELED, onPosting);
        // A canceled post counts neither as a success in the statistics nor for the quest.
        if (@event.type != SocialEvent.WALL_POST_SUCCESS) return;

        Analytics.trackDesign(CategoryViral.POST_SUCCESS, 1, Analytics.areaLevel(_winPostLevel));
        progress();
    }

    // The others are sent by who asks for them

    public virtual PostingItem getLocationCompletePosting(int locationId, string locationTitle)
    {
        // The location must be known to the user, or this throws. A missing message becomes an
        // empty text.
        var message = Repository.getInstance().user.findLocation(locationId)!.postingMessage;
        return new PostingItem(T.text(message ?? "", [locationTitle, gameName]), picture($"locations/location_{locationId}.jpg"));
    }

    public virtual PostingItem getBonusLocationCompletePosting(int locationId) => make(SocialTexts.EARN_REWARD, "earnReward.jpg", gameName);

    /// <param name="image">May have {{lang}} in the place of the language.</param>
    public virtual PostingItem getRecipePosting(string recipeName, string image) =>
        new(SocialTexts.getText(SocialTexts.NEW_RECIPE, [recipeName]), inLanguage(ApplicationConfig.getInstance().getFullPath(image)));

    public virtual PostingItem getBoostersUnlockPosting(string boosterName) =>
        new(SocialTexts.getText(SocialTexts.BOOSTERS_UNLOCK_POSTING), SocialApi.getInstance().getBoostersUnlockAttachments(boosterName));

    public virtual PostingItem getQuestPosting() => make(SocialTexts.QUEST_SHARE, "quest_complete.jpg");

    /// <param name="friends">The place is among them, and not among all players.</param>
    public virtual PostingItem getLeaderboardPosting(int place, bool friends) =>
        make(friends ? SocialTexts.LEADERBOARD_PLACE_FRIENDS : SocialTexts.LEADERBOARD_PLACE_TOP,
            $"leaderboard/{(place is >= 1 and <= 3 ? PLACES[place - 1] : "fourth")}_place.jpg", TextForm.of(place));

    /// <inheritdoc cref="StoryUtils.leaderboardReward"/>
    public virtual PostingItem getLeaderboardRewardPosting(bool presents, bool friends, int top) =>
        make(friends ? SocialTexts.LEADERBOARD_REWARD_FRIENDS : SocialTexts.LEADERBOARD_REWARD_TOP,
            $"leaderboard/top_100{(presents ? "_presents" : "")}_horisontal.jpg", TextForm.of(top));

    public virtual PostingItem getFriendsIviteRewardPosting() => make(SocialTexts.FRIENDS_INVITE_REWARD_SHARE, "invite_friends_reward.jpg");

    /// <summary>
    /// With the server language "EN", "cake_{{lang}}.jpg" becomes "cake_en.jpg"; a name without the
    /// mark stays as it is. The invariant form keeps the device's own language from changing the
    /// letters.
    /// </summary>
    internal static string inLanguage(string image) => image.Replace("{{lang}}", ApplicationConfig.getInstance().serverLang.ToLowerInvariant());

    static string gameName => T.domainText("common", "game_name");

    static PostingItem make(string key, string image, params object?[] @params) => new(SocialTexts.getText(key, @params), picture(image));

    /// <summary>
    /// "quest_complete.jpg" is passed on as "misc/posts/quest_complete.jpg", so callers leave the
    /// folder out.
    /// </summary>
    static string picture(string image) => ApplicationConfig.getInstance().getFullPath(PICTURES + image);

    /// <summary>
    /// Both ways of posting a won level end here, so the quest hears the same event from either.
    /// </summary>
    static void progress() => Repository.getInstance().dispatchEvent(new QuestEvent(QuestEvent.PROGRESS_SOCIAL, "PostWinQuest"));
}
