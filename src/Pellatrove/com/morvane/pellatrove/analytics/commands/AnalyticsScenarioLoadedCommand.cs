/*
 * Sends the user, the screen size and the referrer. The size becomes part of the event's name, so
 * a stage of 800 by 600 adds "800x600".
 */
using pellatrove;
using pellatrove.domain;
using pellatrove.misc;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Reports who has started the game, and how he came to it.</summary>
public class AnalyticsScenarioLoadedCommand : AnalyticsCommand
{
    protected override void report()
    {
        Analytics.trackUser();
        // A stage must exist by now. Without one this report stops here, with the user sent but
        // not the referrer.
        var stage = Repository.getInstance().stage!;
        Analytics.trackDesign($"{CategoryFps.SCREEN_SIZE}{TextForm.of(stage.stageWidth)}x{TextForm.of(stage.stageHeight)}", 1);

        var config = ApplicationConfig.getInstance();
        var origin = TextForm.of(CategoryViral.toPattern(config.referrer));
        Analytics.trackDesign(CategoryViral.REFERRER_SESSION + origin, 1);
        if (config.firstSession) Analytics.trackDesign(CategoryViral.REFERRER_INSTALL + origin, 1);
    }
}
