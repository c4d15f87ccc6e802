using pellatrove.domain;

namespace pellatrove.game.quests.list;

/// <summary>Counts the levels that the player has won.</summary>
public class LevelQuest : QuestItem
{
    public override void updateProgress()
    {
        var user = Repository.getInstance().user;
        var last = user.findLastLevel();
        questData.setCount(user.isCompleteConcreteLevel(last) ? last : last - 1);
    }
}
