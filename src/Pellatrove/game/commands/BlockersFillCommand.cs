using injection;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.data;
using pellatrove.game.requirements;
using pellatrove.graphics;
using pellatrove.ui.field.interfaces;

namespace pellatrove.game.commands;

/// <summary>Obstacles have spread: the goals ask for more of them. In a fight that heals the boss.</summary>
public class BlockersFillCommand : ICommand
{
    [Injected] protected LevelCompleteController _lCController;
    [Injected] protected BossFightController _bossFight;
    [Injected] protected BossAIController _bossAI;
    [Injected] protected GameEvent _event;
    [Injected(Optional = true)] protected IGameFieldUI? _ui;

    public virtual void execute()
    {
        var data = (BlokersFillData)_event.data!;
        if (_bossFight.isBossLevel) data.stones.ForEach(stone => addBossHelth(stone, data.typeFill));
        else if (!_bossAI.isBossLevel) _ui?.requirements.updateCounters();
    }

    /// <summary>One blocker more to destroy for a task, and as much more for the boss to bear.</summary>
    public virtual void addBossHelth(GameStone stone, string typeFill)
    {
        if (findRequirement(stone, typeFill) is not { } task) return;

        _bossFight.boss!.addCountAdd(task.getDamage());
        task.addCountAdd(1);
        _ui?.bossPanel.updateCounters();
    }

    public virtual LevelRequirement? findRequirement(GameStone stone, string typeFill) => _bossFight.active.Keys.FirstOrDefault(task =>
        task.isSpreading() && (task.getType() == typeFill || task.getSubType() == typeFill) && _lCController.isStoneGoal(task, stone));
}
