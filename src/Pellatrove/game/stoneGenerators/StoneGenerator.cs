using System.Globalization;
using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.dataSourcesObjs;
using pellatrove.game.camera;
using pellatrove.game.controllers;
using pellatrove.game.generators;
using pellatrove.game.stonesComponents;
using pellatrove.misc;
using pellatrove.misc.sort;

namespace pellatrove.game.stoneGenerators;

/// <summary>Makes new stones by the drop rules of the level.</summary>
public partial class StoneGenerator : IStoneGenerator
{
    static readonly GeneratorFilterRunes RUNES = new();
    static readonly GeneratorFilterRegulars REGULARS = new();

    [Injected] protected FieldBuilderDO _builderDo;
    [Injected] protected GameField _field;
    [Injected] protected LevelCounter _counter;
    [Injected] protected StoneCounter _stonesCounter;
    [Injected] protected CameraController _cameraController;
    [Injected] protected RandomGenerator _random;
    [Injected] protected IInjector _injector;

    protected StoneGeneratorGroup _stoneItemsCommon;
    protected readonly List<StoneGeneratorGroupsForCameras> _stoneItemsCommonForCameras = [];

    /// <summary>The rules of single cells where stones come in, by the cells' records.</summary>
    protected readonly Dictionary<DropData, StoneGeneratorGroup> _stoneItemsSpecial = [];

    /// <summary>The same groups in the order in which they were made.</summary>
    protected readonly List<StoneGeneratorGroup> _stoneItemsSpecialArr = [];

    /// <summary>In the order in which they are asked whose a stone is.</summary>
    List<StoneGeneratorGroup> _allGroups;

    /// <summary>Rules are drawn by their weight.</summary>
    protected bool _weighted;

    protected int _uniqueStonePercent;
    protected int _runeOnField;
    protected bool _bonusState;

    /// <summary>Puts back what the move analyser has dealt and chosen.</summary>
    Action? _restoreDecks;

    [AfterInjection]
    public void prepare()
    {
        _allGroups = [_stoneItemsCommon = newGroup(StoneGeneratorGroup.GROUP_COMMON)];
        _random.hintModeStarted += keepDecks;
        _random.hintModeStopped += restoreDecks;
    }

    /// <summary>Reads the drop rules of the level. The order counts, as rules may draw when they are made.</summary>
    /// <param name="seed">Seeds the stones, unless the level has a seed for them.</param>
    public virtual void initialize(int seed)
    {
        var balance = _builderDo.balanceData;
        _runeOnField = balance.runes.runeOnField;
        _weighted = balance.stones.weighted;
        _patterns.Clear();
        _random.initStonesSeed(balance.stones.random != 0 ? balance.stones.random : seed);
        makeEasier(balance.eases, _builderDo.loseStreak, _builderDo.allowSimplification, _builderDo.indexByBoosters);
        commonDropInit();
        specialDropInit();
        cameraDropInit();
        _allGroups = [_stoneItemsCommon, .. _stoneItemsSpecialArr, .. _stoneItemsCommonForCameras.Select(entry => entry.group)];
        addPercentsEase();
        _uniqueStonePercent = _builderDo.uniqueStonePercent;
    }

    public virtual void commonDropInit()
    {
        _stoneItemsCommon = newGroup(StoneGeneratorGroup.GROUP_COMMON);
        initializeStoneItemsGroupWithRawBalanceData(_stoneItemsCommon, rules(_builderDo.balanceData));
    }

    public virtual void specialDropInit()
    {
        _stoneItemsSpecial.Clear();
        _stoneItemsSpecialArr.Clear();
        var arrows = _builderDo.balanceData.specialArrows;
        List<string> keys = [.. arrows.Keys];
        ArrayUtils.sortArray(keys, new StringSorter());
        foreach (var key in keys)
        {
            if (key.Split('_') is not [_, var column, var row, ..]
                || !int.TryParse(column, CultureInfo.InvariantCulture, out var x) || !int.TryParse(row, CultureInfo.InvariantCulture, out var y))
                throw new FormatException($"The key \"{key}\" of \"specialArrows\" does not name a cell.");
            if (getSpecialCellGeneratorGroup(x, y, createIfNotExists: true) is { } group)
                initializeStoneItemsGroupWithRawBalanceData(group, rules(arrows[key]));
        }
    }

    public virtual void cameraDropInit()
    {
        _stoneItemsCommonForCameras.Clear();
        foreach (var source in _builderDo.balanceData.stonesOnCameras ?? [])
        {
            var group = newGroup(StoneGeneratorGroup.GROUP_CAMERA);
            initializeStoneItemsGroupWithRawBalanceData(group, source.stones.children);
            _stoneItemsCommonForCameras.Add(new StoneGeneratorGroupsForCameras(source.cameraPosX, source.cameraPosY, group));
        }
    }

    public virtual void initializeStoneItemsGroupWithRawBalanceData(StoneGeneratorGroup targetGroup,
        List<ParsedStoneDataSource> balanceData)
    {
        foreach (var source in balanceData)
        {
            var config = new StoneGeneratorItemConfig(source, _random);
            config.setGlobalRuneOnFieldParam(_runeOnField);
            var item = new StoneGeneratorItem(config);
            _injector.injectInto(item);
            home(targetGroup, config).addItem(item);
        }
        targetGroup.createSubGroup(StoneGeneratorGroup.SUBGROUP_RUNES, RUNES);
        targetGroup.createSubGroup(StoneGeneratorGroup.SUBGROUP_REGULARS, REGULARS);
    }

    // The groups that serve a cell

    /// <summary>The group of a cell with rules of its own, if it has any.</summary>
    public virtual StoneGeneratorGroup? getSpecialCellGeneratorGroup(int posX, int posY, bool createIfNotExists)
    {
        if (_field.getCell(posX, posY) is not { } cell)
        {
            Cc.log("Create stone but not setted generatorPointPosX and generatorPointPosY");
            return null;
        }
        if (cell.dropData != null && _stoneItemsSpecial.TryGetValue(cell.dropData, out var group)) return group;
        if (!createIfNotExists) return null;

        group = newGroup(StoneGeneratorGroup.GROUP_SPECIAL);
        _stoneItemsSpecial.Add(cell.dropData ??= new DropData(), group);
        _stoneItemsSpecialArr.Add(group);
        return group;
    }

    /// <summary>The group from which stones fall in at a cell without rules of its own.</summary>
    public virtual StoneGeneratorGroup getCommonItemsGroup(int posX, int posY, CameraItem? camera)
    {
        if (camera == null || _stoneItemsCommonForCameras.Count == 0 || !_field.activeArea.contains(posX, posY))
            return _stoneItemsCommon;
        var found = _stoneItemsCommonForCameras
            .Find(entry => entry.cameraPosX == camera.posX && entry.cameraPosY == camera.posY);
        return found?.group ?? _stoneItemsCommon;
    }

    /// <summary>The group that fills a cell when the level starts.</summary>
    public virtual StoneGeneratorGroup getCommonItemsGroupForStartPos(int posX, int posY) =>
        _stoneItemsCommonForCameras.Find(entry => isInWindow(entry, posX, posY))?.group ?? _stoneItemsCommon;

    /// <summary>The rules of the whole board, then those of single cells. Those of a sort and of cameras are left out.</summary>
    public virtual List<StoneGeneratorItem> getStoneItemsList(bool includeCommonDrops, bool icludeSpecialDrops)
    {
        var items = new List<StoneGeneratorItem>();
        if (includeCommonDrops) items.AddRange(_stoneItemsCommon.stoneGeneratorItems);
        if (icludeSpecialDrops)
            foreach (var group in _stoneItemsSpecialArr) items.AddRange(group.stoneGeneratorItems);
        return items;
    }

    // Stones that come and go

    /// <summary>A stone leaves the board otherwise than by an explosion: one more of its rule may come.</summary>
    public virtual void increaseAvailableCounters(GameStone stone)
    {
        if (stone.stoneType == StoneType.EMPTY) return;
        foreach (var group in _allGroups)
            if (group.increaseAvailableCounters(stone)) return;
    }

    /// <summary>A stone comes to the board: one less of its rule may come.</summary>
    public virtual void decreaseAvailableCounters(GameStone stone)
    {
        if (stone.stoneType == StoneType.EMPTY) return;
        foreach (var group in _allGroups)
            if (group.decreaseAvailableCounters(stone)) return;
    }

    /// <summary>A stone is destroyed, from which its rule may count its period.</summary>
    public virtual void updateCollectPeriod(GameStone stone)
    {
        if (stone.stoneType == StoneType.EMPTY) return;
        foreach (var group in _allGroups)
            if (group.updateCollectPeriod(stone)) return;
    }

    /// <summary>The level is won: the rules for the rest of it join in.</summary>
    public virtual void startBonusState()
    {
        if (_bonusState) return;
        _bonusState = true;
        _stoneItemsCommon.addItemsFromGroup(_stoneItemsCommon.getSubGroup(StoneGeneratorGroup.SUBGROUP_BONUS));
        foreach (var group in _stoneItemsSpecialArr)
            group.addItemsFromGroup(group.getSubGroup(StoneGeneratorGroup.SUBGROUP_BONUS));
    }

    public virtual void setBalance()
    {
        foreach (var group in _allGroups) group.resetLevelSessionAvailable();
    }

    public virtual void reset() => setBalance();

    StoneGeneratorGroup newGroup(string id) => new(id, _stonesCounter);

    static List<ParsedStoneDataSource> rules(BalanceDataSource balance) =>
        [.. balance.stones.children, .. balance.runes.children];

    static StoneGeneratorGroup home(StoneGeneratorGroup group, StoneGeneratorItemConfig config)
    {
        if (config.bonusOnly) return group.getSubGroup(StoneGeneratorGroup.SUBGROUP_BONUS);
        return config.effect == StoneEffect.CLIMB && group.groupID != StoneGeneratorGroup.GROUP_SPECIAL
            ? group.getSubGroup(StoneGeneratorGroup.SUBGROUP_CLIMB)
            : group;
    }

    bool isInWindow(StoneGeneratorGroupsForCameras entry, int posX, int posY) =>
        _cameraController.checkInsideCamera(posX, posY, entry.cameraPosX, entry.cameraPosY);

    void keepDecks()
    {
        var createdSwipes = CategoryLevels.createdSwipesCount;
        _restoreDecks = () => CategoryLevels.createdSwipesCount = createdSwipes;
        foreach (var group in _allGroups) _restoreDecks += group.keepDecks();
    }

    void restoreDecks()
    {
        _restoreDecks?.Invoke();
        _restoreDecks = null;
    }
}
