using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.domain.top;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.state;
using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.friendsListDialog;
using pellatrove.windows.mapMenuDialog.tabs;
using quenby.windows.mapMenuDialog.overwiew;
using quorlin.events;
using quorlin.text;
using BusEvent = vantex.events.Event;

namespace quenby.windows.mapMenuDialog.tabs;

/// <summary>All locations, or all bonus locations, with the player and the friends where they have come to.</summary>
public class MenuOverviewMapTab : BaseMenuTab
{
    public const string TRANSLATION_DOMAIN = "overviewMapDialog";
    public const string TEMPLATE_SOC = "OveviewBlock_social.json";
    public const string TEMPLATE_MOB = "OveviewBlock_mob_portrait.json";
    public const string TEMPLATE_MOB_16x9 = "OveviewBlock_mob_landscape.json";
    public const int GAP_BETWEEN_ITEMS = 110, COMING_SOON_HEIHGT = 85, ITEMS_TOP_OFFSET = 20, ITEMS_BOTTOM_OFFSET = 25;

    const float SPRING = 0.15f, BACK_SECONDS = 0.2f;

    /// <summary>There is no location to which the list could go back.</summary>
    const double NOWHERE = -1;

    [Element("ContainerItems")] protected UIGridScrollController _scrollController;
    [Element("tfTitle")] protected TextField _tfTitle;

    // One of each pair is seen.
    [Element("ButtonMain_selected")] protected UIButton _buttonMainSelected;
    [Element("ButtonBonus_selected")] protected UIButton _buttonBonusSelected;
    [Element("ButtonMain")] protected UIButton _buttonMain;
    [Element("ButtonBonus")] protected UIButton _buttonBonus;

    /// <summary>Goes back to the location that the map shows.</summary>
    [Element("ButtonTop")] protected UIButton _buttonTop;

    protected readonly ScrollElementsPool _scrollItemsPool = new(), _scrollLockItemsPool = new();

    /// <summary>By the numbers of locations, the addresses of the photos of friends who have come just so far.</summary>
    protected Dictionary<int, List<string?>> _friendsOnLevels = [];

    /// <summary>The location that the map shows, or the one that belongs to it.</summary>
    protected LocationData? _currentLocation;
    protected double _scrollPosition = NOWHERE;
    protected bool _initialized, _bonusSelected;

    // For reports: when the page opened, and the parts of both lists that the player has seen.
    protected double _analitycsTime;
    protected int _analitycsPercentMain, _analitycsPercentBonus;

    public MenuOverviewMapTab() => onResize(null);

    /// <summary>Those of the list that is shown.</summary>
    List<LocationData> locations => _bonusSelected ? LocationManager.sortBonusLocation : LocationManager.sortLocation;

    static MapState? map => Repository.getInstance().stateManager.currentState as MapState;

    public override TemplateData? getTemplateSocialLandscape() => layout(TEMPLATE_SOC);
    public override TemplateData? getTemplateSocialPortrait() => layout(TEMPLATE_MOB);
    public override TemplateData? getTemplateMobileLandscape4x3() => layout(TEMPLATE_MOB);
    public override TemplateData? getTemplateMobileLandscape16x10() => layout(TEMPLATE_MOB_16x9);

    public override void initialize(MapMenuTabParams? @params)
    {
        _tfTitle.text = text("txtTitle");
        _scrollController.ignoreWheelToggleEnableEvents = true;
        _scrollController.hasClipRect = true;
        _scrollController.setReverseChild(true, false);
        _scrollController.setOffset(0, ITEMS_TOP_OFFSET, 0, ITEMS_BOTTOM_OFFSET);
        _scrollController.setSpringDirections(0, 0, 0, SPRING);
        _scrollController.addEventListener(Event.CHANGE, onScroll);
        _bonusSelected = @params is OverviewTabParams overview ? overview.openBonus : map?.location.isBonus == true;
        GameTopHelper.getInstance().addEventListener(BusEvent.COMPLETE, updateFriendsTop);
        GameTopHelper.getInstance().friendsTop();
        update();
        _buttonMain.label = _buttonMainSelected.label = text("btnMain");
        _buttonBonus.label = _buttonBonusSelected.label = text("btnBonus");
        _buttonMainSelected.touchable = _buttonBonusSelected.touchable = false;
        _buttonMain.addEventListener(Event.TRIGGERED, onMainClick);
        _buttonBonus.addEventListener(Event.TRIGGERED, onBonusClick);
        _buttonTop.addEventListener(Event.TRIGGERED, onTopClick);
        _initialized = true;
        report("Open");
        _analitycsTime = _repository.timeUtil.serverTimeMs;
    }

    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        if (_initialized) updateLocationsTile();
    }

    // The two lists

    public virtual void onMainClick(Event @event)
    {
        _bonusSelected = false;
        updatePercentBonus();
        update();
    }

    public virtual void onBonusClick(Event @event)
    {
        _bonusSelected = true;
        updatePercentMain();
        update();
    }

    public virtual void update()
    {
        _buttonBonusSelected.visible = _buttonMain.visible = _bonusSelected;
        _buttonMainSelected.visible = _buttonBonus.visible = !_bonusSelected;
        calculateScrollPosition();
        updateLocationsTile();
    }

    /// <summary>Finds the location that the map shows, and where the list has it in the middle.</summary>
    public virtual void calculateScrollPosition()
    {
        (_scrollPosition, _currentLocation) = (NOWHERE, null);
        if (map?.focusedLocation is not { } focused) return;

        var wanted = focused.isBonus == _bonusSelected ? focused.location
            : focused.isBonus ? focused.parentLocation : focused.numBonusLocation;
        var index = locations.FindIndex(location => location.location == wanted);
        if (index < 0) return;

        _currentLocation = locations[index];
        var middle = index * GAP_BETWEEN_ITEMS + GAP_BETWEEN_ITEMS / 2 + ITEMS_TOP_OFFSET;
        _scrollPosition = double.Max(0, middle - _scrollController.getViewportHeight() * 0.5);
    }

    public virtual void updateLocationsTile()
    {
        var width = (int)_scrollController.viewPort.width;
        _scrollController.removeContent();
        var lastOpened = _repository.user.findLastOpenedLocation(_bonusSelected);
        var last = 0;
        foreach (var location in locations)
        {
            last = location.location;
            var item = new QuenbyOverviewMapItemContainer(location, _scrollItemsPool, _scrollLockItemsPool,
                _friendsOnLevels.GetValueOrDefault(last), showAvatar: last == lastOpened);
            item.setTileSize(width, GAP_BETWEEN_ITEMS);
            item.name = location.location.ToString(System.Globalization.CultureInfo.InvariantCulture);
            if (location == _currentLocation) item.setSelected();
            _scrollController.addItem(item);
        }
        if (last != 0 && _repository.user.isCompleteEndLevelOnLocation(last))
        {
            var end = new QuenbyOverviewMapComingSoon();
            end.setTileSize(width, COMING_SOON_HEIHGT);
            _scrollController.addItem(end);
        }
        _scrollController.repositionItems();
        _scrollController.setPosition(0, (float)_scrollPosition, false);
        _scrollController.resetViewedInfo();
        onScroll(null);
    }

    public virtual void updateFriendsTop(BusEvent @event)
    {
        _friendsOnLevels = [];
        if (GameTopHelper.getInstance().friendsTopCache is not { } friends) return;

        foreach (var friend in friends)
        {
            var location = LocationManager.getLocationFromLevel(friend.level)!.location;
            if (!_friendsOnLevels.TryGetValue(location, out var photos)) _friendsOnLevels[location] = photos = [];
            photos.Add(friend.photo);
        }
        updateLocationsTile();
    }

    // Going back to where the map is

    /// <summary>There is a way back when the location is more than half a view away.</summary>
    public virtual void onScroll(Event? @event)
    {
        var (top, half) = (_scrollController.currentPosition.y, _scrollController.currentPosition.height * 0.5);
        _buttonTop.visible = _scrollPosition >= 0 && (_scrollPosition < top - half || _scrollPosition > top + half);
    }

    public virtual void onTopClick(Event @event)
    {
        report("Current");
        _scrollController.setPosition(0, (float)_scrollPosition, true, BACK_SECONDS);
    }

    // Reports

    public virtual void updatePercentMain() =>
        _analitycsPercentMain = int.Max(_analitycsPercentMain, _scrollController.getViewedPercent());

    public virtual void updatePercentBonus() =>
        _analitycsPercentBonus = int.Max(_analitycsPercentBonus, _scrollController.getViewedPercent());

    public virtual void sendCloseAnalitics()
    {
        report("Close", (_repository.timeUtil.serverTimeMs - _analitycsTime) / 1000);
        if (_bonusSelected) updatePercentBonus();
        else updatePercentMain();
        if (_analitycsPercentMain > 0) report("Main", _analitycsPercentMain);
        if (_analitycsPercentBonus > 0) report("Bonus", _analitycsPercentBonus);
    }

    public override void dispose()
    {
        if (_destroyed) return;

        sendCloseAnalitics();
        GameTopHelper.getInstance().removeEventListener(BusEvent.COMPLETE, updateFriendsTop);
        base.dispose();
        _scrollItemsPool.dispose();
        _scrollLockItemsPool.dispose();
    }

    static void report(string what, double value = 1) => Analytics.trackDesign("Interface:Episodes Overview:" + what, value);

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);
}
