namespace pellatrove.game.quests.list;

/// <summary>Counts what happens on the board.</summary>
/// <param name="keys">What counts, by its names in the <see cref="LevelCounter"/>.</param>
public class CounterQuest(QuestData questData, params string[] keys) : QuestItem(questData)
{
    public override void updateCounter(LevelCounter counter)
    {
        foreach (var key in keys) questData.addCount(counter.getValue(key));
    }
}
