/*
 * Turns the event's data into text and sends it twice, as a design event named after the booster
 * and as one unit flowing out, both under the area of the current level.
 */
using injection;
using pellatrove.domain;
using pellatrove.misc;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Reports the use of a booster.</summary>
public class AnalyticsBoosterUseCommand : AnalyticsCommand
{
    [Injected] protected AnalyticsEvent @event;

    protected override void report()
    {
        var booster = TextForm.of(@event.data);
        var area = Analytics.areaLevel(Repository.getInstance().currentLevel);
        Analytics.trackDesign(CategoryBooster.BOOST_USED + booster, 1, area);
        Analytics.trackResource(
            Analytics.FLOW_TYPE_SINK, CategoryPayments.CURRENCY_VIRTUAL, CategoryPayments.TYPE_BOOST, booster, 1, area);
    }
}
