using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;

namespace pellatrove.localProgress.user;

/// <summary>The level whose last goal is reached, from then until its win is saved. The program may be killed in between.</summary>
public static class LocalWin
{
    const string KEY = "won_level", LEVEL = "level", WINS = "completed", SCORES = "scores", STAR = "star";

    static LocalUserDataProcessor store => LocalUserDataProcessor.getInstance();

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
