using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove;
using pellatrove.assets;
using pellatrove.booster;
using pellatrove.game;
using pellatrove.game.events;
using pellatrove.game.hero;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.quorlin.animation;
using pellatrove.tutorial;
using pellatrove.ui;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.field.interfaces;
using pellatrove.ui.field.quorlinImp;
using pellatrove.ui.menu;
using pollywink.booster;
using quorlin.display;
using vantex.events;
using vantex.geom;

namespace pollywink.ui.field;

/// <summary>The screen around this game's boards.</summary>
public class PollywinkGameFieldUI : GameFieldUI
{
    public const string TEMPLATE_SOCIAL_LANDSCAPE = "gameFieldUI_landscape.json";
    public const string TEMPLATE_MOBILE_LANDSCAPE = "gameFieldUI_landscape_mobile.json";
    public const string TEMPLATE_MOBILE_LANDSCAPE_4x3 = "gameFieldUI_landscape_mobile_square.json";
    public const string TEMPLATE_SOCIAL_PORTRAIT = "gameFieldUI_portrait.json";
    public const string TEMPLATE_MOBILE_PORTRAIT = "gameFieldUI_portrait.json";

    const float HIDE_TIME = 0.2f, SHOW_TIME = 0.4f;

    /// <summary>How buttons look that don't answer.</summary>
    const float DIMMED = 0.4f;

    const string WIN_BURST = "WinBurst";

    /// <summary>What Polly does beside the board.</summary>
    const string POLLY_PEEKS = "PollyPeeks", POLLY_HAPPY = "happy", POLLY_WORRIED = "worried", POLLY_SAD = "sad";

    /// <summary>Over the board.</summary>
    [Element("ContainerEvilCat")] public DisplayObjectContainer? evilCatContainer;

    [Element("LevelProgress")] protected PollywinkScorePanelQuorlin? _scoresPanel;
    [Element("BoostersBlock")] protected PollywinkBoostersPanelQuorlin? _boostersPanel;
    [Element("GoalsBlock")] protected PollywinkRequirementsPanel? _requirementsPanel;
    [Element("Settings")] protected SettingsButtonQuorlin? _settingsPanel;
    [Element("QuestNotification.QuestNotificationInner")] protected PollywinkFieldQuestPanelQuorlin? _questPanel;
    [Element("LevelProgress.Polly.animation_PollyPeeks")] protected DisplayObject? _polly;
    [Element("TutorialSkip")] protected TutorialSkipBtn? _tutorialSkip;

    protected TemplateData? _templateLandscape, _templateLandscape4x3, _templatePortrait;
    protected HelpersHand _helpersHand;

    /// <summary>What Polly does as long as nothing happens.</summary>
    protected string _mood = POLLY_PEEKS;

    protected TweenLite? _tweenScorePanel, _tweenRequirementsPanel;
    bool _arePanelsHidden;

    public PollywinkGameFieldUI()
    {
        autoScale = true;
        setAtlases(AtlasManager.uiAtlases);
        ApplicationLayers.getInstance().uiLayer.addChild(this);
    }

    public override IBoostersPanel boostersPanel => _boostersPanel ?? base.boostersPanel;
    public override IScorePanel scoresPanel => _scoresPanel ?? base.scoresPanel;
    public override IMovesPanel movesPanel => _scoresPanel ?? base.movesPanel;
    public override IRequirementsPanel requirements => _requirementsPanel ?? base.requirements;
    public override ITutorialSkipBtn tutorialSkip => _tutorialSkip ?? base.tutorialSkip;

    RigwellAnimationClip? polly => _polly as RigwellAnimationClip;

    public override Point getTargetPointForPoster() => requirements.getItemPoint("poster") ?? base.getTargetPointForPoster();

    public override TemplateData? getTemplateSocialLandscape() => _templateLandscape;
    public override TemplateData? getTemplateSocialPortrait() => _templatePortrait;
    public override TemplateData? getTemplateMobileLandscape4x3() => _templateLandscape4x3;

    public override void updateGameMode()
    {
        _currentMode = getCurrentMode();
        _templateLandscape4x3 = _repository.isMobile ? UITemplateManager.screenTemplate(TEMPLATE_MOBILE_LANDSCAPE_4x3) : null;
        _templateLandscape = UITemplateManager.screenTemplate(_repository.isMobile ? TEMPLATE_MOBILE_LANDSCAPE : TEMPLATE_SOCIAL_LANDSCAPE);
        _templatePortrait = UITemplateManager.screenTemplate(TEMPLATE_SOCIAL_PORTRAIT);
        initHelpersHand();
        onResize(null);
        updatePanelsInjection();
        resizeGameField();
    }

    public override void updateGameInjection(IInjector gameInjector)
    {
        _gameInjector = gameInjector;
        gameInjector.injectInto(this);
        gameInjector.MapValue(_helpersHand);
        _mood = POLLY_PEEKS;
        showMood();
        foreach (var (type, answer) in news) _ed.addEventListener(type, answer);
    }

    // Polly sees what the player does

    (string type, Action<Event> answer)[] news =>
    [
        (HeroEvent.PLAY, onHeroPlay), (GameEvent.APPLY_BOOSTER, onBooster), (GameEvent.CHANGE_STATE, onWon),
        (GameEvent.CHANGE_HEROES, showTurn),
    ];

    /// <summary>The last moves are also told of after a win, and after the praise of the same move.</summary>
    void onHeroPlay(Event @event)
    {
        var state = ((HeroEvent)@event).stateDescription;
        if (state == HeroState.PLAYER_LOSE) feel(POLLY_SAD);
        else if (_mood == POLLY_HAPPY) return;
        else if (state == HeroState.SUCCESSFUL_MOVE) polly?.gotoAndPlay(POLLY_HAPPY, 1, showMood);
        else if (state == HeroState.LAST_5_MOVES) feel(POLLY_WORRIED);
    }

    /// <summary>More moves give new hope.</summary>
    void onBooster(Event @event)
    {
        if (((GameEvent)@event).data is not string name || !BoosterController.BOOSTERS_MOVES_LIST.Contains(name)) return;

        _mood = POLLY_PEEKS;
        polly?.gotoAndPlay(POLLY_HAPPY, 1, showMood);
    }

    /// <summary>She is glad at once; the rest waits for the last pieces that fly to the goals.</summary>
    void onWon(Event @event)
    {
        feel(POLLY_HAPPY);
        _gameInjector.Get<EffectsLayer>().afterFlights(celebrate);
    }

    void celebrate()
    {
        if (_fieldAnhor == null || AssetManager.common?.createRigwellAnimationClip(WIN_BURST) is not { } burst) return;

        (burst.x, burst.y, burst.touchable) = (_fieldAnhor.x, _fieldAnhor.y, false);
        addChild(burst);
        burst.gotoAndPlay(WIN_BURST, 1, () => burst.removeFromParent(true));
    }

    /// <summary>A laugh comes to its end first.</summary>
    void feel(string mood)
    {
        if (_mood == mood) return;

        var laughs = polly?.getCurrentState() == POLLY_HAPPY && _mood != POLLY_HAPPY;
        _mood = mood;
        if (!laughs || mood == POLLY_HAPPY) showMood();
    }

    void showMood() => polly?.gotoAndPlay(_mood, 0);

    /// <summary>While an opponent moves, no button answers.</summary>
    void showTurn(Event? @event = null)
    {
        var isPlayers = _gameInjector?.Get<GameField>().player ?? true;
        foreach (var panel in new UIElement?[] { _boostersPanel, _settingsPanel })
        {
            if (panel == null) continue;

            panel.touchable = isPlayers;
            TweenLite.to(panel, @event == null ? 0 : HIDE_TIME, new TweenLiteVars().prop("alpha", isPlayers ? 1 : DIMMED));
        }
    }

    public virtual void initHelpersHand() => _helpersHand = new HelpersHand(this);

    /// <summary>The panels know the level from now on.</summary>
    public virtual void updatePanelsInjection()
    {
        foreach (var panel in new UIElement?[] { _scoresPanel, _boostersPanel, _requirementsPanel, _settingsPanel })
            if (panel != null) _gameInjector.injectInto(panel);
    }

    // The panels beside the board make room for something

    public virtual void hidePanels() => slidePanels(isShown: false, HIDE_TIME);

    public virtual void showPanels()
    {
        if (_arePanelsHidden) slidePanels(isShown: true, SHOW_TIME);
    }

    /// <summary>The layout has put the panels back.</summary>
    public override void onPositionUpdated()
    {
        base.onPositionUpdated();
        stopSliding();
        if (_arePanelsHidden) slidePanels(isShown: false, 0);
    }

    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        showTurn();
    }

    public override void dispose()
    {
        if (_destroyed) return;

        stopSliding();
        foreach (var (type, answer) in news) _ed?.removeEventListener(type, answer);
        removeFromParent();
        base.dispose();
    }

    void slidePanels(bool isShown, float seconds)
    {
        _arePanelsHidden = !isShown;
        if (_currentTemplate == null || _currentTemplate == _templatePortrait) return;

        stopSliding();
        // In a wide window the panels stand far from its edge. They go together.
        var way = Math.Max(rightOf(_scoresPanel), rightOf(_requirementsPanel));
        _tweenScorePanel = slide(_scoresPanel, isShown, way, seconds);
        _tweenRequirementsPanel = slide(_requirementsPanel, isShown, way, seconds);
    }

    /// <summary>How far a panel has to go until nothing of it is seen.</summary>
    float rightOf(UIElement? panel) =>
        panel?.templateLayer == null ? 0 : panel.getBounds(this).right + placeOf(panel) - panel.x;

    /// <summary>Where the layout has it.</summary>
    float placeOf(UIElement panel)
    {
        var (present, y) = (panel.x, panel.y);
        updateLayerPositions(panel, panel.templateLayer!);
        var place = panel.x;
        (panel.x, panel.y) = (present, y);
        return place;
    }

    TweenLite? slide(UIElement? panel, bool isShown, float way, float seconds) => panel?.templateLayer == null
        ? null
        : TweenLite.to(panel, seconds, new TweenLiteVars()
            .prop("x", placeOf(panel) - (isShown ? 0 : way)).ease(isShown ? Linear.easeOut : Linear.easeNone));

    void stopSliding()
    {
        _tweenScorePanel?.kill();
        _tweenRequirementsPanel?.kill();
        (_tweenScorePanel, _tweenRequirementsPanel) = (null, null);
    }
}
