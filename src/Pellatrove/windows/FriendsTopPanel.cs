using injection;
using pellatrove.domain.top;
using pellatrove.graphics;
using pellatrove.locale;
using pellatrove.social;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.text;
using vantex.errors;
using BusEvent = vantex.events.Event;
using Event = quorlin.events.Event;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove.windows;

/// <summary>The results of the player's friends in a level, beside the dialogs about it.</summary>
public class FriendsTopPanel : UIOrientation
{
    public const int TYPE_DEFAULT = 0, TYPE_BOSS = 1, TYPE_HARD = 2;

    /// <summary>No level yet.</summary>
    const int NONE = -1;

    /// <summary>By how much the panel's picture goes on below its frame.</summary>
    const float SHADOW = 5;

    public const string TRANSLATION_DOMAIN = "gameStartDialog_friendsTop";

    static readonly string[] TEMPLATES_LANDSCAPE =
        ["topList_landscape.json", "topListBoss_landscape.json", "topListHard_landscape.json"];

    static readonly string[] TEMPLATES_PORTRAIT = ["topList_portrait.json", "topListBoss_portrait.json", "topListHard_portrait.json"];

    [Injected] protected LevelTopHelper _levelTopHelper;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected IInjector _injector;

    [Element("ButtonInvite")] protected UIButton _buttonInvite;
    [Element("ButtonInvite.tfLabel")] protected TextField _inviteTfLabel;
    [Element("ButtonFbConnect")] protected UIFBConnectButton? _buttonFBConnect;
    [Element("tfConnect")] protected TextField? _tfConnect;
    [Element("UsersTopBg")] protected DisplayObject? _usersTopBg;
    [Element("TopListBg")] protected DisplayObject? _topListBg;
    [Element("TopListBossBg")] protected DisplayObject? _topListBossBg;
    [Element("TopListHardBg")] protected DisplayObject? _topListHardBg;

    protected readonly List<FriendTopItem> _friends = [];
    protected List<FriendTopData>? _topList;
    protected readonly int _type;
    protected int _level = NONE;
    protected DialogWindowWithTopList? _dialog;
    protected readonly TemplateData _templateLandscape, _templatePortrait;

    public FriendsTopPanel(int type = TYPE_DEFAULT)
    {
        _type = type;
        setAtlases(AtlasManager.dialogAtlases);
        _templateLandscape = UITemplateManager.dialogTemplate(getTemplateLandscape());
        _templatePortrait = UITemplateManager.dialogTemplate(getTemplatePortrait());
        onResize(null);
    }

    static bool hasNetwork => SocialApi.getInstance().network != null;

    public virtual string getTemplateLandscape() => TEMPLATES_LANDSCAPE[_type];
    public virtual string getTemplatePortrait() => TEMPLATES_PORTRAIT[_type];
    public override TemplateData getTemplateSocialLandscape() => _templateLandscape;
    public override TemplateData getTemplateSocialPortrait() => _templatePortrait;

    /// <summary>The layout has places for as many.</summary>
    public virtual int maxFriendsCount() => 6;

    public virtual void setDialog(DialogWindowWithTopList dialog) => _dialog = dialog;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _buttonInvite.label = T.domainText(TRANSLATION_DOMAIN, "btnAsk");
        _buttonInvite.addEventListener(Event.TRIGGERED, onInviteButtonClick);
    }

    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        updateFacebookLoginButton();
        fitToResults();
    }

    public override void onPostResize(int width, int height)
    {
        foreach (var ground in new[] { _topListBg, _topListBossBg, _topListHardBg }) ground?.touchable = false;
        fitToResults();
    }

    /// <summary>Who isn't logged in on a phone is asked to, in the place of inviting friends.</summary>
    public virtual void updateFacebookLoginButton()
    {
        var canConnect = _buttonFBConnect != null && hasNetwork && ApplicationConfig.getInstance().isMobile
            && !SocialApi.getInstance().isLoginedIn;
        _buttonFBConnect?.visible = canConnect;
        if (canConnect)
        {
            _buttonFBConnect!.setLogInOutParameters(true, false);
            _buttonFBConnect.setConnectDialogCloseCallback(onFacebookConnectDialogClosed);
        }
        _buttonInvite.visible = !canConnect && hasNetwork;
        if (_tfConnect == null) return;

        _tfConnect.visible = canConnect;
        if (canConnect) _tfConnect.text = T.domainText("common", "textLoginFBForProgress");
        _usersTopBg?.visible = !canConnect;
    }

    /// <summary>Asks for the results in a level.</summary>
    public virtual void initFriends(int level)
    {
        _level = level;
        _ed.addEventListener(GameEvent.CURRENT_TOP_UPDATED, topUpdateHandler);
        _levelTopHelper.makeTopForLevel(level, maxFriendsCount());
    }

    public virtual void topUpdateHandler(BusEvent @event)
    {
        _topList = ((GameEvent)@event).data as List<FriendTopData>;
        updateAvatars();
    }

    public virtual void updateAvatars()
    {
        removeAndDisposeItems();
        for (var i = 0; i < Math.Min(_topList?.Count ?? 0, maxFriendsCount()); i++)
        {
            var (entry, item) = (_topList![i], createTopItem(_type));
            _injector.injectInto(item);
            item.setContent(entry.socialId, entry.scores, entry.place);
            addItem(item);
        }
        fitToResults();
    }

    public virtual FriendTopItem createTopItem(int type) => new(type);

    public virtual void addItem(FriendTopItem item)
    {
        _friends.Add(item);
        var place = "ContainerItem_" + _friends.Count;
        (getContainer(place) ?? throw new Error($"Can't find container '{place}'")).addChild(item);
    }

    public virtual void removeAndDisposeItems()
    {
        foreach (var item in _friends) item.removeFromParent(dispose: true);
        _friends.Clear();
    }

    public virtual void onInviteButtonClick(Event @event) =>
        SocialApi.getInstance().openFriendListDialog(new FriendsListParams { empty = false });

    public virtual void onFacebookConnectDialogClosed()
    {
        updateFacebookLoginButton();
        if (_level != NONE) initFriends(_level);
    }

    public virtual void onOpenAnimationCompleted() { }

    public override void dispose()
    {
        _ed?.removeEventListener(GameEvent.CURRENT_TOP_UPDATED, topUpdateHandler);
        removeAndDisposeItems();
        base.dispose();
    }

    /// <summary>Who plays without a network sees his own results, once there are some, in a panel for one.</summary>
    void fitToResults()
    {
        visible = hasNetwork || _friends.Count > 0;
        if (hasNetwork || _friends.Count != 1 || _topListBg is not { } ground) return;

        var own = getContainer("ContainerItem_1")!;
        var (side, top) = (own.x - ground.x, own.y - ground.y);
        (own.x, own.y, ground.x, ground.y) = (0, 0, -side, -top);
        (ground.width, ground.height) = (2 * side, 2 * top + SHADOW);
    }
}
