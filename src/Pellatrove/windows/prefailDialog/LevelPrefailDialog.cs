using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.assets;
using pellatrove.billing;
using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.fuuu;
using pellatrove.game.requirements;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.locale;
using pellatrove.quorlin.animation;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.prefailDialog;

/// <summary>Offers more moves to a player who has run out of them. Who refuses has lost the level.</summary>
public partial class LevelPrefailDialog : DialogWindowQuorlin
{
    public const string TRANSLATION_DOMAIN = "gameLoseDialog";

    const string BOSS = RequirementTypes.BOSS_FIGHT + "_";

    /// <summary>Seconds after opening in which nothing can be pressed by mistake.</summary>
    const float DELAY_BEFORE_TOUCH = 0.3f;

    /// <summary>Between missing goals, and the room that they all share.</summary>
    const float GOALS_GAP = 20, GOALS_WIDTH = 332, GOALS_HEIGHT = 92;

    /// <summary>The height that they take in the layout.</summary>
    const float GOALS_ROOM = 128;

    [Injected] protected BillingApi _billingApi;
    [Injected] protected RewardEffectsLayer _rewardsLayer;
    [Injected] protected IInjector _injector;

    [Element("PopupCanvas")] protected DisplayObjectContainer _canvas;
    [Element("PopupCanvas.PopupBg")] protected DisplayObject _panel;

    [Element("PopupCanvas.UncompleteItemsBlock")] protected DisplayObjectContainer _uncompleteItemsBlock;
    [Element("PopupCanvas.UncompleteItemsBlock.tfItemLeft")] protected TextField? _tfItemLeft;
    [Element("PopupCanvas.UncompleteItemsBlock.ContainerItems")] protected DisplayObjectContainer _containerUncompleteItems;
    [Element("PopupCanvas.ContainerAnim")] protected DisplayObjectContainer _containerAnim;

    /// <summary>Only its height counts.</summary>
    [Element("PopupCanvas.SaleBlockSize")] protected DisplayObject _saleBlockSize;

    protected LevelState _state;
    protected LevelCounter _counter;
    protected List<LevelRequirement> _requirements;
    protected StarsDataSource _starsData;
    protected FuuuChecker _fuuuChecker;
    protected StartBoosterDataSource? _startBoosters;
    protected GameConfig _config;

    /// <summary>None when the player has never ended this level.</summary>
    protected UserLevel? _userLevel;

    protected int _level;
    protected string _area;
    protected RigwellAnimationClip? _armatureObj;

    /// <summary>The dialog's place with the sale, once there is a layout, and without it.</summary>
    protected float? _yOld;
    protected float _yWithoutAction;

    public LevelPrefailDialog() => useLayout(getTemplateLandscapeName(), getTemplatePortraitName());

    /// <summary>The profile may have been replaced since the dialog opened.</summary>
    protected User _user => _repository.user;
    protected TextField _tfItemLeftOnlyText => _tfTitle;

    public virtual string getTemplateLandscapeName() => "PopupPrefail_landscape.json";
    public virtual string getTemplatePortraitName() => "PopupPrefail_portrait.json";
    public virtual string getArmatureName() => "AnimationPrefail";
    public virtual string getAnimationName() => "AnimPrefail";

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = "LevelResultsLose";
        addPersonage();
    }

    public virtual void addPersonage()
    {
        _armatureObj = AssetManager.common?.createRigwellAnimationClip(getArmatureName());
        if (_armatureObj == null) return;

        _armatureObj.gotoAndPlay(getAnimationName());
        _containerAnim.addChild(_armatureObj);
    }

    // Opening

    public override void initialize()
    {
        var level = (LevelPrefailWindowParams)_params!;
        (_state, _counter, _requirements) = (level.state, level.counter, level.requirements);
        (_starsData, _fuuuChecker, _startBoosters) = (level.starsData, level.fuuuChecker, level.startBoosters);
        hideWhileLoadData();
        _config = _repository.gameConfig;
        _level = _state.getLevel();
        _area = Analytics.areaLevel(_level);
        setTexts();
        setContent();
    }

    public virtual void setTexts()
    {
        _tfItemLeft?.text = text("txtDescriptionSuper");
        _tfItemLeftOnlyText.text = text("txtDescription");
        _tfTitleSale.text = text("action");
        _buttonFreeAction.label = text("free");
    }

    public virtual void setContent()
    {
        _userLevel = _user.findLevel(_level);
        _rewardsLayer.showCoinsAndLifes(true, true, true);
        checkAction();
        setFuuu(_fuuuChecker.isFuuu(), _fuuuChecker.fuuuList());
        _repository.soundManager.playJingle(Sounds.OUT_OF_MOVES_JINGLE);
        setLots();
        _repository.addEventListener(UserEvent.UPDATED, userUpdateHandler);
    }

    public override void openTween()
    {
        if (!_isActionShow) y = _yWithoutAction;
        base.openTween();
    }

    public override void completeTweenOpen()
    {
        base.completeTweenOpen();
        touchable = false;
        if (_isActionShow) _repository.soundManager.playSound(Sounds.SALE_SHOW);
        if (_currentVideoButton != null) CategoryInterface.buttonGenerateDialog("generated_" + _currentVideoButton, _area);
        Delayed.call0(DELAY_BEFORE_TOUCH, enableTouch);
    }

    public virtual void enableTouch() => touchable = true;

    /// <summary>The layout has put the dialog into the middle: the room of a sale that isn't there is shared out.</summary>
    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        _yOld ??= y;
        _saleBlockSize.touchable = false;
        _yWithoutAction = _yOld.Value + _saleBlockSize.height / 2 - 50;
        y = _isActionShow ? _yOld.Value : _yWithoutAction;
        fit(_containerUncompleteItems, GOALS_WIDTH, GOALS_HEIGHT);
        fit(_containerSaleItems, SALE_WIDTH, SALE_HEIGHT);
        if (!_uncompleteItemsBlock.visible) closeUp();
    }

    /// <summary>The dialog becomes shorter by the place of the missing goals.</summary>
    void closeUp()
    {
        foreach (var part in _canvas.children) part.y += part.y > _uncompleteItemsBlock.y ? -GOALS_ROOM / 2 : GOALS_ROOM / 2;
        _panel.height -= GOALS_ROOM;
    }

    // What is missing

    /// <summary>Shows a player who was near the goals how near; in a boss fight, the boss alone.</summary>
    public virtual void setFuuu(bool isFuuu, List<FuuuLeftData> list)
    {
        _uncompleteItemsBlock.visible = isFuuu;
        if (!isFuuu)
        {
            closeUp();
            return;
        }

        var boss = getRequirement(list, BOSS);
        var x = 0f;
        foreach (var left in boss != null ? [boss] : list)
        {
            var item = boss != null ? new BossAnimatedRequirementCount() : new AnimatedRequirementCount();
            item.setContent(left.count, left.id);
            item.x = x;
            _containerUncompleteItems.addChild(item);
            x += item.width + GOALS_GAP;
        }
        _containerUncompleteItems.alignPivot("center", "center");
        fit(_containerUncompleteItems, GOALS_WIDTH, GOALS_HEIGHT);
    }

    public virtual FuuuLeftData? getRequirement(List<FuuuLeftData> list, string requirement) =>
        list.Find(left => left.id == requirement);

    // Refusing

    public override void onCloseClick(Event? @event)
    {
        if (_closed || !touchable) return;

        CategoryInterface.buttonClickDialog("btnClose" + getVideoLotName(), _area);
        _userLevel?.availableSeeAdv = true;
        _updateUserFromAction = false;
        _currentClickedBonus = null;
        close();
        _dialogManager!.ed.dispatchEvent(new GameEvent(GameEvent.LOSE));
    }

    public override void updateVisibility(bool visible)
    {
        base.updateVisibility(visible);
        _rewardsLayer.showCoinsAndLifes(visible, visible, visible);
    }

    public override void close()
    {
        _buttonClose.removeEventListener(Event.TRIGGERED, onCloseClick);
        _rewardsLayer.showCoinsAndLifes(false, false, false);
        base.close();
    }

    public override void dispose()
    {
        Delayed.killCallsTo(enableTouch);
        _repository.removeEventListener(UserEvent.UPDATED, userUpdateHandler);
        removeButtonListeners();
        stopWaitingForMoves();
        _rewardsLayer?.removeFromParent(dispose: true);
        base.dispose();
    }

    /// <summary>As many things as there are find room side by side.</summary>
    static void fit(DisplayObjectContainer things, float width, float height = float.MaxValue)
    {
        if (things.numChildren == 0) return;

        things.scaleX = things.scaleY = 1;
        things.scaleX = things.scaleY = Math.Min(1, Math.Min(width / things.width, height / things.height));
    }

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);
}
