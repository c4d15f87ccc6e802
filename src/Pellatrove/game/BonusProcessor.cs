using injection;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.generators;
using pellatrove.game.stoneGenerators;
using pellatrove.game.superBonuses;
using vantex.events;

namespace pellatrove.game;

/// <summary>
/// Knows what bonus stones do when they go off: alone, set off by each other, and two swapped together. A stone may stand
/// more than once in a list of targets: every entry is one hit.
/// </summary>
public partial class BonusProcessor
{
    [Injected] protected CombinationFinder _combinationFinder;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected LevelCompleteController _levelCompleteController;
    [Injected] protected GameField _field;
    [Injected] protected GeneratorContainer _generator;
    [Injected] protected StoneCounter _stoneCounter;
    [Injected] protected CellColorController _cellColor;
    [Injected] protected BarrierExploder _barrierExploder;
    [Injected] protected IInjector _injector;
    [Injected] protected MotionController _motionController;
    [Injected] protected BossAIController _bossAIController;
    [Injected] protected RandomGenerator _random;
    [Injected] protected Exploder _exploder;

    /// <summary>What two bonus stones do together. The first rule that accepts a pair decides.</summary>
    protected readonly List<BonusBase> _bonusBuilders =
    [
        new BonusBombWithBomb(),
        new BonusBombWithDiagonal(),
        new BonusDiagonalWithDiagonal(),
        new BonusLineWithBomb(),
        new BonusLineWithDiagonal(),
        new BonusLineWithLine(),
        new BonusSquareWithBomb(),
        new BonusSquareWithDiagonal(),
        new BonusSquareWithLine(),
        new BonusSquareWithSquare(),
        new BonusSquareWithSuper(),
        new BonusSuperWithBomb(),
        new BonusSuperWithDiagonal(),
        new BonusSuperWithLine(),
        new BonusSuperWithStone(),
        new BonusSuperWithSuper(),
        new BonusIceCreamWithBonus(),
        new BonusIceCreamWithSuper(),
        new BonusIceCreamWithStone(),
    ];

    [AfterInjection]
    public virtual void postConstruct()
    {
        foreach (var rule in _bonusBuilders)
            _injector.injectInto(rule);
    }

    /// <summary>What two swapped stones do together, the moved one first; none unless there are exactly two stones.</summary>
    public virtual List<Combination>? findSuperCombinations(List<GameStone> stones) =>
        stones.Count == 2 ? findCombinations(stones[0], stones[1]) : null;

    /// <summary>The combinations of a pair, if a rule accepts it. This is no query: it draws, and changes stones.</summary>
    public virtual List<Combination>? findCombinations(GameStone one, GameStone two) =>
        _bonusBuilders.Find(rule => rule.check(one, two))?.createCombonations(one, two);

    public virtual Combination combinationFactory(
        GameStone stone, Direction? direction, List<GameStone>? horizontal, List<GameStone>? vertical,
        bool isSuper, bool bisableBariersSelect, ExplosionEffect? effect) =>
        new(stone, direction, horizontal, vertical, effect)
        {
            isSuper = isSuper,
            bisableBariersSelect = bisableBariersSelect,
        };
}
