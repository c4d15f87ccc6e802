using injection;
using pellatrove.game;
using pellatrove.game.events;
using pellatrove.game.hero;
using pellatrove.game.requirements;
using pellatrove.graphics;
using pellatrove.ui.constructor;
using pellatrove.ui.field.events;
using pellatrove.ui.field.interfaces;
using pellatrove.windows.dialogManager;
using quorlin.display;
using vantex.events;
using vantex.geom;

namespace pellatrove.ui.field.quorlinImp;

/// <summary>The base of all screens around a board: gives the board its place, and an empty panel for each that a game doesn't have.</summary>
public abstract class GameFieldUI : UIOrientation, IGameFieldUI
{
    public const string MODE_NORMAL = "normal";
    public const string MODE_HERO = "hero";
    public const string MODE_BOSS_FIGHT = "bossFight";
    public const string MODE_BOSS_FIGHT_AI = "bossFightAI";
    public const string STATE_SHOWED = "stateShowedUi";
    public const string STATE_HIDED = "stateHidedUI";

    /// <summary>With so few moves left, the player is helped.</summary>
    const int LAST_MOVES = 5;

    protected readonly EventDispatcher _dispatcher = new();
    protected readonly GameFieldUITempPlaceHolder _placeHolder = new();

    [Injected] protected FieldWrapper? _gameField;
    [Injected] protected IInjector _gameInjector;
    [Injected] protected DialogManager _dialogManager;
    [Injected] protected IEventDispatcher _ed;

    /// <summary>The middle of the board.</summary>
    [Element("ContainerGamefield")] protected DisplayObject? _fieldAnhor;

    protected string _currentMode = MODE_NORMAL;
    protected string _stateUI = STATE_SHOWED;

    public virtual IRequirementsPanel requirements => _placeHolder;
    public virtual IBoostersPanel boostersPanel => _placeHolder;
    public virtual IScorePanel scoresPanel => _placeHolder;
    public virtual IMovesPanel movesPanel => _placeHolder;
    public virtual IHeroContainer heroContainer => _placeHolder;
    public virtual ISettingPanel settingPanel => _placeHolder;
    public virtual IRequirementsPanelBossFight bossPanel => _placeHolder;
    public virtual IRequirementsPanelBossAI bossAIPanel => _placeHolder;
    public virtual IComboPointPanel comboPoint => _placeHolder;
    public virtual ITutorialSkipBtn tutorialSkip => _placeHolder;
    public virtual IBalconyContainerUI balcony => _placeHolder;
    public virtual IEventDispatcher dispatcher => _dispatcher;
    public virtual string currentMode => _currentMode;
    public virtual IRequirementsPanelItem? bossProgressbar => null;
    public virtual GameFieldUIAnimator? animationController => null;

    public virtual void updateGameInjection(IInjector gameInjector) { }
    public virtual void updateGameMode() { }
    public virtual string getCurrentMode() => MODE_NORMAL;
    public virtual Point getTargetPointForPoster() => new(0, 0);

    /// <summary>In a window on a desktop page nothing is larger than it was drawn.</summary>
    public override void onPreResize() => maxScale = _repository.isMobile ? ANY_SCALE : 1;

    public virtual void updateAllCounters(List<LevelRequirement> requirementsList)
    {
        scoresPanel.updateCounter();
        movesPanel.updateMovesCount();
        requirements.setRequirements(requirementsList);
        bossAIPanel.updateCounters();
        bossPanel.setRequirements(requirementsList);
    }

    public virtual void updateCounters()
    {
        requirements.updateCounters();
        bossAIPanel.updateCounters();
    }

    public virtual void onEndMove(LevelCounter counter, bool moveSuccessed)
    {
        if (counter.mode != LevelCounter.MODE_MOVES || counter.movesLeft > LAST_MOVES) return;

        if (!moveSuccessed) boostersPanel.animateBooster();
        _ed.dispatchEvent(new HeroEvent(HeroEvent.PLAY, HeroState.LAST_5_MOVES));
    }

    public virtual void showUI(bool animate = false)
    {
        (visible, _stateUI) = (true, STATE_SHOWED);
        _dispatcher.dispatchEvent(new GameFieldUIEvent(GameFieldUIEvent.SHOW_COMPLETE));
    }

    public virtual void hideUI(bool animate = false)
    {
        (visible, _stateUI) = (false, STATE_HIDED);
        _dispatcher.dispatchEvent(new GameFieldUIEvent(GameFieldUIEvent.HIDE_COMPLETE));
    }

    public override void onPositionUpdated()
    {
        base.onPositionUpdated();
        resizeGameField();
        _ed?.dispatchEvent(new GameEvent(GameEvent.FIELD_RESIZE_COMPLETE));
    }

    /// <summary>Puts the board where the layout wants it.</summary>
    public virtual void resizeGameField()
    {
        if (_fieldAnhor == null) return;

        var scale = (float)uiScale;
        _gameField?.resize(_fieldAnhor.x * scale, _fieldAnhor.y * scale, _fieldAnhor.scaleX * scale);
    }
}
