using injection;
using pellatrove.game;
using pellatrove.game.requirements;
using pellatrove.locale;
using pellatrove.windows.@base;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Shows the goals of a level for a moment.</summary>
public class GameGoalDialog : DialogWindowClickAreaCloseQuorlin
{
    public const string TRANSLATION_DOMAIN = "gameGoalDialog";
    public const double DELAY_CLOSE_GAME_GOAL_DIALOG = 2.5;

    [Element("PopupCanvas.tfDescr")] protected TextField _tfDescription;
    [Element("PopupCanvas.ContainerGoalsItems")] protected DisplayObjectContainer _containerGoalsItems;
    [Element("PopupCanvas.BossImage")] protected Image _bossIcon;

    protected Action? _closeCallback;
    protected List<LevelRequirement> _requirements = [];

    public GameGoalDialog() => useLayout("gameGoalDialog.json");

    public override void initialize()
    {
        var goals = (GameGoalWindowParams)_params!;
        (_closeCallback, _requirements) = (goals.callback, goals.requirements);
        addIconToContainer();
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "txtTitle");
        _tfDescription.text = T.domainText(LevelStartDialog.TRANSLATION_DOMAIN, LevelRequirement.getTxtIdByRequirements(_requirements));
        Delayed.call0((float)DELAY_CLOSE_GAME_GOAL_DIALOG, close);
    }

    /// <summary>In a fight, the opponent stands for all goals.</summary>
    public virtual void addIconToContainer()
    {
        _bossIcon.visible = _requirements.Exists(static goal => goal.getType() == RequirementTypes.BOSS_FIGHT);
        if (!_bossIcon.visible)
            RequirementItemWithBack.showAll(_containerGoalsItems, _requirements, RequirementTypes.MOVES, RequirementTypes.BOSS_AI);
    }

    public override void close()
    {
        Delayed.killCallsTo(close);
        if (!_closed) _closeCallback?.Invoke();
        base.close();
    }
}
