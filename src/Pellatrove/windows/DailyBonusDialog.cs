using System.Globalization;
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.quorlin.animation;
using pellatrove.quorlin.images;
using pellatrove.social;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;
using BusEvent = vantex.events.Event;

namespace pellatrove.windows;

/// <summary>Shows the treats of the days in a row, and gives the player today's. A friend may get the same.</summary>
public class DailyBonusDialog : DialogWithRewards
{
    public const string TRANSLATION_DOMAIN = "dailyBonusDialog";
    public const string DAY_GUI_PREFIX = "PopupCanvas.DailyBonusItem_";

    /// <summary>Seconds until today gets its check mark, and at most as many twice more.</summary>
    public const float DELAY_BEFORE_ANIMATION = 1;

    const string CHECK = "AnimCheckComplete", CHECKED = "AnimCheckIdle", UNCHECKED = "AnimCheckEmpty", RING = "AnimCurrentDaily";
    const float CHECK_SCALE = 0.9f, AVATAR = 100;

    [Injected] protected DailyBonusHelper _dailyBonusManager;

    [Element("PopupCanvas.ButtonTake")] protected UIButton _buttonTake;

    /// <summary>The button's place when there is no friend.</summary>
    [Element("PopupCanvas.ContainerBtn")] protected DisplayObject? _containerTakeButton;

    [Element("PopupCanvas.CheckboxShare")] protected UIShareCheckBox _cbShare;
    [Element("PopupCanvas.tfGiveToFriends")] protected TextField _tfGiveToFriends;
    [Element("PopupCanvas.FriendsAvatar")] protected DisplayObject _friendIcon;
    [Element("PopupCanvas.FriendsAvatar.ContainerAvatar")] protected DisplayObjectContainer _friendAvatarContainer;

    protected readonly bool _isMobile;
    protected List<DailyBonusDayData> _bonuses = [];

    /// <summary>Which of them is today's.</summary>
    protected int _current;

    protected string _friendId = "", _giftId = "";
    protected bool _isTakingReward;

    /// <summary>So few coins look like a single one.</summary>
    protected int _minimumCoins = 9999;

    RigwellAnimationClip? _todaysCheck;

    public DailyBonusDialog()
    {
        _isMobile = ApplicationConfig.getInstance().isMobile;
        useLayout(getTemplateLandscapeName(), getTemplatePortraitName());
    }

    DailyBonusDayData? today => _bonuses.ElementAtOrDefault(_current);

    public virtual string getTemplateLandscapeName() => "dailyBonusDialog_landscape.json";
    public virtual string getTemplatePortraitName() => "dailyBonusDialog_portrait.json";

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = "DailyBonusDialog";
        _buttonTake.addEventListener(Event.TRIGGERED, onTakeReward);
    }

    public override void initialize()
    {
        var given = (DailyBonusWindowParams)_params!;
        (_bonuses, _current) = (given.bonuses, given.current);
        _tfTitle.text = text("txtTitle");
        _tfGiveToFriends.text = text("txtLabel");
        _buttonTake.label = text("btnOk");
        updateTiles();
        GiftHelper.getInstance().eventDispatcher.addEventListener(GiftEvent.RANDOM_NOT_GAME_FRIEND_COMPLETED, friendCompleteCallback);
        GiftHelper.getInstance().randomNotGameFriend();
        _cbShare.@checked = true;
        updateUIForMobileFacebook();
        onTemplateChanged();
    }

    // A friend gets the same

    public virtual void friendCompleteCallback(BusEvent @event)
    {
        GiftHelper.getInstance().eventDispatcher.removeEventListener(GiftEvent.RANDOM_NOT_GAME_FRIEND_COMPLETED, friendCompleteCallback);
        _friendId = "";
        showComleteLoadData();
        if ((@event as GiftEvent)?.data is SocialUser { userId: { Length: > 0 } id } friend)
        {
            _friendId = id;
            _friendAvatarContainer.addChild(new AvatarLoader(friend.photo, AVATAR, AVATAR));
        }
        else
        {
            toggleShareVisible(false);
        }
    }

    public virtual void updateUIForMobileFacebook()
    {
        if (_isMobile && !SocialApi.getInstance().isLoginedIn) toggleShareVisible(false);
    }

    public virtual void toggleShareVisible(bool isVisible) =>
        _cbShare.visible = _friendIcon.visible = _tfGiveToFriends.visible = isVisible;

    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        if (_cbShare is { visible: false } && _containerTakeButton is { } place) _buttonTake.setPosition(place.x, place.y);
    }

    // The days

    public virtual void updateTiles()
    {
        foreach (var day in _bonuses.Where(static day => day.item == Reward.TH_COINS)) _minimumCoins = int.Min(_minimumCoins, day.count);
        for (var i = 0; i < _bonuses.Count; i++) showDay(i, _bonuses[i], DAY_GUI_PREFIX + TextForm.of(_bonuses[i].day));
    }

    /// <summary>Plays when the player has looked at the days.</summary>
    public virtual void currentDayAnimationPlayWithDelay() =>
        Delayed.call0(DELAY_BEFORE_ANIMATION * (1 + 2 * Random.Shared.NextSingle()), onDelayedPlay);

    public virtual void onDelayedPlay() => _todaysCheck?.gotoAndPlay(CHECK, 1);

    void showDay(int index, DailyBonusDayData day, string tile)
    {
        var isToday = index == _current;
        if (isToday) _giftId = day.item ?? "";
        if (_atlases!.getTexture(_repository.rewardIconHelper.getIcon(iconOf(day)) ?? "") is { } icon) place(".ContainerImage")?.addIcon(icon);
        getTextField(tile + ".tfCount")?.text = day.item == Reward.TH_UNLIM_LIFE
            ? TimeUtil.secondToString(day.count, isShortMinutes: true)
            : day.count.ToString(CultureInfo.InvariantCulture);
        getTextField(tile + ".tfDay")?.text = isToday ? text("today") : text("txtDay", [TextForm.of(day.day)]);
        foreach (var highlight in new[] { ".BonusItemSelect", ".ItemSelectTopBg" }) getElement(tile + highlight)?.visible = isToday;
        if (index <= _current) showCheck(isToday, place(".ContainerIconCheck"), place(".ContainerAnimCurrent"));

        DisplayObjectContainer? place(string name) => getElement(tile + name) as DisplayObjectContainer;
    }

    void showCheck(bool isToday, DisplayObjectContainer? place, DisplayObjectContainer? ringPlace)
    {
        if (clip(CHECK) is not { } check || clip(RING) is not { } ring) return;

        check.scaleX = check.scaleY = CHECK_SCALE;
        check.gotoAndPlay(isToday ? UNCHECKED : CHECKED);
        place?.addChild(check);
        if (!isToday)
        {
            ring.dispose();
            return;
        }
        _todaysCheck = check;
        ring.gotoAndPlay(RING, 0);
        ringPlace?.addChild(ring);
        currentDayAnimationPlayWithDelay();
    }

    /// <summary>A handful of coins looks larger than the fewest.</summary>
    string iconOf(DailyBonusDayData day) => day.item == Reward.TH_COINS && day.count <= _minimumCoins ? Reward.TH_COIN : day.item ?? "";

    static RigwellAnimationClip? clip(string name) => AssetManager.common?.createRigwellAnimationClip(name);

    static string text(string id, object?[]? values = null) => T.domainText(TRANSLATION_DOMAIN, id, values);

    // Taking today's

    /// <summary>Whoever closes the dialog takes it too, but asks no friend.</summary>
    public override void onCloseClick(Event? @event)
    {
        if (_closed) return;

        _cbShare.@checked = false;
        onTakeReward(@event);
    }

    public virtual void onTakeReward(Event? @event)
    {
        if (_closed || _isTakingReward) return;

        _isTakingReward = true;
        _buttonTake.removeEventListener(Event.TRIGGERED, onTakeReward);
        _buttonClose?.removeEventListener(Event.TRIGGERED, onCloseClick);
        freezePanels();
        _rewardsLayer.updatePanels(null);
        var count = today?.count ?? 0;
        var asksFriend = (!_isMobile || (SocialApi.getInstance().isLoginedIn && InternetExtension.isConnectionAvaliable)) && _cbShare.@checked;
        _dailyBonusManager.getRewards(onCallback, asksFriend, _friendId, _giftId, _current, count);
        Analytics.trackDesign(CategoryBooster.boostFreeDaily(_giftId), count, Analytics.areaLastLv());
        Analytics.trackResource(Analytics.FLOW_TYPE_SOURCE, CategoryPayments.CURRENCY_DAILY, CategoryPayments.id2Type(_giftId), _giftId, count, CategoryPayments.getDesignBuyArea());
    }

    /// <param name="isTaken">The server has given it.</param>
    public virtual void onCallback(bool isTaken)
    {
        if (_closed) return;

        if (!isTaken || today is not { } day)
        {
            close();
            return;
        }
        SessionManager.sendDailyBonusInfo(day);
        flyRewards(day);
    }

    public virtual void flyRewards(DailyBonusDayData day) =>
        fly([new RewardAnimationData(iconOf(day), getIconContainer(day), day.count)]);

    /// <summary>Where the treat flies from.</summary>
    public virtual DisplayObject getIconContainer(DailyBonusDayData day) =>
        getElement(DAY_GUI_PREFIX + TextForm.of(day.day) + ".ContainerImage") ?? _buttonTake;

    public override void dispose()
    {
        GiftHelper.getInstance().eventDispatcher.removeEventListener(GiftEvent.RANDOM_NOT_GAME_FRIEND_COMPLETED, friendCompleteCallback);
        Delayed.killCallsTo(onDelayedPlay);
        if (!_isTakingReward) _dailyBonusManager?.greetAgain();
        base.dispose();
    }
}
