using injection;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.ui.field.interfaces;

namespace pellatrove.game.commands;

/// <summary>Obstacles have spread: the goals ask for more of them. In a fight that is to heal the boss.</summary>
[NotBuiltYet]
public class BlockersFillCommand : ICommand
{
    [Injected] protected BossFightController _bossFight;
    [Injected] protected BossAIController _bossAI;
    [Injected(Optional = true)] protected IGameFieldUI? _ui;

    public virtual void execute()
    {
        if (!_bossFight.isBossLevel && !_bossAI.isBossLevel) _ui?.requirements.updateCounters();
    }
}
