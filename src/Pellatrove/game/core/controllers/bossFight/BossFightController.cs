using injection;
using pellatrove.game.controllers;
using pellatrove.game.events;
using pellatrove.game.generators;
using pellatrove.game.hero;
using pellatrove.game.requirements;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.misc.sort;
using vantex.events;

namespace pellatrove.game.core.controllers.bossFight;

/// <summary>
/// The fight against a boss. Goals with a damage are its tasks: a few are active at a time, and what the player does for them
/// wears the boss out. The count of the goal "boss_fight" is how much it bears.
/// </summary>
public class BossFightController : CycleEndMechanicBase
{
    public const int STAGE_1 = 1;
    public const int STAGE_2 = 2;
    public const int STAGE_3 = 3;

    /// <summary>What is counted of blockers that spread, while they are on the board and when they are destroyed.</summary>
    static readonly HashSet<string> SPREADING =
    [
        StoneType.WATER.name, WaterController.WATER_DESTROY,
        RequirementSubtype.SAND, SandController.SAND_DESTROY,
        LevelCounter.INK_ELEMENT, InkController.INK_ELEMENT_DESTROY,
    ];

    [Injected] protected LevelCompleteController _lCController;
    [Injected] protected LevelCounter _counter;
    [Injected] protected BossFightSpawnBlockers _spawner;
    [Injected] protected RandomGenerator _random;

    protected List<LevelRequirement> _requirements = [];

    /// <summary>The level's counts when damage was last looked for.</summary>
    protected LevelCounter _copyCounter;

    /// <summary>Tasks that are done for good.</summary>
    protected readonly HashSet<LevelRequirement> _complete = [];

    protected int _bossStage = STAGE_1;

    /// <summary>Chance has no seed yet while the level's objects are made, so the first order of the tasks waits.</summary>
    protected bool _isOrderOpen;

    /// <summary>The goal that describes the boss; none in other levels.</summary>
    public virtual LevelRequirement? boss { get; private set; }

    public virtual BossSettings? bossSettings => boss?.bossSettings;

    public virtual bool isBossLevel => boss != null;

    /// <summary>Counts what was done for tasks while their turn was.</summary>
    public virtual LevelCounter? bossCounter { get; private set; }

    /// <summary>The tasks of the moment, by their goals, in the order in which they came.</summary>
    public virtual OrderedDictionary<LevelRequirement, BossFightData> active { get; } = [];

    [AfterInjection]
    public virtual void init()
    {
        _requirements = _lCController.requirements;
        var goal = LevelCompleteController.findRequirementByType(_requirements, RequirementTypes.BOSS_FIGHT);
        if (goal?.bossSettings is not { } settings) return;

        boss = goal;
        bossCounter = new LevelCounter();
        _copyCounter = _counter.copy();
        addToDictionary(active, activeList(), settings.maxActiveTacks);
        _spawner.setup(settings, RequirementTypes.BOSS_FIGHT, goal.getCount());
        _ed.addEventListener(GameEvent.BOSS_DAMAGE, bossDamageHandler);
        _isOrderOpen = settings.typeChangeRequirement == BossSettings.TYPE_CHANGE_RANDOM;
        if (!_isOrderOpen) updateActive();
    }

    // Damage

    public virtual void bossDamageHandler(Event @event) => updateDamage();

    /// <summary>Takes off the boss what the player has done for tasks whose turn it is. The rest is lost for the fight.</summary>
    public virtual void updateDamage()
    {
        if (boss == null) return;

        orderFirst();
        foreach (var (key, change) in _counter.difference(_copyCounter).data)
        {
            var spreads = SPREADING.Contains(key);
            if (goalCounterKey(key) is { } task && active.TryGetValue(task, out var data) && data.availableDamage)
                for (var i = 0; i < change && isOpen(task, key, spreads); i++)
                {
                    bossCounter!.addCounterValue(key, 1);
                    _counter.addCounterValue(RequirementTypes.BOSS_FIGHT, task.getDamage());
                }
            if (spreads) bossCounter!.setCounterValue(key, _counter.getValue(key));
        }
        changeBossState();
        _copyCounter = _counter.copy();
    }

    bool isOpen(LevelRequirement task, string key, bool spreads) =>
        !isComplete(task) || spreads && bossCounter!.getValue(key) < task.getCount();

    /// <summary>After each third of its health, the boss is another one. One blow may take two of them.</summary>
    public virtual void changeBossState()
    {
        var damage = _counter.getValue(RequirementTypes.BOSS_FIGHT);
        var third = boss!.getCount() / 3.0;
        if (_bossStage == STAGE_1 && damage >= third) enter(STAGE_2, HeroState.CHANGE_STAGE_12);
        if (_bossStage == STAGE_2 && damage >= third * 2) enter(STAGE_3, HeroState.CHANGE_STAGE_23);
    }

    void enter(int stage, StateDescription change)
    {
        _bossStage = stage;
        _ed.dispatchEvent(new HeroEvent(HeroEvent.PLAY, change));
    }

    // The end of a move

    public override bool permitExecute(int levelState) => isBossLevel && !executed && canExecute;

    /// <summary>Acts in every pass, and never keeps the others from theirs.</summary>
    public override void markExecuted()
    {
    }

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        cycleEnded();
        return null;
    }

    /// <summary>Puts new tasks into the place of those that are done, and lets the next one have its turn.</summary>
    public virtual void cycleEnded()
    {
        orderFirst();
        foreach (var data in active.Values) data.decrementMoves();

        var done = active.Keys.Where(isComplete).ToList();
        foreach (var task in done)
        {
            _complete.Add(task);
            resetCounter(task);
            active.Remove(task);
        }
        addToDictionary(active, activeList(), done.Count);
        updateActive();
        if (done.Count > 0) _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_MIRROR_STONES));
        _ed.dispatchEvent(new GameEvent(GameEvent.BOSS_FIGHT_UPDATE));
    }

    /// <summary>What was done for the task must not help the next one that wants the same.</summary>
    public virtual void resetCounter(LevelRequirement requirement)
    {
        foreach (var key in bossCounter!.data.Keys.ToList())
            if (claims(requirement, key)) bossCounter.setCounterValue(key, 0);
    }

    // Tasks

    /// <summary>Goals that may become active. Of several that want the same, the first goes first.</summary>
    public virtual List<LevelRequirement> activeList()
    {
        List<LevelRequirement> found = [];
        foreach (var goal in _requirements)
            if (goal.getDamage() > 0 && !_complete.Contains(goal) && !isComplete(goal) && !useNow(goal)
                && !found.Exists(other => equalsRequirement(other, goal)))
                found.Add(goal);
        return found;
    }

    /// <summary>Enters the first goals of the queue.</summary>
    public virtual void addToDictionary(OrderedDictionary<LevelRequirement, BossFightData> map, List<LevelRequirement> list, int count)
    {
        ArrayUtils.sortArray(list, new LevelRequirementQueueSorter());
        foreach (var goal in list.Take(count)) map[goal] = new BossFightData(goal);
    }

    public virtual bool useNow(LevelRequirement requirement) => active.Keys.Any(task => equalsRequirement(task, requirement));

    public virtual bool equalsRequirement(LevelRequirement one, LevelRequirement other) =>
        one.getType() == other.getType() && one.getSubType() == other.getSubType() && one.getStone() == other.getStone();

    public virtual bool isComplete(LevelRequirement requirement) => _lCController.isRequirementComplete(requirement);

    public virtual bool isRequirementActive(LevelRequirement requirement) => active.Keys.Any(requirement.isSame);

    public virtual bool isFrozen() => active.Keys.Any(_lCController.isRequirementFrozen);

    /// <summary>The goal for which a count of the level is made.</summary>
    public virtual LevelRequirement? goalCounterKey(string key) =>
        _requirements.Find(goal => !_complete.Contains(goal) && claims(goal, key));

    bool claims(LevelRequirement goal, string key) => _lCController.findChecker(goal.getType())?.goalCounterKey(goal, key) == true;

    // Turns

    void orderFirst()
    {
        if (!_isOrderOpen) return;

        _isOrderOpen = false;
        updateActive();
    }

    /// <summary>Says when the turn of each task comes. There is always one.</summary>
    public virtual void updateActive()
    {
        switch (bossSettings!.typeChangeRequirement)
        {
            case BossSettings.TYPE_CHANGE_RANDOM: updateRandom(); break;
            case BossSettings.TYPE_CHANGE_CYCLE: updateCycle(); break;
        }
        if (findCurrentActive() == null) findMinMovesToActive()?.updateMovesToActive(0);
    }

    public virtual void updateCycle() => takeTurns(static list => ArrayUtils.sortArray(list, new BossFightDataSorter()));

    public virtual void updateRandom() => takeTurns(list => ArrayUtils.randomSort(list, _random));

    /// <summary>The task whose turn has come goes to the front, and the one before it to the back.</summary>
    void takeTurns(Action<List<BossFightData>> order)
    {
        var next = findDecrementComplete();
        var present = next == null ? null : findCurrentActive();
        var list = active.Values.Where(data => data != next && data != present).ToList();
        order(list);
        if (next != null)
        {
            next.decrementComplete = false;
            list.Insert(0, next);
        }
        if (present != null)
        {
            present.needUpdateMoves = true;
            list.Add(present);
        }
        for (var i = 0; i < list.Count; i++)
            if (list[i].needUpdateMoves) list[i].updateMovesToActive(i * bossSettings!.movesToChangeRequirement);
    }

    /// <summary>The task that has had its turn until now.</summary>
    public virtual BossFightData? findCurrentActive() =>
        active.Values.FirstOrDefault(static data => !data.decrementComplete && data.availableDamage);

    /// <summary>The task whose turn has just come.</summary>
    public virtual BossFightData? findDecrementComplete() => active.Values.FirstOrDefault(static data => data.decrementComplete);

    public virtual BossFightData? findMinMovesToActive() => active.Values.MinBy(static data => data.movesToActive);
}
