/*
 * Lets a developer try out the game's social network posts from the console. postWall splits the
 * text after the command into words and picks the kind of post; a helper for levels, locations,
 * recipes or boosters then checks the choice against the player's progress or the game's lists.
 * The finished item goes through post to social.wallPost, while a won level goes through
 * posts.postWinLevel. Without a login the console shows a warning, but the post is still
 * attempted. A number that is left out reads as 0, which levels, locations, stars and scores take
 * as "not given".
 */
using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.game.data;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.social;
using pellatrove.social.fb;

namespace pellatrove;

// What the game tells the player's friends.
public partial class ConsoleManager
{
    const string RECIPES = "~~~~~~~~~~~~~~~~ Recipes List ~~~~~~~~~~~~~~~~~~~~";
    const string BOOSTERS = "~~~~~~~~~~~~~~~~ Boosters List ~~~~~~~~~~~~~~~~~~~~";
    const string END = "~~~~~~~~~~~~~~~~~~~~~~ END ~~~~~~~~~~~~~~~~~~~~~~~~";

    /// <summary>
    /// Written by hand and not built from the switch in postWall, so a command added there needs
    /// its own entry here too.
    /// </summary>
    const string POST_HELP = "\n" + LINE
        + "         WALL POST (ShareLink) HELP             \n" + LINE
        + " available commands: \n"
        + " 1. /pw win <LEVEL> <STARS> <SCORE> \n"
        + "  wins a level; where <LEVEL> = completed level, [optional <STARS>] = stars amount, [optional <SCORE>] = score amount.\n\n"
        + " 2. /pw winb <LEVEL> <STARS> <SCORE> \n"
        + "  wins a BOSS level; where <LEVEL> = completed level, [optional <STARS>] = stars amount, [optional <SCORE>] = score amount. \n\n"
        + " 3. /pw loc <LOCATION> \n"
        + "  completes location; where <LOCATION> = id of location. \n\n"
        + " 4. /pw locb <LOCATION> \n"
        + "  completes bonus location; where <LOCATION> = id of bonus location. \n\n"
        + " 5. /pw rec <PAGE> \n"
        + "  open new recipe or share previously opened recipe from cookbook; where <PAGE> = page of needed recipe; to see all recipes, just type '/pw rec' (without params). \n\n"
        + " 6. /pw booster <NAME> \n"
        + "  unlocks a new booster; where <NAME> = booster's name; to see all available booster names, just type '/pw booster' (without params). \n\n"
        + " 7. /pw quest \n"
        + "  completes a quest. any quest, universal posting for each of them. \n\n"
        + " 8. /pw top <PLACE> <FRIENDS?> \n"
        + "  a place is taken in the leadreboard; where <PLACE> = from '1' to '4', if 2nd param <FRIENDS?> passed with any value = top among friends. \n\n";

    /// <summary>Nobody: the developers' network says so.</summary>
    const string TEST_FRIEND = "1";

    static Postings posts => Postings.getInstance();

    public virtual void postWall(string args)
    {
        // The second word is read in two ways at once: as lower-case text for booster names, and
        // as a number for levels, locations, pages and places. After "booster Foo" key is "foo"
        // and value is 0; after "win 12" they are "12" and 12. Words are split at single spaces,
        // so two spaces in a row make an empty word that counts as 0.
        var (key, value) = (word(args, 1)?.Trim().ToLowerInvariant() ?? "", number(word(args, 1)));
        switch (word(args, 0)!.Trim().ToLowerInvariant())
        {
            case "" or "?" or "/?" or "help":
                Cc.log(POST_HELP);
                break;
            case "win":
                postLevel(value, number(word(args, 2)), number(word(args, 3)), isBoss: false);
                break;
            case "winb":
                postLevel(value, number(word(args, 2)), number(word(args, 3)), isBoss: true);
                break;
            case "loc":
                postLocation(value);
                break;
            case "locb":
                var bonus = value != 0 ? value : instead("LOCATION", "first opened bonus location", _repository.user.findFistOpenedBonusLocation());
                post(posts.getBonusLocationCompletePosting(bonus), "post_reward");
                break;
            case "rec":
                postRecipe(key, value);
                break;
            case "booster":
                postBooster(key);
                break;
            case "quest":
                post(posts.getQuestPosting(), "post_quest");
                break;
            case "top":
                // "top 2 1" asks for place 2 with the second argument true, "top 2" with it false,
                // since a missing word counts as 0.
                post(posts.getLeaderboardPosting(value, number(word(args, 2)) != 0), "post_ldrboard");
                break;
            case var unknown:
                Cc.warn($"There is no post \"{unknown}\": type pw for those that there are");
                break;
        }
    }

    /// <summary>Tells a friend that the player is better.</summary>
    public virtual void fbWallTest(string args) => post(
        new PostingItem(SocialTexts.getText(SocialTexts.MY_RESULT_BETTER, ["test1", "test2"]), social.bestResultAttachment()),
        "post_beatF", args == "" ? TEST_FRIEND : args);

    /// <summary>
    /// Gives a text even for an id that the game does not know, so a caller can put the result
    /// straight into a post. A bonus location is titled by its parent: if parentLocation is 7, the
    /// text is filled in with "7".
    /// </summary>
    public virtual string _getLocationTitle(int locationId)
    {
        var location = LocationManager.getLocationById(locationId);
        if (!location.exist) return $"UNKNOWN LOCATION #{locationId}";

        return location.isBonus
            ? T.domainText("locationCompleteDialog", "txtLocation_bonus", [$"{location.parentLocation}"])
            : _locationFactory.getLocationTitle(locationId);
    }

    /// <summary>
    /// Needs a level that the player has a record of, because the record itself goes into the
    /// posting; without one it warns and posts nothing. For "win 12 2" level is 12, the star comes
    /// from StarLevel.byIndex(2) and scores falls back to SCORES.
    /// </summary>
    void postLevel(int level, int stars, int scores, bool isBoss)
    {
        if (level == 0) level = instead("LEVEL", "last completed one", _repository.user.findLastLevel());
        if (_repository.user.findLevel(level) is not { } record)
        {
            Cc.warn($"ERROR! There is no userLevel #{level}! You can pass only completed levels here.");
            return;
        }
        // Called here because this path does not go through post, which gives the warning for the
        // other kinds.
        warnStranger();
        // 0 stars, typed or left out, means GOLD. An index for which byIndex gives null becomes
        // NONE, so a wrong number does not stop the post.
        var star = stars == 0 ? StarLevel.GOLD : StarLevel.byIndex(stars) ?? StarLevel.NONE;
        posts.postWinLevel(record, scores == 0 ? SCORES : scores, Analytics.areaLevel(level), star, isBoss);
    }

    void postLocation(int location)
    {
        if (location == 0) location = instead("LOCATION", "last opened one", _repository.user.findLastOpenedLocation());
        // Checked after the substitution, so the location put in for a missing one has to pass as
        // well.
        if (_repository.user.findLocation(location) == null)
            Cc.warn($"ERROR! There is no userLocation #{location}! You can pass only opened locations here.");
        else
            post(posts.getLocationCompletePosting(location, _getLocationTitle(location)), "post_location");
    }

    /// <summary>
    /// key only tells whether a page was typed; page is the number read from it. With no page, or
    /// one that the cookbook lacks, the recipes are listed so that the developer can pick one.
    /// After "rec abc" the search is for page 0.
    /// </summary>
    void postRecipe(string key, int page)
    {
        var book = _repository.gameConfig.cookBook;
        if (key != "" && book.findByPage(page) is { } found)
        {
            post(posts.getRecipePosting(T.text(found.name!), "misc/posts/linkshare/" + found.shareImageUurl), "post_cookbook");
            return;
        }
        if (key != "") Cc.warn($"ERROR! Can't find any recipe @ page '{page}'.");
        Cc.log(RECIPES);
        foreach (var recipe in book.listData) Cc.log($"page={recipe.page} \t , level={recipe.level} \t , name={T.text(recipe.name!)}");
        Cc.log(END);
    }

    void postBooster(string key)
    {
        // key arrives in lower case from postWall, so each name is lowered for the comparison too.
        // found keeps the spelling of the list, and that is what the posting gets.
        if (BoosterController.BOOSTERS_LIST.Find(name => name.ToLowerInvariant() == key) is { } found)
        {
            post(posts.getBoostersUnlockPosting(found), "post_unlockB");
            return;
        }
        if (key != "") Cc.warn($"ERROR! Can't find booster '{key}'.");
        Cc.log(BOOSTERS);
        foreach (var name in BoosterController.BOOSTERS_LIST) Cc.log($"{name} - {T.text(name)}");
        Cc.log(END);
    }

    /// <summary>
    /// Hands value back unchanged and adds the warning, so call it just when the number is missing:
    /// the message tells the developer which level or location was put in.
    /// </summary>
    static int instead(string missing, string which, int value)
    {
        Cc.warn($"WARNING! <{missing}> is not specified! Gonna use the {which} - #{value}.");
        return value;
    }

    /// <summary>
    /// fbWallTest names a friend; the calls that start in postWall leave friend null, and that null
    /// is passed on to social.wallPost.
    /// </summary>
    static void post(PostingItem item, string about, string? friend = null)
    {
        warnStranger();
        social.wallPost(item, about, friend);
    }

    static void warnStranger()
    {
        if (!social.isLoginedIn) Cc.warn("You are not logged in to a network: nobody sees this post");
    }
}
