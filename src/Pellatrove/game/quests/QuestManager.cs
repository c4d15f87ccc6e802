namespace pellatrove.game.quests;

/// <summary>Knows the player's quests.</summary>
[NotBuiltYet]
public class QuestManager
{
    public virtual void initialize() { }
}
