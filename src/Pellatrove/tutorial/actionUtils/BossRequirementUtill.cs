using injection;
using pellatrove.game.core.controllers.bossFight;
using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Shows the player a task of a boss, or what he and his opponent have to collect.</summary>
public class BossRequirementUtill : UiPartUtill
{
    static readonly Rectangle _task = new(-82, -65, 164, 150), _goal = new(-32, -32, 27, 27);

    [Injected] protected BossFightController _bossFight;
    [Injected] protected BossAIController _bossAI;

    public override DisplayObject? target => slot < 1 ? null
        : _bossFight.isBossLevel ? _ui.bossPanel.getItem(slot - 1)?.iconContainer
        : !_bossAI.isBossLevel ? null
        : slot == 1 ? _ui.bossAIPanel.playerRequirementContainer : _ui.bossAIPanel.bossRequirementContainer;

    int slot => _actionsData.requirement?.slotId ?? 0;

    protected override Rectangle getRectangle(DisplayObject view) => _bossFight.isBossLevel ? _task : _goal;
}
