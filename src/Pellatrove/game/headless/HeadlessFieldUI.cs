/*
 * Gives a level without a screen an object for each panel it asks for, so game code can call its
 * panels as usual. One placeholder plays all the panels, while the dispatcher is a real one.
 */
using pellatrove.ui.field;
using pellatrove.ui.field.interfaces;
using pellatrove.ui.field.quorlinImp;
using vantex.events;
using vantex.geom;

namespace pellatrove.game.headless;

/// <summary>Stands in for the panels of a level that has none.</summary>
public class HeadlessFieldUI : IGameFieldUI
{
    /// <summary>
    /// One object serves as every panel, so it must implement each panel interface returned below.
    /// </summary>
    protected readonly GameFieldUITempPlaceHolder _nothing = new();

    public virtual IRequirementsPanel requirements => _nothing;
    public virtual IRequirementsPanelBossFight bossPanel => _nothing;
    public virtual IRequirementsPanelBossAI bossAIPanel => _nothing;
    public virtual IBoostersPanel boostersPanel => _nothing;
    public virtual IScorePanel scoresPanel => _nothing;
    public virtual IMovesPanel movesPanel => _nothing;
    public virtual IHeroContainer heroContainer => _nothing;
    public virtual ISettingPanel settingPanel => _nothing;
    public virtual IComboPointPanel comboPoint => _nothing;
    public virtual IBalconyContainerUI balcony => _nothing;
    public virtual ITutorialSkipBtn tutorialSkip => _nothing;
    /// <summary>
    /// Created once per instance, so listeners added through one read are still there at the next.
    /// </summary>
    public virtual IEventDispatcher dispatcher { get; } = new EventDispatcher();
    public virtual string currentMode => "normal";
    /// <summary>
    /// Unlike the panels, this and the animator are null, so callers have to check.
    /// </summary>
    public virtual IRequirementsPanelItem? bossProgressbar => null;
    public virtual GameFieldUIAnimator? animationController => null;

    public virtual Point getTargetPointForPoster() => new(0, 0);
}
