using System.Globalization;
using System.Text.RegularExpressions;
using pellatrove.locale;
using pellatrove.misc;
using vantex.events;

namespace pellatrove.social.fb;

/// <summary>Publishes what the player has achieved as a story, if he has allowed it.</summary>
public static partial class StoryUtils
{
    public const string TRANSLATION_DOMAIN = "story";
    public const string ACTION_GAMES_CELEBRATE = "games.celebrate";
    public const string ACTION_GAMES_PLAYS = "games.plays";

    // What has happened, and to what: both name the texts.
    public const string ACTION_COMPLETE = "complete";
    public const string ACTION_PLAY = "play";
    public const string ACTION_UNLOCK = "unlock";
    public const string ACTION_EARN = "earn";
    public const string ACTION_FRIENDS = "friends";
    public const string TYPE_LEVEL = "level";
    public const string TYPE_LOCATION = "location";
    public const string TYPE_QUEST = "quest";
    public const string TYPE_BOOSTER = "booster";
    public const string TYPE_REWARD = "reward";
    public const string TYPE_RECIPE = "recipe";

    /// <summary>Of stories about starting a level.</summary>
    const int PLAY_PICTURES = 4;

    static readonly StoryLevelCompleteImages SIMPLE_COMPLETE =
        new(["levelComplete.jpg", "levelComplete2.jpg", "levelComplete3.jpg", "levelComplete4.jpg"]);

    static readonly StoryLevelCompleteImages BOSS_COMPLETE = new(["bossLevelComplete.jpg", "bossLevelComplete2.jpg"]);

    /// <summary>The story that waits until the player allows it.</summary>
    static PostStoryParameters? _pendingStoryPostParameters;

    static ISocialApi social => SocialApi.getInstance();
    static string gameName => T.domainText("common", "game_name");

    // For these the player was asked before

    public static void levelComplete(int level, int score, bool bonus, bool bossLevel)
    {
        var (place, boss) = (bonus ? "bonus_" : "", bossLevel ? "boss_" : "");
        object?[] result = [TextForm.of(level), addDelimiterToNumber(score)];
        celebrate(TYPE_LEVEL, getText($"title_complete_{place}{boss}level", result), getText($"complete_{place}level", result),
            getImageLevelComplete(bossLevel), RefsConstants.STORY_LEVEL);
    }

    /// <summary>A location may have a story of its own.</summary>
    public static void locationComplete(int location, bool bonus, string locationTitle)
    {
        var key = $"complete_{(bonus ? "bonus_" : "")}location";
        if (exists($"title_{key}{location}")) key += TextForm.of(location);
        celebrate(TYPE_LOCATION, getText("title_" + key), getText(key, [locationTitle, gameName]), getImageLocation(location), RefsConstants.STORY_LOCATION);
    }

    public static void newRecipe(string recipeName, string image) => celebrate(TYPE_RECIPE, getText("title_new_recipe", [recipeName]),
        getText("text_new_recipe", [recipeName]), Postings.inLanguage(image), RefsConstants.STORY_LOCATION);

    // For these he is asked, once in a run

    public static void questComplete() => postStory(ACTION_COMPLETE, TYPE_QUEST, "quest_complete.jpg", RefsConstants.STORY_QUEST, true);

    /// <param name="friends">The place is among them, and not among all players.</param>
    /// <param name="top">So many places have a reward.</param>
    public static void leaderboardReward(bool presents, bool friends, int top) => postStory(ACTION_EARN, TYPE_REWARD,
        $"leaderboard/top_100{(presents ? "_presents" : "")}.jpg", RefsConstants.STORY_LEADERBOARD, true,
        friends ? "leaderboard_friends" : "leaderboard_top", [TextForm.of(top)]);

    public static void friendsIviteReward() =>
        postStory(ACTION_FRIENDS, TYPE_REWARD, "invite_friends_reward.jpg", RefsConstants.STORY_EARN_REWARD, true);

    public static void playLevel(int level) =>
        postStory(ACTION_PLAY, TYPE_LEVEL, $"playLevel_{Random.Shared.Next(PLAY_PICTURES)}.jpg", RefsConstants.STORY_PLAY_LEVEL);

    public static void unlockBooster(string booster) => postStory(ACTION_UNLOCK, TYPE_BOOSTER, booster + ".jpg", RefsConstants.STORY_UNLOCK_BOOSTER, true,
        exists("title_unlock_booster_" + booster) ? booster : "universal");

    public static void earnRewards() =>
        postStory(ACTION_EARN, TYPE_REWARD, "earnReward.jpg", RefsConstants.STORY_EARN_REWARD, true, null, [gameName]);

    /// <summary>Who hasn't allowed it isn't asked.</summary>
    public static void gamePlay()
    {
        if (isAllowed)
            social.postStory(ACTION_GAMES_PLAYS, "", T.text("common_game_name"), T.text("common_game_description"), "levelComplete.jpg", "", false);
    }

    /// <summary>Publishes a story now, or when the player has allowed it. A later one takes its place.</summary>
    /// <param name="explicitly">He wants friends to see it at once.</param>
    /// <param name="subType">Has texts of its own.</param>
    public static void postStory(string action, string typeObject, string storyImg, string postingRef, bool explicitly = false,
        string? subType = null, object?[]? @params = null)
    {
        _pendingStoryPostParameters = null;
        if (isAllowed)
        {
            celebrate(typeObject, getText(getTitleKey(action, typeObject, subType), @params),
                getText(getMessageKey(action, typeObject, subType), @params), storyImg, postingRef, explicitly);
        }
        else if (social.isAllowedToAskPublishPermission())
        {
            _pendingStoryPostParameters = new(action, typeObject, storyImg, postingRef, explicitly, subType, @params);
            social.addEventListener(SocialEvent.PERMISSION_GET, permissionHandler);
            social.getPermission([FbMobileApi.PUBLISH_ACTIONS]);
        }
    }

    public static string getTitleKey(string action, string typeObject, string? subType) => "title_" + getMessageKey(action, typeObject, subType);

    public static string getMessageKey(string action, string typeObject, string? subType) =>
        $"{action}_{typeObject}{(subType == null ? "" : "_" + subType)}";

    public static void permissionHandler(Event @event)
    {
        social.removeEventListener(SocialEvent.PERMISSION_GET, permissionHandler);
        social.updatePermissions();
        if (_pendingStoryPostParameters is { } story)
            postStory(story.action, story.typeObject, story.storyImg, story.postingRef, story.explicitly, story.subType, story.@params);
    }

    /// <summary>Never the same one twice in a row.</summary>
    public static string getImageLevelComplete(bool bossLevel) => (bossLevel ? BOSS_COMPLETE : SIMPLE_COMPLETE).getNextImage();

    public static string getImageLocation(int location) => $"location_{location}.jpg";

    /// <summary>1 234 567.</summary>
    public static string addDelimiterToNumber(int number) =>
        thousands().Replace(number.ToString(CultureInfo.InvariantCulture), "$0 ");

    static bool isAllowed => social.havePermission(FbMobileApi.PUBLISH_ACTIONS);

    static void celebrate(string typeObject, string title, string message, string storyImg, string postingRef, bool explicitly = true) =>
        social.postStory(ACTION_GAMES_CELEBRATE, typeObject, title, message, storyImg, postingRef, explicitly);

    static string getText(string key, object?[]? @params = null) => T.domainText(TRANSLATION_DOMAIN, key, @params);
    static bool exists(string key) => T.existsId(T.createIdForDomain(TRANSLATION_DOMAIN, key));

    [GeneratedRegex("[0-9](?=([0-9]{3})+$)")]
    private static partial Regex thousands();
}

/// <summary>A story that waits for the player's permission.</summary>
public record PostStoryParameters(
    string action, string typeObject, string storyImg, string postingRef, bool explicitly, string? subType, object?[]? @params);

/// <summary>Pictures in turn. Each run begins with any of them.</summary>
public class StoryLevelCompleteImages(string[] list)
{
    protected int _index = Random.Shared.Next(list.Length);

    public virtual string getNextImage()
    {
        var image = list[_index];
        _index = (_index + 1) % list.Length;
        return image;
    }
}
