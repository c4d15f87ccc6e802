namespace pellatrove.game.quests.list;

/// <summary>Counts the progress of one task. This one waits for others to do so.</summary>
public class QuestItem
{
    public virtual string? questType => questData.type;
    public virtual QuestData questData { get; set; }

    /// <param name="counter">What has happened on the board since the last time.</param>
    public virtual void updateCounter(LevelCounter counter) => updateProgress();

    /// <summary>Looks how far the player has come.</summary>
    public virtual void updateProgress() { }
}
