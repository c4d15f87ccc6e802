/*
 * Reports lesson steps through up to three channels: a design event, a tracked action under
 * Analytics.ACT_TUTORIAL, and an Amplitude event. Level steps go through sendEvent and map steps
 * through sendMapEvent, each with its own helpers that shape the same step for each channel. The
 * cat tree reports to Amplitude alone, and the start and finish of a level only as tracked
 * actions. The one piece of shared state is started, which sendEvent sets.
 */
using pellatrove.misc;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports how far players come in the lessons.</summary>
public static class CategoryTutorial
{
    public const int LEVEL_TREE = 0;
    public const int STEP_START = 0;
    /// <summary>
    /// Numbers sent for the end of a lesson. They share the two-digit step field with ordinary
    /// steps, so those should stay below 98 to remain distinct.
    /// </summary>
    public const int STEP_COMPLETE = 98;
    public const int STEP_END = 99;
    public const string DESC_START = "LevelStart";
    public const string DESC_COMPLETE = "LevelComplete";
    public const string DESC_END = "LevelEnd";
    public const string DESC_SKIP = "LevelSkip";
    public const string TUTORIAL = "Tutorial";
    public const string CAT_ANIM_INIT = "CatAnimInit";
    public const string CAT_ANIM_START = "CatAnimStart";
    public const string CAT_ANIM_ITEMS = "CatAnimItems";
    public const string CAT_ANIM_FINISH = "CatAnimFinish";
    public const string CAT_ANIM_ERROR = "CatAnimError";

    const string BEGIN = "Begin";

    /// <summary>A lesson in a level has begun, and its end is still to be reported.</summary>
    public static bool started;

    /// <param name="type">How the player came to this step.</param>
    public static void sendEvent(int level, int step, string? description, int? value = null, string? type = null)
    {
        // Nothing in this class sets the flag back to false, so that is left to the code that
        // reports the end.
        if (step == STEP_START) started = true;
        // Only a missing value becomes 1; a given 0 is sent as 0.
        Analytics.trackDesign(newEvent(level, step, description), value ?? 1);
        Analytics.track(Analytics.ACT_TUTORIAL, googleEvent(level, step), description);
        // These three descriptions reach the other two channels only. A skip, or a step with no
        // description, still goes to Amplitude.
        if (description is not (DESC_START or DESC_END or DESC_COMPLETE))
            Trackers.AMPLITUDE.trackAmplitude(TUTORIAL, createParams(level, step, description, type));
    }

    /// <summary>
    /// Level 12, step 98 and LevelComplete give Tutorial:Level12_98_LevelComplete.
    /// </summary>
    public static string newEvent(int level, int step, string? description) =>
        $"Tutorial:Level{twoDigits(level)}_{twoDigits(step)}_{TextForm.of(description)}";

    public static string googleEvent(int level, int step) => $"Level{twoDigits(level)}:Step{twoDigits(step)}";

    /// <summary>
    /// Step and description are joined into Action, while the level stays a separate number that
    /// can be filtered by.
    /// </summary>
    public static ValueMap createParams(int level, int step, string? description, string? type)
    {
        var result = new ValueMap { ["Action"] = $"{twoDigits(step)}_{TextForm.of(description)}", ["Level"] = level };
        // An empty type counts as none, so the property is absent and not blank.
        if (!string.IsNullOrEmpty(type)) result["Type"] = type;
        return result;
    }

    /// <summary>A step of a lesson on the map.</summary>
    public static void sendMapEvent(string tutorialType, int step, string? description, int? value = null, string? type = null)
    {
        // Unlike sendEvent, this leaves started alone and sends every description to Amplitude.
        Analytics.trackDesign(newMapEvent(tutorialType, step, description), value ?? 1);
        Analytics.track(Analytics.ACT_TUTORIAL, googleMapEvent(tutorialType, step), description);
        Trackers.AMPLITUDE.trackAmplitude(TUTORIAL, createMapParams(tutorialType, step, description));
    }

    public static string newMapEvent(string tutorialType, int step, string? description) =>
        $"Tutorial:Map{tutorialType}_{twoDigits(step)}_{TextForm.of(description)}";

    public static string googleMapEvent(string tutorialType, int step) => $"Map{tutorialType}:Step{twoDigits(step)}";

    /// <summary>
    /// The step is written without the two-digit form that the other map names use, and it all goes
    /// into one property.
    /// </summary>
    public static ValueMap createMapParams(string tutorialType, int step, string? description) =>
        new() { ["TutorialType"] = $"{tutorialType}_step_{TextForm.of(step)}_{TextForm.of(description)}" };

    public static void sendBeginEvent()
    {
        // Comes before any level or step, so it has a fixed name and skips the tracked action.
        Analytics.trackDesign("Tutorial:" + BEGIN, 1);
        Trackers.AMPLITUDE.trackAmplitude(TUTORIAL, new ValueMap { ["Action"] = BEGIN, ["Level"] = "0" });
    }

    /// <summary>A step of the lesson on the cat tree.</summary>
    public static void sendCatEvent(string @event, ValueMap? @params = null) => Trackers.AMPLITUDE.trackAmplitude(@event, @params);

    public static void startLevelEvent(int level) => Analytics.track(Analytics.ACT_TUTORIAL, $"Level{twoDigits(level)}:Start");
    public static void finishLevelEvent(int level) => Analytics.track(Analytics.ACT_TUTORIAL, $"Level{twoDigits(level)}:Finish");

    /// <summary>
    /// Shared by the level and map names, so a change here renames events in both.
    /// </summary>
    static string twoDigits(int number) => IntToString.intToString(number, 2);
}
