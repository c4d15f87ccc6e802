namespace pellatrove.game.stoneGenerators;

/// <summary>The drop rules of one part of the board, in their order, with those of a sort in groups of their own.</summary>
public class StoneGeneratorGroup(string groupID, StoneCounter stoneCounter)
{
    /// <summary>No rule drops more often than this in a row while another one may.</summary>
    public const int STONE_ITEM_INAROW_LIMIT = 5;

    public const string GROUP_COMMON = "common";
    public const string GROUP_SPECIAL = "special";
    public const string GROUP_CAMERA = "camera";

    public const string SUBGROUP_RUNES = "runes";
    public const string SUBGROUP_REGULARS = "requlars";
    public const string SUBGROUP_BONUS = "bonus";
    public const string SUBGROUP_CLIMB = "climb";

    protected readonly Dictionary<string, StoneGeneratorGroup> _subGroups = [];
    protected StoneGeneratorItem? _lastChosenStoneItem;
    protected int _lastChosenStoneItemCounter;

    public virtual string groupID { get; } = groupID;

    /// <summary>The group's own rules. Sub-groups may hold some of them, too.</summary>
    public virtual List<StoneGeneratorItem> stoneGeneratorItems { get; } = [];

    // Building

    public virtual StoneGeneratorGroup addItem(StoneGeneratorItem item)
    {
        stoneGeneratorItems.Add(item);
        return this;
    }

    public virtual StoneGeneratorGroup addItemsFromGroup(StoneGeneratorGroup srcGroup)
    {
        stoneGeneratorItems.AddRange(srcGroup.stoneGeneratorItems);
        return this;
    }

    public virtual StoneGeneratorGroup getSubGroup(string name)
    {
        if (!_subGroups.TryGetValue(name, out var group))
            _subGroups[name] = group = new StoneGeneratorGroup(name, stoneCounter);
        return group;
    }

    /// <summary>Adds those of the group's own rules that the filter accepts to a sub-group.</summary>
    public virtual StoneGeneratorGroup createSubGroup(string type, IGeneratorFilter filter)
    {
        var group = getSubGroup(type);
        group.stoneGeneratorItems.AddRange(stoneGeneratorItems.FindAll(filter.check));
        return group;
    }

    public virtual void resetLevelSessionAvailable()
    {
        foreach (var item in stoneGeneratorItems) item.resetLevelSessionAvailable();
    }

    // The rules that may drop now

    public virtual List<StoneGeneratorItem> getAvailableStoneTypesForStart(bool onlyRegulars, StoneEffect? currentEffect,
        int posX, int posY) => select(item => item.isAvailableForStart(onlyRegulars, currentEffect, posX, posY));

    public virtual List<StoneGeneratorItem> getAvailableStoneTypesForUnique(bool onlyRegulars, StoneEffect? currentEffect,
        int posX, int posY) =>
        select(item => item.isAvailableForStart(onlyRegulars, currentEffect, posX, posY) && item.checkFallStart());

    public virtual List<StoneGeneratorItem> getAvailableStoneTypesForFall(bool allowRunes, bool ignoreAllRestrictions,
        int posX, int posY)
    {
        if (ignoreAllRestrictions) return [.. stoneGeneratorItems];

        stoneCounter.forgetWindow();
        var available = new List<StoneGeneratorItem>(stoneGeneratorItems.Count);
        foreach (var item in stoneGeneratorItems)
            if (item.isAvailableForFall(allowRunes, posX, posY)) available.Add(item);
        if (_lastChosenStoneItem is not { } last || isNotTooOftenGenerated(last)) return available;

        // One colour alone would match for ever. Rather than that, another one exceeds its limits.
        if (!available.Exists(item => item != last && item.isReady))
            available.AddRange(stoneGeneratorItems.Where(item => item != last && item.isPlainColour && item.isReady && item.checkFallStart()));
        if (available.Exists(item => item != last && item.isReady)) available.Remove(last);
        return available;
    }

    /// <summary>Appends those of the list's rules, or the group's own, whose period has passed.</summary>
    public virtual List<StoneGeneratorItem> getPeriodicalStoneItems(List<StoneGeneratorItem>? targetList,
        List<StoneGeneratorItem>? resultArr)
    {
        resultArr ??= [];
        foreach (var item in targetList ?? stoneGeneratorItems)
            if (item.isPeriodical(onlyDropReady: true)) resultArr.Add(item);
        return resultArr;
    }

    /// <summary>Appends those of the list's rules, or the group's own, that have no period.</summary>
    public virtual List<StoneGeneratorItem> getNonPeriodicalStoneItems(List<StoneGeneratorItem>? targetList,
        List<StoneGeneratorItem>? resultArr)
    {
        resultArr ??= [];
        foreach (var item in targetList ?? stoneGeneratorItems)
            if (!item.isPeriodical(onlyDropReady: false)) resultArr.Add(item);
        return resultArr;
    }

    /// <summary>The rules of the sub-groups, then the group's own, that pass the asked tests.</summary>
    public virtual List<StoneGeneratorItem> getItemsFiltered(bool filterFieldMax, bool filterLevelCount, bool filterStartFall,
        bool checkCamera, int posX, int posY)
    {
        var found = new List<StoneGeneratorItem>();
        foreach (var group in _subGroups.Values)
            found.AddRange(group.getItemsFiltered(
                filterFieldMax, filterLevelCount, filterStartFall, checkCamera, posX, posY));
        found.AddRange(select(item => item.isItemMatchesFilter(
            filterFieldMax, filterLevelCount, filterStartFall, checkCamera, posX, posY)));
        return found;
    }

    // What came, and what comes and goes on the board

    /// <param name="stoneItem">None when no rule could drop a stone.</param>
    public virtual void onStoneItemChosen(StoneGeneratorItem? stoneItem)
    {
        if (stoneItem != _lastChosenStoneItem) _lastChosenStoneItemCounter = 0;
        _lastChosenStoneItem = stoneItem;
        _lastChosenStoneItemCounter++;
    }

    public bool isNotTooOftenGenerated(StoneGeneratorItem item) =>
        stoneGeneratorItems.Count <= 1 || item != _lastChosenStoneItem || _lastChosenStoneItemCounter < STONE_ITEM_INAROW_LIMIT;

    /// <summary>Counts a stone in with the first rule that it belongs to; false when there is none.</summary>
    public virtual bool increaseAvailableCounters(GameStone stone)
    {
        foreach (var group in _subGroups.Values)
            if (group.increaseAvailableCounters(stone)) return true;
        foreach (var item in stoneGeneratorItems)
            if (item.increaseAvailableIfFit(stone)) return true;
        return false;
    }

    /// <inheritdoc cref="increaseAvailableCounters"/>
    public virtual bool decreaseAvailableCounters(GameStone stone)
    {
        foreach (var group in _subGroups.Values)
            if (group.decreaseAvailableCounters(stone)) return true;
        foreach (var item in stoneGeneratorItems)
            if (item.decreaseAvailableIfFit(stone)) return true;
        return false;
    }

    /// <summary>Starts a new period of the first rule that a removed stone belongs to; false when there is none.</summary>
    public virtual bool updateCollectPeriod(GameStone stone)
    {
        foreach (var group in _subGroups.Values)
            if (group.updateCollectPeriod(stone)) return true;
        foreach (var item in stoneGeneratorItems)
            if (item.updateCollectPeriodIfFit(stone)) return true;
        return false;
    }

    /// <summary>Keeps what was dealt and chosen; the answer puts it back.</summary>
    public Action keepDecks()
    {
        var (last, times) = (_lastChosenStoneItem, _lastChosenStoneItemCounter);
        Action restore = () => (_lastChosenStoneItem, _lastChosenStoneItemCounter) = (last, times);
        foreach (var group in _subGroups.Values) restore += group.keepDecks();
        foreach (var item in stoneGeneratorItems) restore += item.config.keepDecks();
        return restore;
    }

    List<StoneGeneratorItem> select(Predicate<StoneGeneratorItem> condition)
    {
        stoneCounter.forgetWindow();
        return stoneGeneratorItems.FindAll(condition);
    }
}
