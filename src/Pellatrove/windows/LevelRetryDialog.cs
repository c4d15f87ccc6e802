using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.assets;
using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.fuuu;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.quorlin.animation;
using pellatrove.social;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>A lost level can be tried again. Who has no lives left can ask friends or watch a film for some.</summary>
public partial class LevelRetryDialog : DialogWindowWithTopList
{
    public const string TEMPLATE_NAME_LANDSCAPE = "levelLoseDialog_landscape.json";
    public const string TEMPLATE_NAME_PORTRAIT = "levelLoseDialog_portrait.json";
    public const string TRANSLATION_DOMAIN = "retryDialog";

    [Element("PopupCanvas.ButtonRetry")] protected UIButton _buttonRetry;
    [Element("PopupCanvas.ButtonAsk")] protected UIButton _buttonAsk;
    [Element("PopupCanvas.ButtonFbConnect")] protected UIFBConnectButton? _buttonFBConnect;
    [Element("PopupCanvas.tfSelectBooster")] protected TextField? _tfSelectBooster;
    [Element("PopupCanvas.ContainerAnim")] protected DisplayObjectContainer _containerAnim;

    protected RigwellAnimationClip? _armatureObj;
    protected int _level;
    protected LevelState _state;
    protected FuuuChecker _fuuuChecker;
    protected StartBoosterDataSource? _startBoosters;

    /// <summary>The server doesn't know yet that the level is lost.</summary>
    protected bool _sendEndLevel;

    /// <summary>The player leaves; otherwise he wants to try again.</summary>
    protected bool _clickClose;

    public LevelRetryDialog() => useLayout(getTemplateLandscapeName(), getTemplatePortraitName());

    /// <summary>The profile may have been replaced since the dialog opened.</summary>
    protected User _user => _repository.user;

    /// <summary>The first levels cost no life, nor does any while lives are unlimited.</summary>
    protected bool hasLostLife => _repository.stateManager?.currentState is LevelState { costsLife: true };

    /// <summary>The dialog still waits for the player's choice.</summary>
    bool isOpen => !_closed && touchable;

    public virtual string getTemplateLandscapeName() => TEMPLATE_NAME_LANDSCAPE;
    public virtual string getTemplatePortraitName() => TEMPLATE_NAME_PORTRAIT;

    // What a game may add

    /// <summary>The heart; empty for none.</summary>
    public virtual string getArmatureName() => "";
    public virtual string getAnimationName() => "";
    public virtual FriendsTopPanel getTopFriendsPanel() => new();

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = "LifeLoseDialog";
        _buttonAsk.addEventListener(Event.TRIGGERED, onAskClick);
        _buttonRetry.addEventListener(Event.TRIGGERED, onRetryClick);
        heartAnimation();
        setVideoButtons();
    }

    public virtual void heartAnimation()
    {
        if (getArmatureName() is not { Length: > 0 } name) return;

        _armatureObj = AssetManager.common?.createRigwellAnimationClip(name);
        if (_armatureObj == null) return;

        _armatureObj.gotoAndPlay(getAnimationName());
        if (hasLostLife) _repository.soundManager.playSound(Sounds.LIFE_LOOSE_JINGLE);
        _containerAnim.addChild(_armatureObj);
    }

    public override void initialize()
    {
        base.initialize();
        var lost = (LevelLoseWindowParams)_params!;
        (_state, _sendEndLevel, _fuuuChecker, _startBoosters) = (lost.state, lost.sendEndLevel, lost.fuuuChecker, lost.startBoosters);
        _level = _state.getLevel();
        setFriendsTop();
        showLives(true);
        _repository.addEventListener(UserEvent.UPDATED, onLifesUpdated);
        _repository.addEventListener(UserEvent.LIFE_TIME_CHANGED, onLifesUpdated);
        onCheckVideoAvailability();
        setTexts();
        Delayed.call0(delayBeforeOpenFriendAnimation(), animateOpenFriendsPanel);
    }

    public virtual void setTexts()
    {
        _buttonAsk.label = T.domainText(TRANSLATION_DOMAIN, "btnAsk");
        _buttonRetry.label = T.domainText(TRANSLATION_DOMAIN, "btnReplay");
        _tfTitle?.text = T.domainText("gameStartDialog", "levelLabel", [UserLevel.idToName(_level)]);
        _tfSelectBooster?.text = T.domainText("common", "selectBoosters");
    }

    public virtual void setFriendsTop() => showFriends(getTopFriendsPanel(), _level);

    // Trying again

    public virtual void onRetryClick(Event @event)
    {
        if (!isOpen) return;

        report("btnRetry");
        _clickClose = false;
        if (_sendEndLevel) sendLevelEnd(onLevelEndNetworkErrorRetry, onLevelEndNetworkErrorCancel);
        else checkReplay();
    }

    /// <summary>Each attempt takes a life.</summary>
    public virtual void checkReplay()
    {
        if (_user.lives is { lives: < 1, hasUnlimitedLife: false }) callShopLifeDialog();
        else buyLiveSuccessCallback();
    }

    public virtual void callShopLifeDialog() =>
        _dialogManager!.createWindow(DialogList.SHOP_LIFE, new BuyLifesWindowParams(buyLiveSuccessCallback), top: true);

    public virtual void buyLiveSuccessCallback()
    {
        if (_dialogManager!.isWindowOpened(DialogList.SHOP_LIFE)) _dialogManager.closeWindow(DialogList.SHOP_LIFE);
        _state.replayState();
        animateCloseFriendsPanel();
    }

    public virtual void onAskClick(Event @event)
    {
        report("btnAsk");
        SocialApi.getInstance().openFriendListDialog(new FriendsListParams { empty = true, requestId = Reward.TH_LIFE });
    }

    // Leaving

    public override void onCloseClick(Event? @event)
    {
        if (!isOpen) return;

        report("btnClose");
        _clickClose = true;
        if (_sendEndLevel) sendLevelEnd(null, null);
        else leave();
    }

    void leave()
    {
        _state.finishState();
        animateCloseFriendsPanel();
    }

    /// <summary>Comes twice: the next screen closes all dialogs, and then the friends' panel has gone.</summary>
    public override void close()
    {
        if (!_closed) showLives(false);
        base.close();
    }

    // The server

    void sendLevelEnd(System.Action<MethodQueueNode>? onRetry, System.Action<MethodQueueNode>? onReject)
    {
        _dialogManager!.setWaitScreenVisible(true);
        var report = Methods.makeLevelEnd(_level, scores: 0, star: 0, completed: false, ApplicationConfig.getInstance().testAB);
        if (onRetry != null) report.setOnNetworkErrorHandlers(onRetry, onReject);
        ApiConnector.getInstance().call(report, LevelCloseCallback);
    }

    public virtual void onLevelEndNetworkErrorRetry(MethodQueueNode node) =>
        ApiConnector.getInstance().call(node.method, LevelCloseCallback);

    public virtual void onLevelEndNetworkErrorCancel(MethodQueueNode node)
    {
        node.method.clearOnNetworkErrorHandlers();
        _dialogManager!.setWaitScreenVisible(false);
        onCloseClick(null);
    }

    /// <summary>After an error the player may press again.</summary>
    public virtual void LevelCloseCallback(ValueMap data)
    {
        _dialogManager!.setWaitScreenVisible(false);
        if (data.ContainsKey("error"))
        {
            Cc.errorch("LevelLoseDialog", "end level data error");
            return;
        }
        _sendEndLevel = false;
        _user.updateData(data.response());
        if (_clickClose) leave();
        else checkReplay();
    }

    public override void updateVisibility(bool visible)
    {
        base.updateVisibility(visible);
        if (!_closed) showLives(visible);
    }

    public override void dispose()
    {
        Delayed.killTweensOf(getElement("PopupCanvas.ButtonAsk.LifesIcon"));
        stopLives();
        base.dispose();
    }

    void report(string button) => CategoryInterface.buttonClickDialog(button + getVideoLotName(), Analytics.areaLevel(_level));
}
