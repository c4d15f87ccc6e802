using corvant;
using corvant.data;
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.graphics.wrapperAnimators;
using pellatrove.state;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.ui.menu;
using pellatrove.windows.dialogManager;
using quorlin.display;
using vantex.events;

namespace pellatrove.graphics.layers;

/// <summary>Flies rewards from dialogs to the panels of the player's lives and coins, which it shows above them.</summary>
/// <remarks>It is on the screen only while it has something to show. The end of every flight sends "complete_reward".</remarks>
public abstract partial class RewardEffectsLayer : UIOrientation
{
    public const string COMPLETE = "complete_reward";
    public const string TEMPLATE_LANDSCAPE = "templateResources_landscape.json";
    public const string TEMPLATE_PORTRAIT = "templateResources_portrait.json";

    /// <summary>Seconds.</summary>
    public const double PANEL_FADE_TIME = 0.5;

    /// <summary>The panels above a dialog come and go as quickly as the dialog itself.</summary>
    const float DIALOG_FADE_TIME = 0.3f;

    [Element("PanelAddLifes")] protected LifesPanelQuorlin _lifesPanel;
    [Element("PanelAddCoins")] protected CoinsPanelQuorlin _coinsPanel;
    [Injected] protected DialogManager _dialogManager;

    protected TemplateData _templateLandscape, _templatePortrait;

    /// <summary>Where the pictures of rewards are.</summary>
    protected readonly AtlasArray _iconsAtlases = AtlasManager.dialogAtlases;

    protected readonly List<BezierAnimator> _animations = [], _particleAnimations = [];

    /// <summary>Panels that are seen anyway: no flight fades them.</summary>
    protected readonly HashSet<DisplayObject> _visibleTargets = [];

    /// <summary>The panels stay when a flight has ended.</summary>
    protected bool _isShowPanelAlways;

    protected bool _isManualCorrectionDisabled;

    bool _isFlying;

    /// <summary>Only one of the panels is above the dialog, in the middle. On the map each lies over the map's own.</summary>
    bool _isAlone;

    protected RewardEffectsLayer()
    {
        setAtlases(AtlasManager.uiAtlases);
        autoScale = true;
        arrange();
    }

    public virtual LifesPanelQuorlin lifesPanel => _lifesPanel;

    static DisplayObjectContainer layer => ApplicationLayers.getInstance().dialogLayerTop;

    public override TemplateData getTemplateSocialLandscape() => _templateLandscape;
    public override TemplateData getTemplateSocialPortrait() => _templatePortrait;

    /// <summary>Chooses the layouts, which may depend on the screen.</summary>
    public virtual void initTemplates() => setTemplates(TEMPLATE_LANDSCAPE, TEMPLATE_PORTRAIT);

    /// <summary>Every layout brings all panels, and none is to be seen before something flies to it.</summary>
    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        hideAll();
    }

    public virtual void hideAll()
    {
        foreach (var panel in children) panel.alpha = 0;
    }

    /// <summary>Each dialog has a layer of its own, which it takes along.</summary>
    public override void dispose()
    {
        removeEventListeners(COMPLETE);
        if (_isFlying) forceComplete();
        foreach (var panel in children) Delayed.killTweensOf(panel);
        Delayed.killTweensOf(this);
        base.dispose();
    }

    /// <summary>Flights don't fit a new layout: they end at once.</summary>
    public override void onResize(Event? e)
    {
        if (parent == null) return;

        // What flies lies among them, and several may have one name.
        var alphas = children.Where(static panel => panel.name != "").DistinctBy(static panel => panel.name)
            .ToDictionary(static panel => panel.name, static panel => panel.alpha);
        arrange();
        if (_isShowPanelAlways)
            foreach (var panel in children)
                if (alphas.TryGetValue(panel.name, out var alpha)) panel.alpha = alpha;
        if (_animations.Count > 0) forceComplete();
    }

    // Panels above a dialog

    /// <summary>Shows the panels without any reward.</summary>
    public virtual void showCoinsAndLifes(bool isShow, bool isShowLifes, bool isShowCoins, bool hideAddButtons = false)
    {
        _isShowPanelAlways = isShow;
        if (!isShow)
        {
            fadeOut();
            return;
        }
        _isAlone = isShowLifes != isShowCoins && _repository.currentStateName != GameState.MAP_STATE;
        arrange();
        hideAll();
        if (parent == null) alpha = 0;
        layer.addChild(this);
        fadeTo(1);
        if (isShowLifes) show(_lifesPanel);
        if (isShowLifes && hideAddButtons) _lifesPanel.hideButton();
        if (isShowCoins) show(_coinsPanel);
        // What isn't seen takes no clicks.
        (_lifesPanel.touchable, _coinsPanel.touchable) = (isShowLifes, isShowCoins);
        touchable = true;
        disableBoostersButtons();
    }

    /// <param name="rewardParams">Still on their way: the numbers don't hold them yet.</param>
    public virtual void updatePanels(List<RewardAnimationData>? rewardParams)
    {
        arrange();
        updateBoostersWithReward(rewardParams);
    }

    public virtual void disableManualCorrection(bool isDisable) => _isManualCorrectionDisabled = isDisable;

    // Each game has its own boosters

    public abstract void updateBoostersWithReward(List<RewardAnimationData>? rewardParams);
    public abstract void disableBoostersButtons();

    /// <summary>The booster has arrived.</summary>
    public abstract void updateBooster(RewardAnimationData reward);

    /// <summary>The panel to which a reward flies; none for rewards that don't fly.</summary>
    public virtual DisplayObject? getTarget(string? name) => name switch
    {
        Reward.TH_LIFE or Reward.TH_UNLIM_LIFE => _lifesPanel,
        "coin_one" or "coins" => _coinsPanel,
        _ => null,
    };

    protected void setTemplates(string landscape, string portrait) =>
        (_templateLandscape, _templatePortrait) =
            (UITemplateManager.screenTemplate(landscape), UITemplateManager.screenTemplate(portrait));

    void arrange()
    {
        initTemplates();
        base.onResize(null);
        if (_isAlone) _lifesPanel.x = _coinsPanel.x = (_lifesPanel.x + _coinsPanel.x) / 2;
    }

    void show(DisplayObject panel)
    {
        _visibleTargets.Add(panel);
        panel.alpha = 1;
    }

    /// <summary>In the end they leave the screen.</summary>
    void fadeOut()
    {
        touchable = false;
        fadeTo(0);
    }

    void fadeTo(float opacity)
    {
        Delayed.killTweensOf(this);
        TweenLite.to(this, DIALOG_FADE_TIME, new TweenLiteVars().prop("alpha", opacity).onComplete(() =>
        {
            if (alpha == 0) removeFromParent();
        }));
    }
}
