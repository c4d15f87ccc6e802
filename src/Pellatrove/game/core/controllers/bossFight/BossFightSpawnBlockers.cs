using injection;
using pellatrove.domain;
using pellatrove.game.controllers;
using pellatrove.game.data;
using pellatrove.game.events;
using pellatrove.game.generators;
using pellatrove.game.hero;
using pellatrove.game.requirements;
using pellatrove.game.selector;
using pellatrove.graphics;
using pellatrove.misc;
using vantex.events;

namespace pellatrove.game.core.controllers.bossFight;

/// <summary>
/// A boss throws blockers onto the board every few moves, and shows a move before that he is going to. Whoever hurts him
/// enough in that move is spared, and moves with a booster don't count.
/// </summary>
public class BossFightSpawnBlockers : CycleEndMechanicBase
{
    /// <summary>All that he can throw.</summary>
    public static readonly List<BossBlockerData> BLOCKERS =
    [
        new("nothing", 0, null, ""),
        new("net 1", 1, new() { netLevel = 1 }, RequirementSubtype.NET, StoneSelector.BOSS_FIGHT_SPAWN),
        new("net 2", 2, new() { netLevel = 2 }, RequirementSubtype.NET, StoneSelector.BOSS_FIGHT_SPAWN),
        blocker("plate 1", 3, StoneType.PLATE, 1),
        blocker("plate 2", 4, StoneType.PLATE, 2),
        blocker("plate 3", 5, StoneType.PLATE, 3),
        blocker("plate 4", 6, StoneType.PLATE, 4),
        blocker("plate 5", 7, StoneType.PLATE, 5),
        blocker("swirl 1", 14, StoneType.SWIRL, 1),
        blocker("swirl 2", 37, StoneType.SWIRL, 2),
        amber(15, 1),
        amber(16, 2),
        amber(17, 3),
        amber(18, 4),
        amber(19, 5),
        amber(20, 6),
        water(21, 1),
        water(26, 2),
        ice(22, 1),
        ice(23, 2),
        onGround("sand 1", 24, new() { sandLevel = 1 }, RequirementSubtype.SAND),
        onGround("sand 2", 25, new() { sandLevel = 2 }, RequirementSubtype.SAND),
        onGround("inkwell 1", 27, new(StoneType.INKWELL) { level = 1 }, StoneType.INKWELL.name),
        onGround("inkwell 2", 28, new(StoneType.INKWELL) { level = 2 }, StoneType.INKWELL.name),
        onGround("inkwell 3", 29, new(StoneType.INKWELL) { level = 3 }, StoneType.INKWELL.name),
        onGround("ink 1", 30, new() { inkLevel = 1 }, LevelCounter.INK_ELEMENT),
        onGround("ink element 1", 31, new() { inkElementLevel = 1 }, LevelCounter.INK_ELEMENT),
        onGround("ink element 2", 32, new() { inkElementLevel = 2 }, LevelCounter.INK_ELEMENT),
        flower(33, 1, StoneEffect.FLOWER_1),
        flower(34, 2, StoneEffect.FLOWER_2),
        flower(35, 3, StoneEffect.FLOWER_3),
        ice(36, 3),
    ];

    [Injected] protected FieldTable _table;
    [Injected] protected StoneCounter _stoneCounter;
    [Injected] protected LevelCounter _counter;
    [Injected] protected LevelCompleteController _levelComplete;
    [Injected] protected PosterController _posterController;
    [Injected] protected WaterController _waterController;
    [Injected] protected InkController _inkController;
    [Injected] protected RandomGenerator _random;

    /// <summary>None in a level without a boss, or with one who throws nothing.</summary>
    protected BossBlockerData? _blockerData;

    protected BossSettings _bossSettings;

    /// <summary>What the boss has taken until now is counted by this name.</summary>
    protected string _counterKey = "";

    protected int _needCount;

    /// <summary>The player has used a booster in this move.</summary>
    protected bool _applyBooster;

    /// <summary>How far the boss was down when he last took aim, or gave up.</summary>
    protected int _lastPercents;

    /// <summary>It is time, but no stone could be hit. He tries again after every move.</summary>
    protected bool _waitFreeStones;

    static BossBlockerData blocker(string label, int id, StoneType kind, int level) => new(
        label, id, new(kind) { effect = StoneEffect.NONE, level = level }, kind.name, StoneSelector.BOSS_FIGHT_SPAWN);

    static BossBlockerData amber(int id, int level) =>
        new($"amber {level}", id, new() { amberLevel = level }, RequirementSubtype.AMBER, StoneSelector.BOSS_FIGHT_SPAWN);

    static BossBlockerData water(int id, int level) => onGround(
        $"water {level}", id, new(StoneType.WATER) { effect = StoneEffect.NONE, level = level }, StoneType.WATER.name);

    static BossBlockerData flower(int id, int blossoms, StoneEffect effect) => new(
        $"flower {blossoms}", id, new(StoneType.FLOWER) { effect = effect }, RequirementTypes.FLOWER, StoneSelector.BOSS_FIGHT_SPAWN_FLOWER);

    /// <summary>Not on mirrors.</summary>
    static BossBlockerData onGround(string label, int id, BossBlockerDataParams what, string typeFill) =>
        new(label, id, what, typeFill, StoneSelector.BOSS_FIGHT_SPAWN_NO_MIRROR);

    /// <summary>Over posters first, and where there is the least of it.</summary>
    static BossBlockerData ice(int id, int level)
    {
        List<IStoneSelector> selectors = [];
        for (var i = 1; i <= level; i++) selectors.Add(new BOSS_FIGHT_SPAWN_POSTER(i));
        for (var i = 1; i <= level; i++) selectors.Add(new BOSS_FIGHT_SPAWN_ICE(i));
        return new($"ice {level}", id, new() { setIceLevel = level }, RequirementTypes.ICE, [.. selectors]);
    }

    /// <param name="counterKey">The type of the goal that describes the boss.</param>
    /// <param name="count">How much he bears.</param>
    public virtual void setup(BossSettings? settings, string counterKey, int count)
    {
        if (settings == null) return;

        (_bossSettings, _counterKey, _needCount) = (settings, counterKey, count);
        _blockerData = getBlockerData();
        if (_blockerData != null) _ed.addEventListener(GameEvent.APPLY_BOOSTER, applyBoosterHandler);
    }

    /// <summary>What he throws in this level.</summary>
    public virtual BossBlockerData? getBlockerData() =>
        _bossSettings.moveSpawn > 0 && findDataById(_bossSettings.idSpawn) is { @params: not null } data ? data : null;

    public virtual BossBlockerData? findDataById(int id) => BLOCKERS.Find(data => data.id == id);

    public virtual void applyBoosterHandler(Event @event) => _applyBooster = true;

    // The end of a move

    /// <summary>The fall that opens the level is no move.</summary>
    public override bool permitExecute(int levelState) =>
        _blockerData != null && levelState != GameField.LEVEL_STATUS_FIRST_DROP && base.permitExecute(levelState);

    /// <summary>The move with which the window travels counts for nothing.</summary>
    public override void cameraWasChanged()
    {
        if (_blockerData != null) resetSpawn(cameraChanged: true);
        base.cameraWasChanged();
    }

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        markExecuted();
        return cycleEnded();
    }

    public virtual CycleEndMechanicResult? cycleEnded()
    {
        if (_levelComplete.getStatus() == LevelCompleteController.WON)
        {
            play(HeroState.ABORT_SPAWN_BLOCKER);
            return null;
        }
        _counter.addCounterValue(LevelCounter.BOSS_SPAWN_COUNT, 1);
        var isSpared = resetSpawn(cameraChanged: false);
        if (_applyBooster)
        {
            _applyBooster = false;
            if (!isSpared) _counter.decrementCounterValue(LevelCounter.BOSS_SPAWN_COUNT, 1);
            return null;
        }
        return isTime() ? spawn() : null;
    }

    /// <summary>Counts, and takes aim a move before.</summary>
    bool isTime()
    {
        if (_waitFreeStones) return true;

        var count = _counter.getValue(LevelCounter.BOSS_SPAWN_COUNT);
        if (count == 0) return false;
        if ((count + 1) % _bossSettings.moveSpawn == 0)
        {
            _lastPercents = percents;
            play(HeroState.PREPARE_SPAWN_BLOCKER);
        }
        return count % _bossSettings.moveSpawn == 0;
    }

    /// <summary>Spares the player who has hurt the boss enough since he took aim. False when nothing was due, either.</summary>
    public virtual bool resetSpawn(bool cameraChanged)
    {
        var due = _counter.getValue(LevelCounter.BOSS_SPAWN_COUNT) % _bossSettings.moveSpawn;
        if (percents - _lastPercents < _bossSettings.percentSpawn || due != 0 && !(due == 1 && cameraChanged)) return false;

        _counter.setCounterValue(LevelCounter.BOSS_SPAWN_COUNT, 0);
        play(HeroState.ABORT_SPAWN_BLOCKER);
        _lastPercents = percents;
        _waitFreeStones = false;
        return true;
    }

    int percents => _needCount > 0 ? (int)((double)_counter.getValue(_counterKey) / _needCount * 100) : 0;

    void play(StateDescription state) => _ed.dispatchEvent(new HeroEvent(HeroEvent.PLAY, state));

    // The throw

    CycleEndMechanicResult? spawn()
    {
        var stones = chooseStones();
        _waitFreeStones = stones.Count == 0;
        if (_waitFreeStones) return null;

        foreach (var stone in stones)
        {
            _stoneCounter.decreaseStoneCounter(stone);
            StoneUtils.updateParams(stone, _table.getCell(stone.posX, stone.posY), _blockerData!.@params!);
            _stoneCounter.increaseStoneCounter(stone);
            updateManagers(stone);
        }
        _ed.dispatchEvent(new GameEvent(GameEvent.BLOCKERS_FILL, new BlokersFillData(_blockerData!.typeFill, stones)));
        play(HeroState.SPAWN_BLOCKER);
        _counter.setCounterValue(LevelCounter.BOSS_SPAWN_COUNT, 0);
        return new CycleEndMechanicResult(CycleEndMechanicResult.BOSS_SPAWN_BLOCKER, stones);
    }

    /// <summary>Chance decides. Bonus stones are hit only when there are too few others.</summary>
    List<GameStone> chooseStones()
    {
        List<GameStone> candidates = [];
        foreach (var selector in _blockerData!.selectors)
            if ((candidates = _field.selectStones(selector, SelectType.ACTIVE_FIELD)).Count > 0) break;
        var reserve = selectBonus(candidates);
        if (Repository.getInstance().showMarkForCell)
            _ed.dispatchEvent(new GameEvent(GameEvent.HIGHLIGHT_SPAWN_TARGET_CELL, candidates));

        List<GameStone> chosen = [];
        ArrayUtils.fillRandomVec(candidates, chosen, _bossSettings.countSpawn, _random);
        ArrayUtils.fillRandomVec(reserve, chosen, _bossSettings.countSpawn - chosen.Count, _random);
        return chosen;
    }

    /// <summary>Takes the bonus stones out of a list.</summary>
    public virtual List<GameStone> selectBonus(List<GameStone> stones)
    {
        var bonuses = stones.FindAll(static stone => stone.effect != StoneEffect.NONE);
        stones.RemoveAll(static stone => stone.effect != StoneEffect.NONE);
        return bonuses;
    }

    /// <summary>Tells the rule of the blocker of one more.</summary>
    public virtual void updateManagers(GameStone stone)
    {
        var change = _blockerData!.@params!;
        if (change.stoneType == StoneType.WATER) _waterController.updateWaterCount();
        else if (change.setIceLevel != null) _posterController.spawnBlockerToCell(_table.getCell(stone.posX, stone.posY));
        else if (change.inkLevel != null || change.inkElementLevel != null) _inkController.updateInkElementsCount(force: true);
        else if (change.sandLevel != null || change.stoneType == StoneType.FLOWER)
            _field.updateMechanics(stone, _bossSettings.flowerRandom);
    }
}
