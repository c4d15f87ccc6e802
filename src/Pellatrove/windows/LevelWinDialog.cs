using System.Globalization;
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.domain.top;
using pellatrove.game;
using pellatrove.game.data;
using pellatrove.game.requirements;
using pellatrove.locale;
using pellatrove.quorlin.animation;
using pellatrove.social;
using pellatrove.social.fb;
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

/// <summary>Reports a won level, and shows its stars and score.</summary>
public partial class LevelWinDialog : DialogWindowWithTopList
{
    public const string TEMPLATE_NAME_LANDSCAPE = "levelWinDialog_landscape.json";
    public const string TEMPLATE_NAME_PORTRAIT = "levelWinDialog_portrait.json";
    public const string TRANSLATION_DOMAIN = "gameWinDialog";

    const float FIRST_STAR = 0.2f, NEXT_STAR = 0.5f;

    [Injected] protected LevelTopHelper _levelTopHelper;

    [Element("PopupCanvas.ButtonPlay")] protected UIButton _buttonPlay;
    [Element("PopupCanvas.tfScoreTitle")] protected TextField _tfScoreTitle;
    [Element("PopupCanvas.tfScore")] protected TextField _tfScore;

    /// <summary>The button's place when nothing can be shared.</summary>
    [Element("PopupCanvas.ContainerBtn")] protected DisplayObject? _containerWithoutShare;

    [Element("PopupCanvas.tfShare")] protected TextField _tfShare;
    [Element("PopupCanvas.CheckboxShare")] protected UIShareCheckBox _cbShare;
    [Element("PopupCanvas.ContainerWinAnim")] protected DisplayObjectContainer _containerAnimation;

    protected int _level;
    protected LevelState _state;
    protected StarLevel _star;
    protected int _finalScore;
    protected LevelCounter _counter;
    protected List<LevelRequirement> _requirements;
    protected StarsDataSource _starsData;
    protected string _area;

    // What the player had before this game.
    protected int _previousStarLevel, _lastBestScore;

    /// <summary>A friend who was just overtaken.</summary>
    protected BestResultWindowParams? _friendDialogData;

    protected RigwellAnimationClip? _armatureObj;
    protected FriendsTopPanel? _topPanel;

    /// <summary>The server has answered.</summary>
    protected bool _isDialogReady;

    public LevelWinDialog() => useLayout(getTemplateLandscapeName(), getTemplatePortraitName());

    /// <summary>The profile may have been replaced since the dialog opened.</summary>
    protected User _user => _repository.user;

    static bool canShare => SocialApi.getInstance().isLoginedIn;

    public virtual string getTemplateLandscapeName() => TEMPLATE_NAME_LANDSCAPE;
    public virtual string getTemplatePortraitName() => TEMPLATE_NAME_PORTRAIT;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = "LevelResults";
        hideWhileLoadData();
        _buttonPlay.addEventListener(Event.TRIGGERED, onPlayClick);
        _tfTitle.text = text("txtTitle");
        _tfScoreTitle.text = T.capitals(text("txtDoneMessage"));
        _tfShare.text = text("share");
        _buttonPlay.label = text("btnOk");
        _cbShare.@checked = true;
        if (!canShare && _containerWithoutShare != null) _cbShare.@checked = _cbShare.visible = _tfShare.visible = false;
    }

    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        if (!canShare && _containerWithoutShare is { } place) _buttonPlay.setPosition(place.x, place.y);
    }

    public override void initialize()
    {
        var result = (LevelWinWindowParams)_params!;
        (_state, _star, _finalScore) = (result.state, result.star, result.finalScore);
        (_counter, _requirements, _starsData) = (result.counter, result.requirements, result.starsData);
        _level = _state.getLevel();
        _area = Analytics.areaLevel(_level);
        (_previousStarLevel, _lastBestScore) = (_user.getLevelStar(_level), bestScore());
        sendLevelComplete();
    }

    public override void showComleteLoadData()
    {
        base.showComleteLoadData();
        _isDialogReady = true;
        initFriendsTopPanel();
        showStarsAnimation();
        Delayed.call0(delayBeforeOpenFriendAnimation(), animateOpenFriendsPanel);
    }

    // The stars of this game

    public virtual void showStarsAnimation()
    {
        _state.tutorialFinish();
        for (var star = 1; star <= _star.value; star++) Delayed.call1(FIRST_STAR + NEXT_STAR * (star - 1), animateStar, star);
        _tfScore.text = _finalScore.ToString(CultureInfo.InvariantCulture);
    }

    public virtual void animateStar(int index)
    {
        addStar(index);
        _repository.soundManager.playJingle(Sounds.STARS[index]);
    }

    // Buttons

    public virtual void onPlayClick(Event @event)
    {
        if (!_isDialogReady) return;

        _buttonPlay.removeEventListener(Event.TRIGGERED, onPlayClick);
        CategoryInterface.buttonClickDialog("btnOk", _area);
        if (_cbShare.@checked) Postings.getInstance().postWinLevel(_user.findLevel(_level)!, _finalScore, _area, _star, bossLevel: false);
        onClose();
    }

    public override void onCloseClick(Event? @event)
    {
        if (_closed || !_isDialogReady) return;

        CategoryInterface.buttonClickDialog("btnClose", _area);
        onClose();
    }

    /// <summary>Leaves the level, or lets the next dialog do so.</summary>
    public virtual void onClose()
    {
        if (!_isDialogReady) return;

        _isDialogReady = false;
        _buttonClose?.removeEventListener(Event.TRIGGERED, onCloseClick);
        _buttonPlay.removeEventListener(Event.TRIGGERED, onPlayClick);
        Delayed.killCallsTo(animateStar);
        _repository.dispatchUserUpdate();
        lookForOvertaken();
        if (_friendDialogData?.friendInfo != null) _dialogManager!.createWindow(DialogList.BEST_RESULT_DIALOG, _friendDialogData);
        else _state.finishState();
        animateCloseFriendsPanel();
    }

    public override void close()
    {
        Delayed.killCallsTo(animateStar);
        Delayed.killCallsTo(close);
        base.close();
    }

    int bestScore() => _user.findLevel(_level)?.scores ?? 0;

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);
}
