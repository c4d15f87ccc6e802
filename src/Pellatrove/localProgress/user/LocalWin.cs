using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;

namespace pellatrove.localProgress.user;

/// <summary>What the next start makes up for when the program ends around a win: the win that isn't saved, and what nobody has seen of it.</summary>
public static class LocalWin
{
    const string UNSEEN = "unseen_win";
    const string KEY = "won_level", LEVEL = "level", WINS = "completed", SCORES = "scores", STAR = "star";

    static LocalUserDataProcessor store => LocalUserDataProcessor.getInstance();

    /// <summary>The level of a first win that is saved, until the player has seen what it brings; 0 for none.</summary>
    public static int unseen
    {
        get => LocalData.getInstance().getInt(UNSEEN);
        set
        {
            if (value != unseen) LocalData.getInstance().setInt(UNSEEN, value);
        }
    }

    /// <summary>The level's last goal is reached. The program may be killed before its win is saved.</summary>
    public static void note(int level, int scores, int star) => LocalData.getInstance().setString(KEY, JsonExtension.toJson(
        new ValueMap { [LEVEL] = level, [WINS] = winsOf(level), [SCORES] = scores, [STAR] = star })!);

    public static void forget() => LocalData.getInstance().setString(KEY, "");

    /// <summary>The report that a run before this one hasn't made.</summary>
    public static Method? report()
    {
        // If the save holds one win more, only this note is left over.
        if (JsonExtension.jsonToDictionary(LocalData.getInstance().getString(KEY)) is not { } win
            || store.saved == null || winsOf(win.integer(LEVEL)) != win.integer(WINS)) return null;

        return Methods.makeLevelEnd(
            win.integer(LEVEL), win.integer(SCORES), win.integer(STAR), completed: true, ApplicationConfig.getInstance().testAB);
    }

    static int? winsOf(int level) => store.levels.findLevel(level)?.integer("completed");
}
