using injection;
using pellatrove;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.controllers;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>What the reports about the start and the end of a level have in common.</summary>
public abstract class AnalyticsLevelCommand : AnalyticsCommand
{
    [Injected] protected AmplitudeLevelStatistic amplitude;

    protected static int level => Repository.getInstance().currentLevel;
    protected static string area => Analytics.areaLevel(level);

    /// <summary>Where in the game the level is.</summary>
    protected static List<object?> progression => [CategoryProgression.areaLocationByLevel(level), area];

    protected static void design(string @event, double value) => Analytics.trackDesign(@event, value, area);
}

/// <summary>The same for the ends only. The player's profile doesn't know of this end yet.</summary>
public abstract class AnalyticsLevelEndCommand : AnalyticsLevelCommand
{
    [Injected] protected LevelCounter levelCounter;

    /// <summary>None in levels that nobody plays, but which are only tried out.</summary>
    [Injected(Optional = true)] protected DataSources? dataSources;

    public override void execute()
    {
        if (dataSources != null) base.execute();
    }

    protected int scores => levelCounter.getValue(LevelCounter.SCORES);

    /// <summary>Counted from the last time that the player won the level.</summary>
    protected static int attempt => (Repository.getInstance().user.findLevel(level)?.loseStreak ?? 0) + 1;

    protected static int previousStars => Repository.getInstance().user.getLevelStar(level);

    protected static void trackFrames()
    {
        var meter = FPSCounter.getInstance();
        design(CategoryFps.LEVEL_FPS, (float)meter.fps);
        design(CategoryFps.LEVEL_FPS_AVG, (float)meter.avgFps);
        design(CategoryFps.LEVEL_FPS_AVG_AUTO, meter.autoPlayFps);
    }

    protected static void trackManualTime()
    {
        var meter = FPSCounter.getInstance();
        design(CategoryLevels.TIME_MANUAL, meter.seconds - meter.autoPlaySeconds);
    }

    protected static void trackFullScreen()
    {
        if (Repository.getInstance().isFullScreen) design(CategoryLevels.FULLSCREEN, 1);
    }

    protected static void trackMoves()
    {
        design(CategoryLevels.MOVE_FAIL, CategoryLevels.moveFail);
        design(CategoryLevels.MOVE_OK, CategoryLevels.moveOk);
    }

    protected static void trackBonuses()
    {
        track(CategoryLevels.SUPER_AUTO, CategoryLevels.superComboAuto);
        track(CategoryLevels.SUPER_MANUAL, CategoryLevels.superComboManual);

        static void track(string origin, Dictionary<string, int> bonuses)
        {
            foreach (var (bonus, count) in bonuses)
                if (count != 0) design(origin + bonus, count);
        }
    }

    /// <summary>Sends what was gathered in the level, and counts the level for the report about the whole session.</summary>
    protected void endLevel(string result, bool isFuuu, string? missed)
    {
        var isWon = result == AmplitudeLevelStatistic.RESULT_WIN;
        amplitude.levelEnd(level, result, dataSources!.starsData, levelCounter, isFuuu, missed);
        CategoryLevels.setProgressSession(isWon, isReplay: previousStars > 0);
        SessionManager.sendParamsForSessionEnd(isWon, level);
    }
}

/// <summary>The same for levels that were not won.</summary>
public abstract class AnalyticsLevelLostCommand : AnalyticsLevelEndCommand
{
    [Injected] protected AnalyticsEvent @event;
    [Injected] protected LevelCompleteController _lcController;

    protected void endLevel(string result) => endLevel(result, isFuuu: @event.data is true, _lcController.getMissedJson());
}
