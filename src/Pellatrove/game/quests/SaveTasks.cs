using pellatrove.domain;
using pellatrove.game.events;
using pellatrove.game.quests.list;
using pellatrove.misc;
using pellatrove.state;
using pellatrove.windows.dialogManager;

namespace pellatrove.game.quests;

/// <summary>Saves one task after the other, each when the server has answered for the one before.</summary>
public class SaveTasks(List<QuestItem> tasks, Action<QuestItem, Action<ValueMap>> saveProgressFunction)
{
    int _currentTask;

    public virtual void execute()
    {
        _currentTask = 0;
        save();
    }

    public virtual void onResponse(ValueMap answer)
    {
        _currentTask++;
        save();
    }

    void save()
    {
        if (_currentTask < tasks.Count) saveProgressFunction(tasks[_currentTask], onResponse);
    }
}

/// <summary>Saves one task, and tells the player when it is done.</summary>
/// <param name="completed">This progress was the last that was needed.</param>
public class SaveTaskProgress(QuestItem quest, bool completed)
{
    public virtual void execute(Action<QuestItem, Action<ValueMap>> saveFunction) => saveFunction(quest, onResponse);

    public virtual void onResponse(ValueMap answer)
    {
        if (!completed) return;
        var game = Repository.getInstance();
        game.dialogManager.closeWindow(DialogList.FRIENDS_LIST_DIALOG);
        if (!StateManager.LEVEL.Contains(game.currentStateName) && !game.dialogManager.isWindowOpened(DialogList.QUEST_DIALOG))
            game.dialogManager.createWindow(DialogList.QUEST_DIALOG);
        game.dispatchEvent(new QuestEvent(QuestEvent.COMPLETED, quest.questData));
    }
}
