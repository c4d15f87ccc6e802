/*
 * Sends the stages of a film to Amplitude as one event, Comix, told apart by its Stage property.
 * The public methods differ in the stage they pass to report, and only a skip adds how much was
 * seen.
 */
using pellatrove.misc;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports how much players see of the films.</summary>
public static class CategoryComix
{
    public const string INIT = "init";
    public const string LOADED = "loaded";
    public const string SKIP = "skip";
    public const string FINISH = "finish";

    public static void trackComixInit(string id) => report(id, INIT);
    public static void trackComixLoaded(string id) => report(id, LOADED);
    public static void trackComixFinish(string id) => report(id, FINISH);

    /// <param name="progress">The part that was seen, from 0 to 1.</param>
    public static void trackComixSkip(string id, float progress) => report(id, SKIP, (int)(progress * 100));

    static void report(string id, string stage, int? percent = null)
    {
        var properties = new ValueMap { ["Name"] = id, ["Stage"] = stage };
        // Tested against null, not zero, so a skip at the very start still sends 0. A progress of
        // 0.756 arrives as 75.
        if (percent != null) properties["ViewPercent"] = percent;
        Trackers.AMPLITUDE.trackAmplitude("Comix", properties);
    }
}
