namespace pellatrove.game.core.controllers.bossFight;

/// <summary>The opponent that plays on the same board.</summary>
[NotBuiltYet]
public class BossAIController
{
    public virtual void update()
    {
    }
}
