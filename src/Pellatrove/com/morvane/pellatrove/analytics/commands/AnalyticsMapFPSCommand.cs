using injection;
using pellatrove;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Reports how smoothly the map ran, when the player leaves it for a level.</summary>
public class AnalyticsMapFPSCommand : AnalyticsCommand
{
    [Injected] protected AnalyticsEvent @event;

    protected override void report()
    {
        var area = CategoryProgression.areaLocationByLevel(Convert.ToInt32(@event.data));
        var meter = FPSCounter.getInstance();
        Analytics.trackDesign(CategoryFps.MAP_FPS, (float)meter.fps, area);
        Analytics.trackDesign(CategoryFps.MAP_FPS_AVG, (float)meter.avgFps, area);
    }
}
