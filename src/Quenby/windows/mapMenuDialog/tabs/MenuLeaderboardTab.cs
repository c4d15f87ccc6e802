using System.Globalization;
using com.morvane.pellatrove.analytics;
using corvant;
using injection;
using pellatrove;
using pellatrove.domain.top;
using pellatrove.game.data;
using pellatrove.locale;
using pellatrove.net;
using pellatrove.quorlin.images;
using pellatrove.social;
using pellatrove.social.fb;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.menu;
using pellatrove.windows;
using pellatrove.windows.dialogManager.dialogWindowParams;
using pellatrove.windows.mapMenuDialog.tabs;
using quorlin.display;
using quorlin.events;
using quorlin.text;
using BusEvent = vantex.events.Event;

namespace quenby.windows.mapMenuDialog.tabs;

/// <summary>The player among the friends, and among all players of the week.</summary>
public partial class MenuLeaderboardTab : BaseMenuTab, ILeaderboardTab
{
    public const string TRANSLATION_DOMAIN = "leaderboardDialog";
    public const string TEMPLATE_SOC = "LeaderboardBlock_social.json";
    public const string TEMPLATE_MOB = "LeaderboardBlock_mob_portrait.json";
    public const string TEMPLATE_MOB_16x9 = "LeaderboardBlock_mob_landscape.json";

    const double PHOTO_SIZE = 100;

    [Element("tfTitle")] protected TextField _tfTitle;

    // One of each pair is seen.
    [Element("ButtonFriends")] protected UIButton _buttonFriends;
    [Element("ButtonFriends_selected")] protected UIButton _buttonFriendsSelected;
    [Element("ButtonTop")] protected UIButton _buttonTop;
    [Element("ButtonTop_selected")] protected UIButton _buttonTopSelected;

    // In the place of a list that can't be had.
    [Element("NoMailBlock")] protected DisplayObject _noFriendsBlock;
    [Element("NoMailBlock.tfNoMail")] protected TextField _txtEmpty;
    [Element("NoMailBlock.ButtonInvite")] protected UIButton _buttonInvite;
    [Element("ButtonFbConnect")] protected UIFBConnectButton _buttonFBConnect;
    [Element("tfConnect")] protected TextField _tfConnect;

    // The player's own place.
    [Element("PlayerPosition")] protected DisplayObjectContainer _positionPanel;
    [Element("PlayerPosition.PositionUp")] protected DisplayObject _positionUp;
    [Element("PlayerPosition.PositionUp.tfPlace")] protected TextField _positionUpLabel;
    [Element("PlayerPosition.PositionDown")] protected DisplayObject _positionDown;
    [Element("PlayerPosition.PositionDown.tfPlace")] protected TextField _positionDownLabel;
    [Element("PlayerPosition.Avatar.ContainerAvatar")] protected DisplayObjectContainer _containerAvatar;
    [Element("PlayerPosition.tfPlace")] protected TextField _tfPlace;
    [Element("PlayerPosition.tfName")] protected TextField _tfName;
    [Element("PlayerPosition.tfStarsCount")] protected TextField _tfStarsCount;
    [Element("PlayerPosition.tfPointsCount")] protected TextField _tfPointsCount;
    [Element("PlayerPosition.ButtonShare")] protected UIButton _buttonShare;

    protected readonly LeaderboardTopHelper _world = LeaderboardTopHelper.getInstance();
    protected readonly GameTopHelper _friends = GameTopHelper.getInstance();
    protected readonly ISocialApi _social = SocialApi.getInstance();

    /// <summary>Whose place is shown; none when the player has none.</summary>
    protected LeaderboardUser? _user;

    /// <summary>All players are listed, and not the friends.</summary>
    protected bool _topSelected;
    protected bool _initialized, _opened;

    /// <summary>The player has seen this list, and so what has changed there.</summary>
    protected bool _friendsShown, _topShown;

    // For reports: when the page opened, and the parts of both lists that the player has seen.
    protected double _analitycsTime;
    protected int _analitycsPercentTop, _analitycsPercentFriends;

    public MenuLeaderboardTab() => onResize(null);

    public override TemplateData? getTemplateSocialLandscape() => layout(TEMPLATE_SOC);
    public override TemplateData? getTemplateSocialPortrait() => layout(TEMPLATE_MOB);
    public override TemplateData? getTemplateMobileLandscape4x3() => layout(TEMPLATE_MOB);
    public override TemplateData? getTemplateMobileLandscape16x10() => layout(TEMPLATE_MOB_16x9);

    public override void initialize(MapMenuTabParams? @params)
    {
        _tfTitle.text = text("txtTitle");
        _buttonFriends.label = _buttonFriendsSelected.label = text("btnFriends");
        _buttonTop.label = _buttonTopSelected.label = text("btnTopPlayers");
        _buttonShare.label = text("share");
        _buttonInvite.label = text("invite");
        _positionUp.visible = _positionDown.visible = _buttonShare.visible = false;
        _buttonFriendsSelected.touchable = _buttonTopSelected.touchable = false;
        initializeList();

        _buttonFriends.addEventListener(Event.TRIGGERED, onFriendsClick);
        _buttonTop.addEventListener(Event.TRIGGERED, onTopClick);
        _buttonInvite.addEventListener(Event.TRIGGERED, inviteClickCallback);
        _buttonShare.addEventListener(Event.TRIGGERED, onShare);
        _positionPanel.useHandCursor = true;
        _positionPanel.addEventListener(TouchEvent.TOUCH, onPositionPanelTouch);
        _friends.addEventListener(BusEvent.COMPLETE, updateFriendsTop);
        _world.addEventListener(BusEvent.COMPLETE, updateWorldTop, priority: BEFORE_LESSONS);

        var (world, friends) = (_world.positionChanges, _friends.positionChanges);
        _topSelected = world > 0 || (world < 0 && friends <= 0);
        update();
        _initialized = true;
        report("Open");
        _analitycsTime = _repository.timeUtil.serverTimeMs;
    }

    public override void onOpen()
    {
        _opened = true;
        updateInfoVisible();
    }

    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        if (!_initialized) return;

        placeInfo();
        update();
        updateInfoVisible();
    }

    // Which of the lists

    public virtual void onFriendsClick(Event @event)
    {
        updatePercentTop();
        selectTab(false);
    }

    public virtual void onTopClick(Event @event)
    {
        updatePercentFriends();
        selectTab(true);
    }

    /// <param name="top">All players, not only friends.</param>
    public virtual void selectTab(bool top)
    {
        _topSelected = top;
        update();
    }

    /// <summary>Asks for the list, which comes at once or later.</summary>
    public virtual void update()
    {
        _buttonTopSelected.visible = _buttonFriends.visible = _topSelected;
        _buttonFriendsSelected.visible = _buttonTop.visible = !_topSelected;
        _buttonFBConnect.visible = _tfConnect.visible = _noFriendsBlock.visible = false;
        if (_topSelected) _world.leaderboard();
        else _friends.friendsTop();
    }

    public virtual void updateFriendsTop(BusEvent @event)
    {
        if (_topSelected) return;

        _noFriendsBlock.visible = false;
        if (!checkConnected())
        {
            _scrollController.removeContent();
            updateUser(null, 0);
            return;
        }
        updateUser(_friends.userInfo, _friends.positionChanges);
        if (_friends.friendsLeaderboardCache is { Count: > 1 } friends)
        {
            updateList(friends, isWorld: false);
            return;
        }
        _scrollController.removeContent();
        _noFriendsBlock.visible = true;
        _txtEmpty.text = text("txtEmpty");
        _buttonInvite.visible = _social.network != null;
    }

    public virtual void updateWorldTop(BusEvent @event)
    {
        if (!_topSelected) return;

        _noFriendsBlock.visible = false;
        var isOnline = ApiConnector.getInstance().online;
        updateUser(isOnline ? _world.userInfo : null, isOnline ? _world.positionChanges : 0);
        if (isOnline && _world.leaderboardCache is { Count: > 0 } players) updateList(players, isWorld: true);
        else _scrollController.removeContent();
        _tfConnect.visible = !isOnline;
        if (!isOnline) _tfConnect.text = T.domainText(ConnectDialog.TRANSLATION_DOMAIN, "need_connect");
        updateInfoVisible();
    }

    /// <summary>Shows what is missing for friends to be known.</summary>
    public virtual bool checkConnected()
    {
        var isOnline = ApiConnector.getInstance().online;
        var isKnown = !_repository.isMobile || _social.isLoginedIn || _social.network == null;
        _tfConnect.visible = !isOnline || !isKnown;
        _buttonFBConnect.visible = isOnline && !isKnown;
        if (!isOnline) _tfConnect.text = T.domainText(ConnectDialog.TRANSLATION_DOMAIN, "need_connect");
        else if (!isKnown) _tfConnect.text = text("connectToFacebook");
        return isOnline && isKnown;
    }

    // The player

    /// <param name="positionChange">How many places up, or down if it is less than 0.</param>
    public virtual void updateUser(LeaderboardUser? user, int positionChange)
    {
        _user = user;
        _buttonShare.visible = user != null && _social.network != null;
        _tfPlace.text = user == null ? "?" : text(user.position);
        _tfName.text = user?.name ?? _repository.socialUser?.getFullName() ?? "";
        _tfStarsCount.text = text(user?.totalStars ?? _repository.user.starsCount());
        _tfPointsCount.text = text(user?.avgScore ?? _repository.user.avgScore());
        (_positionUp.visible, _positionDown.visible) = (positionChange > 0, positionChange < 0);
        _positionUpLabel.text = "+" + text(positionChange);
        _positionDownLabel.text = text(positionChange);
        _containerAvatar.removeChildren(dispose: true);
        _containerAvatar.addChild(new AvatarLoader(user?.photo, PHOTO_SIZE, PHOTO_SIZE));
    }

    public virtual void inviteClickCallback(Event @event) => _social.openFriendListDialog(new FriendsListParams { empty = false });

    // Sharing

    public virtual void onShare(Event @event)
    {
        if (!ApiConnector.getInstance().online) ConnectDialog.show();
        else if (_repository.isMobile && !_social.isLoginedIn) _buttonFBConnect.triggered();
        else
        {
            WallPost.send(Postings.getInstance().getLeaderboardPosting(_user!.position, friends: !_topSelected), RefsConstants.POST_LEADERBOARD, onPostingEnded);
            report("Share");
        }
    }

    public virtual void onPostingEnded(BusEvent @event)
    {
        if (!_destroyed && @event.type == SocialEvent.WALL_POST_SUCCESS) _buttonShare.enabled = false;
    }

    // The end

    public override void dispose()
    {
        if (_destroyed) return;

        sendCloseAnalitics();
        _friends.removeEventListener(BusEvent.COMPLETE, updateFriendsTop);
        _world.removeEventListener(BusEvent.COMPLETE, updateWorldTop);
        if (_topShown) _world.resetPositionChanges();
        if (_friendsShown) _friends.resetPositionChanges();
        TweenLite.killTweensOf(_buttonInfo);
        base.dispose();
        _scrollItemsPool.dispose();
    }

    public virtual void sendCloseAnalitics()
    {
        report("Close", (_repository.timeUtil.serverTimeMs - _analitycsTime) / 1000);
        if (_topSelected) updatePercentTop();
        else updatePercentFriends();
        if (_analitycsPercentFriends > 0) report("Friends", _analitycsPercentFriends);
        if (_analitycsPercentTop > 0) report("Top players", _analitycsPercentTop);
    }

    static void report(string what, double value = 1) => Analytics.trackDesign("Interface:Leaderboard:" + what, value);

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);

    static string text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
