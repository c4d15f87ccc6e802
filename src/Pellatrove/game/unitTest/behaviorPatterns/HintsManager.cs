using injection;
using pellatrove.domain;
using pellatrove.game.controllers;
using pellatrove.game.generators;
using pellatrove.game.requirements;
using pellatrove.game.selector.cells;
using pellatrove.game.stoneGenerators;
using pellatrove.game.unitTest.behaviorPatterns.typeCheckers;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.misc.sort;
using quorlin;
using EventDispatcher = vantex.events.EventDispatcher;
using FrameEvent = quorlin.events.Event;

namespace pellatrove.game.unitTest.behaviorPatterns;

/// <summary>
/// Finds the best move while the player thinks: it plays every possible move on the board itself, one a frame, judges what
/// came of it and takes it back. Stop it before anything changes the board, which is in its hands until the search ends.
/// </summary>
public partial class HintsManager : EventDispatcher
{
    /// <summary>The first kind of move that there is decides.</summary>
    public const int QUEUE_SELECT = 1;

    /// <summary>Kinds are drawn by their weights.</summary>
    public const int RANDOM_SELECT = 2;

    public const int COMBINATIONS_PER_FRAME = 1;

    static readonly TypeCombinationCheckerQueueSorter BY_QUEUE = new();
    static readonly TypeCombinationCheckerWeightSorter BY_WEIGHT = new();

    /// <summary>From which trials draw. One for all analysers, so that a replay advises the same moves.</summary>
    protected static uint _seed;

    [Injected] protected GameField _field;
    [Injected] protected FieldTable _fieldTable;
    [Injected] protected Exploder _exploder;
    [Injected] protected LevelCompleteController _LCController;
    [Injected] protected BonusCollector _bonusCollector;
    [Injected] protected IInjector _injector;
    [Injected] protected GeneratorContainer _generator;
    [Injected] protected RandomGenerator _random;
    [Injected] protected CombinationFinder _combinationFinder;

    /// <summary>In the order in which they are asked what kind a move is.</summary>
    protected readonly List<TypeCombinationChecker> _checkers = [];

    protected readonly LevelCounter _counterCopy = new();
    protected readonly List<int> _analyzed = [];
    protected GoalPriorityUtils _goalUtils;

    protected List<GameCell> _allCells = [];
    protected List<Combination> _combinations = [];
    protected int _currentCombinationIndex;
    protected bool _analyzing;

    /// <summary>In seconds: the start of a running analysis, or how long the last one took.</summary>
    protected float _analyzeTime;

    protected Combination? _bestCombination;
    protected int _typeSelect;

    [AfterInjection]
    public virtual void initilize()
    {
        _goalUtils = new GoalPriorityUtils(_field, _LCController, _field.getCounter(), _counterCopy, _bonusCollector);
        addChecker(new ColorCellsBehavior(), 1);
        addChecker(new AntiColorCellsBehavior(), 16);
        addChecker(new BonusesMergeBehavior(), 2);
        addChecker(new MarkBehavior(), 3);
        addChecker(new SpecialDropBehavior(), 4);
        addChecker(new SuperComboBehavior(), 5);
        addChecker(new ChestBehavior(), 6);
        addChecker(new HornBehavior(), 7);
        addChecker(new InkwellBehavior(), 8);
        addChecker(new BottomBehavior(), 9);
        addChecker(new BonusCreateBehavior(_bonusCollector), 10);
        addChecker(new KeysBehavior(), 11);
        addChecker(new Radius2Behavior(), 12);
        addChecker(new Radius3Behavior(), 13);
        addChecker(new BarriersBehavior(), 14);
        addChecker(new RandomBehavior(), 15);
        setWeight([], QUEUE_SELECT, isPrioritySelect: true);
    }

    [BeforeTeardown]
    public virtual void destroy() => stopAnalyzeCombinations();

    /// <param name="queueId">The place in the order of preference.</param>
    public virtual void addChecker(TypeCombinationChecker checker, int queueId)
    {
        _injector.injectInto(checker);
        checker.goalUtils = _goalUtils;
        checker.queueSelect = queueId;
        _checkers.Add(checker);
    }

    /// <summary>Says how moves are chosen: by queue or by lot among the kinds, and by worth or by lot within a kind.</summary>
    public virtual void setWeight(List<BehaviorData> weights, int typeSelect, bool isPrioritySelect)
    {
        _typeSelect = typeSelect;
        foreach (var checker in _checkers)
        {
            checker.prioritySelect = isPrioritySelect;
            foreach (var data in weights)
                if (data.type == checker.type) checker.weight = (int)data.percent;
        }
    }

    public virtual void setSeed(uint seed) => _seed = seed;

    /// <summary>What the moves should serve.</summary>
    public virtual List<LevelRequirement> requirements => _LCController.getCurrentRequirements();

    // Analysis

    public virtual void startAnalyzeCombinations()
    {
        if (_analyzing) return;

        _random.startHintMode((int)_seed);
        _analyzing = true;
        _analyzeTime = Utils.GetTimerSeconds();
        _allCells = _fieldTable.selectCells(CellSelector.ALL_REAL_CELLS, SelectType.ACTIVE_FIELD);
        _goalUtils.requirements = requirements;
        updateGoal(_goalUtils.goalCells, _goalUtils.specialDropCells);
        foreach (var checker in _checkers) checker.reset();
        _bestCombination = null;
        _currentCombinationIndex = 0;
        _combinations = _field.findPossibleCombination(directionRules.RULE_EQUAL_TYPE.instance);
        _board.take(_allCells);
        _counterCopy.applyCopy(_field.getCounter(), fastCopy: false);
        _field.isUnit = true;
        Quorlin.current?.stage.addEventListener(FrameEvent.ENTER_FRAME, onEnterFrame);
    }

    /// <summary>Ends the search at once, for players that see no frames.</summary>
    public virtual void unitTestAnalyzeCombinations()
    {
        if (!_analyzing) return;
        while (_currentCombinationIndex < _combinations.Count) tryNext();
        complete();
    }

    public virtual void onEnterFrame(FrameEvent @event)
    {
        if (!_analyzing) return;
        if (_currentCombinationIndex == _combinations.Count)
        {
            finishAnalyzeCombinations();
            return;
        }
        for (var i = 0; i < COMBINATIONS_PER_FRAME && _currentCombinationIndex < _combinations.Count; i++) tryNext();
    }

    public virtual void finishAnalyzeCombinations()
    {
        if (!_analyzing) return;
        complete();
        dispatchEvent(new GameEvent(GameEvent.COMBINATION_ANALIZE_COMPLETE));
    }

    /// <summary>Gives the board back. No best move is known then.</summary>
    public virtual void stopAnalyzeCombinations()
    {
        if (!_analyzing) return;
        _analyzing = false;
        _field.isUnit = false;
        Quorlin.current?.stage.removeEventListener(FrameEvent.ENTER_FRAME, onEnterFrame);
        _random.stopHintMode();
    }

    /// <summary>The choice may draw, and still from the trials' own stream.</summary>
    void complete()
    {
        _bestCombination = getCombinationNext();
        _analyzeTime = Utils.GetTimerSeconds() - _analyzeTime;
        stopAnalyzeCombinations();
    }

    void tryNext() => getCombinationData(_combinations[_currentCombinationIndex++]);

    // Results

    /// <summary>None before the end of the search, and without any move.</summary>
    public virtual Combination? getBestCombination() => _bestCombination;

    /// <summary>The possible moves.</summary>
    public virtual List<Combination> getCombinations() => _combinations;

    public virtual float getAnalizeTime() => _analyzeTime;

    /// <summary>The next best move. Each is handed out once.</summary>
    public virtual Combination? getCombinationNext() => _typeSelect switch
    {
        QUEUE_SELECT => getQueueCombination(),
        RANDOM_SELECT => getRandomCombination(),
        _ => null,
    };

    public virtual Combination? getQueueCombination()
    {
        List<TypeCombinationChecker> queue = [.. _checkers];
        ArrayUtils.sortArray(queue, BY_QUEUE);
        foreach (var checker in queue)
            if (takeFrom(checker) is { } move) return move;
        return null;
    }

    public virtual Combination? getRandomCombination()
    {
        var available = getAvailableCheckers();
        changePriority(available);
        ArrayUtils.sortArray(available, BY_WEIGHT);
        var move = findByRandom(_random.nextInt(getSumPercent(available)), available) is { } checker ? takeFrom(checker) : null;
        resetPriority();
        return move;
    }

    static Combination? takeFrom(TypeCombinationChecker checker)
    {
        var move = checker.getCombination();
        move?.checkerType = checker.type;
        return move;
    }

    /// <summary>The one in whose share of the sum of weights the number lies.</summary>
    public static TypeCombinationChecker? findByRandom(double number, List<TypeCombinationChecker> checkers)
    {
        var sum = 0;
        foreach (var checker in checkers)
        {
            sum += checker.weight;
            if (sum >= number) return checker;
        }
        return checkers.Count > 0 ? checkers[^1] : null;
    }

    /// <summary>Those that know a move.</summary>
    public virtual List<TypeCombinationChecker> getAvailableCheckers() =>
        _checkers.FindAll(static checker => checker.combinations.Count > 0);

    public virtual int getSumPercent(List<TypeCombinationChecker> checkers)
    {
        var sum = 0;
        foreach (var checker in checkers) sum += checker.weight;
        return sum;
    }

    /// <summary>For an analyser that changes the weights for one choice.</summary>
    public virtual void changePriority(List<TypeCombinationChecker> checkers)
    {
    }

    public virtual void resetPriority()
    {
    }

    // What kind of move the player has made

    /// <summary>The place of the first checker that knows the kind of the move, which may change the priority of that.</summary>
    public int getBehaviorIndex(Combination combination)
    {
        var index = _checkers.FindIndex(checker => checker.check(combination));
        return index < 0 ? _checkers.Count - 1 : index;
    }

    public int getBehaviorType(Combination combination) => _checkers[getBehaviorIndex(combination)].type;

    /// <summary>Remembers the kind of a move.</summary>
    public virtual void analyze(Combination? combination)
    {
        if (combination != null) addAnalyze(getBehaviorIndex(combination));
    }

    public virtual void addAnalyze(int index) => _analyzed.Add(index);

    public virtual List<int> analyzed => _analyzed;

    /// <summary>Whether a goal wants the stone.</summary>
    public bool isStoneGoal(GameStone? stone) => stone != null && _goalUtils.checkStone(stone);
}
