using corvant;
using corvant.data;
using injection;
using pellatrove.game.data;
using pellatrove.game.quests;
using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.menu;
using pellatrove.windows.friendsListDialog;
using quenby.windows.dialogItems;
using quorlin.display;
using quorlin.events;

namespace quenby.windows.mapMenuDialog.tabs;

/// <remarks>This part is the list: the players, the prizes between them, and at its end how all works.</remarks>
public partial class MenuLeaderboardTab
{
    public const int GAP_BETWEEN_ITEMS = 80, INFO_HEIGHT = 430;

    /// <summary>A lesson that waits for the list finds its prizes there.</summary>
    const int BEFORE_LESSONS = 100;

    /// <summary>Prizes may wait for places that nobody has yet, as far as this one.</summary>
    const int LAST_PRIZE = 100;

    const float SPRING = 0.15f, SCROLLING = 0.2f;

    /// <summary>How far below the upper edge a prize is shown, and how much of the end is seen already when its button goes.</summary>
    const float BELOW_TOP = 215;

    const float INFO_SLIDE = 0.2f, INFO_DELAY = 0.4f;

    [Element("ContainerItems")] protected UIGridScrollController _scrollController;

    /// <summary>Leads to the end of the list while that is out of view.</summary>
    [Element("ButtonInfo")] protected UIButton _buttonInfo;

    protected readonly ScrollElementsPool _scrollItemsPool = new();
    protected LeaderboardItemContainer? _meTile;
    protected LeaderboardRewardItem? _revardItem;

    /// <summary>Where the button is while it is seen.</summary>
    protected float _infoStartY;

    public virtual void updateList(List<LeaderboardUser> entries, bool isWorld)
    {
        var width = (int)_scrollController.viewPort.width;
        _scrollController.removeContent();
        (_meTile, _revardItem) = (null, null);
        var quest = isWorld ? _repository.user.leaderboardQuest : null;
        foreach (var entry in entries)
        {
            addReward(quest?.getTaskByNeed(entry.position - 1), width);
            var isPlayer = _user?.socialId != null && _user.socialId == entry.socialId;

            // The list may lack the player's own name.
            var tile = new LeaderboardItemContainer(isPlayer ? _user! : entry, _scrollItemsPool, isPlayer);
            add(tile, width, GAP_BETWEEN_ITEMS);
            if (isPlayer) _meTile = tile;
        }
        for (var need = entries.Count; need <= LAST_PRIZE; need++) addReward(quest?.getTaskByNeed(need), width);
        add(new LeaderboardInfoItem(isWorld), width, INFO_HEIGHT);
        _scrollController.repositionItems();
        _scrollController.setPosition(0, 0, false);
        _scrollController.resetViewedInfo();
        if (isWorld) _topShown = true;
        else _friendsShown = true;
        onScroll(null);
    }

    public virtual void onScroll(Event? @event) => updateInfoVisible();

    // The way to the player, to the first prize, and to the end

    public virtual void onPositionPanelTouch(Event @event)
    {
        var touch = ((TouchEvent)@event).getTouch(_positionPanel, TouchPhase.ENDED);
        if (touch == null || touch.target == _buttonShare || _meTile is not { tileBounds: var tile }) return;

        scrollTo(tile.y + tile.height / 2 - _scrollController.getViewportHeight() / 2, SCROLLING);
    }

    public virtual void scrollToRevardItem()
    {
        if (_revardItem != null) scrollTo(_revardItem.y - BELOW_TOP, 0);
    }

    public virtual void onInfoClick(Event @event)
    {
        report("Info");
        scrollTo(_scrollController.getBoundsHeight(), SCROLLING);
    }

    public virtual LeaderboardRewardItem? getRevardItem() => _revardItem;
    public virtual UIButton getButtonInfo() => _buttonInfo;

    DisplayObject? ILeaderboardTab.getRevardItem() => getRevardItem();
    DisplayObject? ILeaderboardTab.getButtonInfo() => getButtonInfo();

    /// <summary>The button slides in and out.</summary>
    public virtual void updateInfoVisible()
    {
        var height = _scrollController.getBoundsHeight();
        var isEndFar = _scrollController.currentPosition.y < height - _scrollController.getViewportHeight() - BELOW_TOP;
        var isShown = _opened && _scrollController.tiles.Count > 0 && isEndFar;
        if (isShown == _buttonInfo.touchable) return;

        _buttonInfo.touchable = isShown;
        TweenLite.killTweensOf(_buttonInfo);
        TweenLite.to(_buttonInfo, INFO_SLIDE, new TweenLiteVars()
            .prop("y", isShown ? _infoStartY : _infoStartY + _buttonInfo.height).prop("alpha", isShown ? 1f : 0f)
            .delay(isShown ? INFO_DELAY : 0));
    }

    // For reports

    public virtual void updatePercentTop() =>
        _analitycsPercentTop = int.Max(_analitycsPercentTop, percentIf(_topShown));

    public virtual void updatePercentFriends() =>
        _analitycsPercentFriends = int.Max(_analitycsPercentFriends, percentIf(_friendsShown));

    void initializeList()
    {
        _scrollController.ignoreWheelToggleEnableEvents = true;
        _scrollController.hasClipRect = true;
        _scrollController.setSpringDirections(0, 0, 0, SPRING);
        _scrollController.addEventListener(Event.CHANGE, onScroll);
        _buttonInfo.addEventListener(Event.TRIGGERED, onInfoClick);
        _infoStartY = _buttonInfo.y;
        _buttonInfo.y += _buttonInfo.height;
        _buttonInfo.alpha = 0;
        _buttonInfo.touchable = false;
    }

    /// <summary>The layout has shown the button, in a new place.</summary>
    void placeInfo()
    {
        TweenLite.killTweensOf(_buttonInfo);
        _infoStartY = _buttonInfo.y;
        _buttonInfo.alpha = 1;
        _buttonInfo.touchable = true;
    }

    void addReward(LeaderBoardTaskData? task, int width)
    {
        if (task == null) return;

        var item = new LeaderboardRewardItem(task);
        add(item, width, GAP_BETWEEN_ITEMS);
        _revardItem ??= item;
    }

    void add(IScrollableItem item, int width, int height)
    {
        item.setTileSize(width, height);
        _scrollController.addItem(item);
    }

    void scrollTo(float y, float seconds) => _scrollController.setPosition(0, y, seconds > 0, seconds);

    /// <summary>Of a list that never came nothing was seen.</summary>
    int percentIf(bool wasShown) => wasShown ? _scrollController.getViewedPercent() : 0;
}
