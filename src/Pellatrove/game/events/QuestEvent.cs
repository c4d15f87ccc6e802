using vantex.events;

namespace pellatrove.game.events;

/// <summary>News of the player's quests, sent on the repository.</summary>
public class QuestEvent(string type, object? data = null) : Event(type)
{
    public const string QUESTS_UPDATED = "questsUpdated";

    /// <summary>With the level's <see cref="LevelCounter"/>.</summary>
    public const string PROGRESS_FIELD = "progressField";

    /// <summary>With the name of a social quest.</summary>
    public const string PROGRESS_SOCIAL = "progressSocial";

    /// <summary>With the quest.</summary>
    public const string COMPLETED = "completed";
    public const string SAVE_PROGRESSES = "saveProgresses";
    public const string OPEN_LEVEL = "openLevel";

    public object? data { get; } = data;
}
