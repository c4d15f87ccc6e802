using System.Globalization;
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.game;
using pellatrove.misc;
using pellatrove.misc.sort;
using quorlin.display;

namespace pellatrove.windows.prefailDialog;

/// <remarks>This part chooses one or two offers: the usual one, and one for players of this kind.</remarks>
public partial class LevelPrefailDialog
{
    const string FIRST_LOT = "bonusMoves_lot1", SECOND_LOT = "bonusMoves_lot2_";

    /// <summary>For asking a friend.</summary>
    const string ASK_LOT = BillingItemManager.BONUSMOVES_FREE;

    /// <summary>For watching a film. Longer names begin with it.</summary>
    const string VIDEO_LOT = BillingItemManager.BONUSMOVES_VIDEO;

    /// <summary>The levels in which a friend may still be asked, until the game is started again.</summary>
    static Dictionary<int, bool>? _sessionAvailableFreeMovesPerLevel;

    [Element("PopupCanvas.ContainerMovesBlocks_left")] protected DisplayObjectContainer _containerMovesBlocks_left;
    [Element("PopupCanvas.ContainerMovesBlocks_center")] protected DisplayObjectContainer _containerMovesBlocks_center;
    [Element("PopupCanvas.ContainerMovesBlocks_right")] protected DisplayObjectContainer _containerMovesBlocks_right;

    protected readonly List<ItemBonusMoves> _slots = [];
    protected BillingItem? _moves, _movesBooster;

    /// <summary>The name of the offer for a film, if there is one.</summary>
    protected string? _currentVideoButton;

    bool canAsk => _user.isActiveNotPayed(isShopType: false) && _userLevel != null && getAvailableFreeMoves(_level);

    bool canWatch => _repository.adManager.isAvaliable && _user.canSeeVideoAdv && _userLevel is { availableSeeAdv: true };

    /// <summary>Who never paid and has few coins gets an offer of his own.</summary>
    bool isBeginner => _user.isNotPayed(isShopType: false) && _user.availableFirstPayMoves
        && _user.currency.coins < _config.movesActionCoinCondition;

    public static bool getAvailableFreeMoves(int level) => _sessionAvailableFreeMovesPerLevel?.GetValueOrDefault(level, true) ?? true;

    public static void setAvailableFreeMoves(int level, bool value) => (_sessionAvailableFreeMovesPerLevel ??= [])[level] = value;

    public virtual void setLots()
    {
        var (asks, watches) = (canAsk, canWatch);
        var first = isBeginner && _config.movesActionName is { } name ? name : FIRST_LOT;
        var second = asks ? ASK_LOT : watches ? VIDEO_LOT : SECOND_LOT + (isBeginner ? "noaction_" : "") + profile();
        var lots = _repository.billingItemManager.getBonusMovesInfo(first, second);
        _moves = chooseFirstLot(lots);
        if (_moves != null) lots.Remove(_moves);
        sort(lots);
        _movesBooster = asks ? getItem(lots, ASK_LOT) : watches ? chooseNextMovieLot(lots) : chooseBooster(lots);
        updateSlots(_moves, _movesBooster);
        showComleteLoadData();
    }

    public virtual BillingItem? getItem(List<BillingItem> items, string? nameItem) => items.Find(item => item.nameItem == nameItem);

    /// <summary>Each offer is shown as often as the settings say, then the next one.</summary>
    public virtual BillingItem? chooseMovieLot(List<BillingItem> items)
    {
        var index = (_repository.prefailOpeningCount - 1) / Math.Max(_config.prefailLotShowLimit, 1);
        if (index >= items.Count) (index, _repository.prefailOpeningCount) = (0, 1);
        return items.ElementAtOrDefault(index);
    }

    /// <summary>The first that brings a booster which the player could use and hasn't got.</summary>
    public virtual BillingItem? chooseBooster(List<BillingItem> items) => items.Find(item => item.rewards.Exists(
        reward => reward.name is { } name && BoosterController.BOOSTERS_FIELD_LIST.Contains(name)
            && _repository.availableBooster(name) && _user.boosters.getCount(name) == 0));

    /// <summary>Goes behind the names of the buttons in reports.</summary>
    public virtual string getVideoLotName() => _currentVideoButton == null ? "" : "___" + _currentVideoButton;

    public virtual void updateSlots(BillingItem? slot1, BillingItem? slot2)
    {
        if (slot1 == null || slot2 == null)
        {
            if (slot1 != null) add(new ItemBonusMoves(), slot1, _containerMovesBlocks_center);
            else if (slot2 != null) add(createSecondItem(slot2), slot2, _containerMovesBlocks_center);
            return;
        }
        add(new ItemBonusMoves(), slot1, _containerMovesBlocks_left);
        add(createSecondItem(slot2), slot2, _containerMovesBlocks_right);
    }

    /// <summary>The beginners' offer costs a little more than the player has, if that isn't too little.</summary>
    BillingItem? chooseFirstLot(List<BillingItem> lots)
    {
        if (_config.movesActionName == null || getItem(lots, _config.movesActionName) is not { } lot) return getItem(lots, FIRST_LOT);

        var (coins, step) = (_user.currency.coins, Math.Max(_config.movesActionCoinAdd, 1));
        var price = (coins + step - 1) / step * step + step;
        lot.setDbPrice(price > _config.movesActionMinPrice ? price : lot.catalogPrice);
        return lot;
    }

    /// <summary>The film stands first. Who was near the goals, or never paid, sees the cheaper offers before the others.</summary>
    void sort(List<BillingItem> lots)
    {
        var film = getItem(lots, VIDEO_LOT);
        if (film != null) lots.Remove(film);
        var ascending = _fuuuChecker.isFuuu() || _user.profileType == ProfileTypes.PROFILE_NOT_PAYED_ACTIVE;
        ArrayUtils.sortArray(lots, new BillingItemIdSorter(ascending));
        if (film != null) lots.Insert(0, film);
    }

    BillingItem? chooseNextMovieLot(List<BillingItem> lots)
    {
        _repository.prefailOpeningCount++;
        return chooseMovieLot(lots);
    }

    ItemBonusMoves createSecondItem(BillingItem lot)
    {
        var name = lot.nameItem!;
        if (name == ASK_LOT)
        {
            var ask = new ItemAskMoves();
            _injector.injectInto(ask);
            return ask;
        }
        if (!name.Contains(VIDEO_LOT)) return new ItemBonusMovesBooster();

        _currentVideoButton = name;
        CategoryLevels.setVideoAdsGenerated(name);
        SessionManager.sendVideoAdsMovesGenerated();
        return name.Contains(BillingItemManager.BONUSMOVES_VIDEO_BOOSTER)
            ? new ItemBonusMovesBooster(showVideoAdv: true)
            : new ItemBonusMoves(showVideoAdv: true);
    }

    void add(ItemBonusMoves item, BillingItem lot, DisplayObjectContainer place)
    {
        item.setContent(lot, onClickBuy);
        place.addChild(item);
        place.alignPivot("center", "center");
        _slots.Add(item);
    }

    string profile() => "profile"
        + (_user.isWhale(isShopType: false) ? "whale" : _user.profileType.ToString(CultureInfo.InvariantCulture)[..1]);
}
