using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.tutorial;

/// <summary>What a lesson teaches, and when.</summary>
public class TutorialStepData
{
    public const string TYPE_LEVEL = "level";
    public const string TYPE_START_BOOSTER = "startBooster";
    public const string TYPE_START_BOOSTER_REMINDER = "startBoosterReminder";
    public const string TYPE_START_BOOSTER_BUY = "startBoosterBuy";
    public const string TYPE_BONUS_LOCATION_OPEN = "bonusLocationOpen";
    public const string TYPE_COOKBOOK = "cookbook";
    public const string TYPE_LEADERBOARD = "leaderboard";

    public string? tutorialType;

    /// <summary>The level in which the lesson is given.</summary>
    public int level;

    /// <summary>The lesson may follow the level before it without the map between.</summary>
    public bool startImmediately;

    /// <summary>The player may end the lesson.</summary>
    public bool skip;

    /// <summary>The lesson comes again after so many attempts at levels.</summary>
    public int replay;

    /// <summary>In the order in which they are taught.</summary>
    public List<TutorialActionsData> actions = [];

    public virtual void parse(ValueMap? map)
    {
        if (map == null) return;

        tutorialType = map.text("tutorialType");
        level = map.integer("level");
        startImmediately = map.flag("startImmediately");
        skip = map.flag("skip");
        replay = map.integer("replay");
        actions.AddRange(TutorialConfig.all<TutorialActionsData>(map.items("actions")));
    }
}
