using com.morvane.pellatrove.analytics;
using com.morvane.pellatrove.analytics.commands;
using injection;
using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.requirements;
using pellatrove.locale;
using pellatrove.social.fb;
using pellatrove.sound;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.field.quorlinImp.items;
using pellatrove.windows.@base;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Shows what a level asks for, and begins it.</summary>
public class LevelStartDialog : DialogWindowWithTopList
{
    public const string TRANSLATION_DOMAIN = "gameStartDialog";

    /// <summary>The words of reports for 0 to 3 stars.</summary>
    public static readonly string[] ANALYTIC_STARS = ["New", "Bronze", "Silver", "Gold"];

    const float FIRST_STAR = 0.1f, NEXT_STAR = 0.25f;

    [Element("PopupCanvas.tfSelectBooster")] protected TextField? _tfSelectBooster;
    [Element("PopupCanvas.ContainerGoalsItems")] protected DisplayObjectContainer _containerGoalsItems;
    [Element("PopupCanvas.ButtonPlay")] protected UIButton _buttonPlay;
    [Element("PopupCanvas.tfShare")] protected TextField? _tfShare;
    [Element("PopupCanvas.CheckboxShare")] protected UIShareCheckBox? _cbShare;

    protected int _level;
    protected string _levelLabel = "";
    protected Action? _playCallback;
    protected List<LevelRequirement> _requirements = [];
    protected StartBoosterDataSource? _startBoosters;

    public LevelStartDialog() => useLayout(getTemplateLandscapeName(), getTemplatePortraitName());

    public virtual string getTemplateLandscapeName() => "levelStartDialog_landscape.json";
    public virtual string getTemplatePortraitName() => "levelStartDialog_portrait.json";

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = "LevelStart";
        _buttonPlay.addEventListener(Event.TRIGGERED, onPlay);
        if (_tfShare == null) return;

        _cbShare!.@checked = _cbShare.visible = _tfShare.visible = false;
    }

    public override void initialize()
    {
        var level = (LevelStartWindowParams)_params!;
        (_level, _playCallback) = (level.level, level.callback);
        (_requirements, _startBoosters) = (level.requirements, level.startBoosters);
        var record = _repository.user.findLevel(_level);
        _levelLabel = record?.name ?? UserLevel.idToName(_level);
        if (record != null) sendAnalytics(record.level, record.star);

        setTranslations();
        addIconToContainer();
        setFriendsTop();
        Delayed.call0(delayBeforeplayStarsAnimation(), playStarsAnimation);
        Delayed.call0(delayBeforeOpenFriendAnimation(), animateOpenFriendsPanel);
    }

    public static void sendAnalytics(int level, int star) =>
        Analytics.trackDesign(CategoryInterface.MAP_ICONS_LEVEL_OPEN + ANALYTIC_STARS[star], 1, Analytics.areaLevel(level));

    public virtual void setTranslations()
    {
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "levelLabel", [_levelLabel]);
        _buttonPlay.label = T.domainText(TRANSLATION_DOMAIN, "btnPlay");
        _tfSelectBooster?.text = T.domainText("common", "selectBoosters");
        _tfShare?.text = T.domainText(TRANSLATION_DOMAIN, "share");
    }

    public virtual void addIconToContainer() =>
        RequirementItemWithBack.showAll(_containerGoalsItems, _requirements, RequirementTypes.MOVES);

    public void setFriendsTop()
    {
        if (createFriendsTop() is { } panel) showFriends(panel, _level);
    }

    // What a game may add

    public virtual FriendsTopPanel? createFriendsTop() => null;
    public virtual StartBoosterTile? getBoosterTile(string booster) => null;
    public virtual void setStartBoosters() { }

    /// <summary>In seconds.</summary>
    public virtual float delayBeforeplayStarsAnimation() => 0;

    // The stars that the player has

    public virtual void playStarsAnimation()
    {
        for (var star = 1; star <= _repository.user.getLevelStar(_level); star++)
            Delayed.call1(FIRST_STAR + NEXT_STAR * (star - 1), animateStar, star);
    }

    public virtual void animateStar(int index)
    {
        addStar(index);
        _dialogManager!.soundManager.playJingle(Sounds.STARS[index]);
    }

    // Buttons

    public virtual void onPlay(Event @event)
    {
        if (_closed) return;

        CategoryInterface.buttonClickDialog("btnPlay", Analytics.areaLevel(_level));
        if (_repository.user.lives is { lives: < 1, hasUnlimitedLife: false })
        {
            callShopLifeDialog();
            return;
        }
        _dialogManager!.ed.dispatchEvent(new AnalyticsEvent(AnalyticsEvent.MAP_FPS, _level));
        if (_cbShare is { @checked: true }) StoryUtils.playLevel(_level);
        _repository.user.lastPlayLevel = _level;
        _playCallback?.Invoke();
        _buttonPlay.removeEventListener(Event.TRIGGERED, onPlay);
        animateCloseFriendsPanel();
    }

    /// <summary>This dialog stays below, to go on afterwards.</summary>
    public virtual void callShopLifeDialog() =>
        _dialogManager!.createWindow(DialogList.SHOP_LIFE, new BuyLifesWindowParams(null), top: true);

    public override void onCloseClick(Event? @event)
    {
        if (!_closed) animateCloseFriendsPanel();
    }

    public override void dispose()
    {
        Delayed.killCallsTo(playStarsAnimation);
        Delayed.killCallsTo(animateStar);
        base.dispose();
    }
}
