using dorrel.console;
using injection;
using pellatrove.booster;
using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.generators;
using pellatrove.game.selector;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.controllers;

/// <summary>
/// Puts the boosters that the player chose before the level onto the board, all at once and as early as possible. The player
/// pays for them with the next move.
/// </summary>
public partial class StartBoostersController : CycleEndMechanicBase
{
    public const string MAKE_SUPER = "makeSuper";
    public const string MAKE_ICE_CREAM = "makeIceCream";
    public const string EXPLODE_SQUARE = "explodeSquare";

    /// <summary>The order in which they choose their places.</summary>
    public static readonly List<string> SELECT_QUEUE = [MAKE_SUPER, MAKE_ICE_CREAM, EXPLODE_SQUARE];

    /// <summary>The order in which they come.</summary>
    public static readonly List<string> COMBINATION_QUEUE = [EXPLODE_SQUARE, MAKE_SUPER, MAKE_ICE_CREAM];

    /// <summary>The attempt in which each booster came last.</summary>
    public static readonly Dictionary<string, int> USE_ATTEMPT = [];

    [Injected] protected FieldTable _fieldTable;
    [Injected] protected LevelCompleteController _levelCompleteController;
    [Injected] protected BossAIController _bossAIController;
    [Injected] protected RandomGenerator _random;
    [Injected] protected LevelCounter _counter;
    [Injected] protected CycleEndController _cycleEnd;
    [Injected] protected FlowerController _flowerController;
    [Injected] protected MotionController _motionController;
    [Injected] protected IInjector _injector;

    /// <summary>The stones that may become bonus stones.</summary>
    protected IStoneSelector _stonesForDrop;
    protected Dictionary<string, bool> _selectedBoosters = [];
    protected int _needStones;

    /// <summary>The boosters came before the first move; the end of that cycle has only to take note.</summary>
    protected bool _breakCycleEndController;

    public StartBoostersController() => canExecute = false;

    /// <summary>What the level offers.</summary>
    public virtual StartBoosterDataSource? boostersData { get; private set; }

    /// <summary>Looks what the player has chosen for a level.</summary>
    public virtual void setupSource(StartBoosterDataSource? boosters)
    {
        boostersData = boosters;
        if (boosters != null)
        {
            _stonesForDrop = new START_BOOSTERS_STONES(_levelCompleteController.getReqStoneTypes());
            _selectedBoosters = Repository.getInstance().selectedStartBoosters;
            _needStones = _selectedBoosters.Keys.Sum(name => boosters.getData(name)?.count ?? 0);
        }
        canExecute = _needStones > 0;
    }

    public virtual bool checkMoves() => _counter.getValue(LevelCounter.MOVE_COUNT) >= boostersData!.firstMove;

    public override bool permitExecute(int levelState) => base.permitExecute(levelState)
        && levelState is GameField.LEVEL_STATUS_PLAY or GameField.LEVEL_STATUS_FIRST_DROP;

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        markExecuted();
        if (_breakCycleEndController) completeSpawn();
        if (!executeBoostersMechanic()) return null;
        completeSpawn();
        return new CycleEndMechanicResult(CycleEndMechanicResult.WAIT_START_BOOSTERS);
    }

    /// <summary>The boosters have come. The other rules leave the board as it is until the next move.</summary>
    public virtual void completeSpawn()
    {
        Cc.log("Start boosters complete Spawn");
        canExecute = false;
        _breakCycleEndController = false;
        _cycleEnd.makeAllExecuted();
        _motionController.reset();
        _ed.addEventListener(GameEvent.UPDATE_MOVES_COUNT, userMarchHandler);
    }

    // Payment

    public virtual void userMarchHandler(Event @event)
    {
        Cc.log("Start boosters use");
        _ed.removeEventListener(GameEvent.UPDATE_MOVES_COUNT, userMarchHandler);
        _ed.addEventListener(GameEvent.APPLY_START_BOOSTERS, applyStartBoostersHandler);
        _injector.Get<BoosterController>().useStartBoosters();
    }

    public virtual void applyStartBoostersHandler(Event @event)
    {
        Cc.log("Start boosters write off");
        _ed.removeEventListener(GameEvent.APPLY_START_BOOSTERS, applyStartBoostersHandler);
    }

    // The boosters

    /// <summary>Lets all boosters come if there is a place for each of them. False when nothing was placed.</summary>
    public virtual bool executeBoostersMechanic()
    {
        if (!canExecute || _breakCycleEndController || !checkMoves()) return false;
        var targets = chooseTargets();
        if (targets.Count != _needStones) return false;

        var combinations = new List<Combination>();
        foreach (var name in COMBINATION_QUEUE)
        {
            var stones = targets.Where(target => target.Value == name).Select(static target => target.Key).ToList();
            if (stones.Count == 0) continue;
            USE_ATTEMPT[name] = Repository.getInstance().sesionAttempt;
            combinations.Add(createCombination(name, stones));
            _flowerController.removeRandomFlowerColor(stones);
        }
        _ed.dispatchEvent(new GameEvent(GameEvent.START_BOOSTERS_DROP, combinations));
        _breakCycleEndController = true;
        return true;
    }

    Combination createCombination(string name, List<GameStone> stones) => name switch
    {
        EXPLODE_SQUARE => createSquareBusterCombination(stones),
        MAKE_SUPER => createSpawnBoosterCombination(stones, StoneEffect.SUPER),
        MAKE_ICE_CREAM => createSpawnBoosterCombination(stones, StoneEffect.ICE_CREAM),
        _ => throw new ArgumentException($"There is no start booster \"{name}\".", nameof(name)),
    };

    /// <summary>Turns stones into bonus stones of their colour.</summary>
    public virtual Combination createSpawnBoosterCombination(List<GameStone> list, StoneEffect effect)
    {
        var combination = new Combination(copyOf(list[0]), null, list, effect: ExplosionEffect.SPAWN_START_BOOSTER, fromBooster: true)
        {
            bisableBariersSelect = true,
        };
        foreach (var stone in list)
        {
            var bonus = new GameStone(stone.stoneType, stone.posX, stone.posY, effect);
            _field.mirrorUpdateStone(bonus);
            combination.addSpawnedStones(stone, bonus);
            combination.addEffectStones(stone, ExplosionEffect.SPAWN_STONE);
        }
        return combination;
    }

    public virtual Combination createSquareBusterCombination(List<GameStone> list)
    {
        foreach (var stone in list) stone.destroyFromSquare = true;
        return new Combination(copyOf(list[0]), null, list, effect: ExplosionEffect.SQUARE_START_BOOSTER, fromBooster: true);
    }

    static GameStone copyOf(GameStone stone) => new(StoneType.RANDOM, stone.posX, stone.posY) { duplicate = true };
}
