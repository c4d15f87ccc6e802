using injection;
using pellatrove.configurations;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.column;
using pellatrove.game.core.controllers.conveyor;
using pellatrove.game.core.controllers.platform;
using pellatrove.game.events;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game;

/// <summary>
/// Carries out one step of a cascade: makes trees of explosions out of combinations, applies them to the board and tells
/// the views. When these have shown the step, the stones may fall.
/// </summary>
public partial class Exploder
{
    public const string STONES_EXPLODED = "stones_exploded";

    [Injected] protected GameField _field;
    [Injected] protected FieldTable _fieldTable;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected LevelCounter _levelCounter;
    [Injected] protected IGameConstants _constants;
    [Injected] protected BonusCollector _bonusCollector;
    [Injected] protected BonusProcessor _bonusProcessor;
    [Injected] protected BarrierExploder _barrierExploder;
    [Injected] protected ScoreController _scoreController;
    [Injected] protected LevelCompleteController _levelCompleteController;
    [Injected] protected SwipeBonusController _swipeBonus;
    [Injected] protected PlatformController _platformController;
    [Injected] protected ConveyorController _conveyorController;
    [Injected] protected WaterController _waterController;
    [Injected] protected PosterController _posterController;
    [Injected] protected CraftController _craftController;
    [Injected] protected GlassController _glassController;
    [Injected] protected CellColorController _colorController;
    [Injected] protected SandController _sandController;
    [Injected] protected InkwellController _inkwellController;
    [Injected] protected InkController _inkController;
    [Injected] protected HornController _hornController;
    [Injected] protected MirrorController _mirrorController;
    [Injected] protected FlowerController _flowerController;
    [Injected] protected ColumnController _columnController;

    [AfterInjection]
    public virtual void initialize() =>
        _ed.addEventListener(GameEvent.EXPLOSION_VIEW_COMPLETE, explosionViewCompleteHandler);

    public virtual void explosionViewCompleteHandler(Event @event) => stonesExploded();

    /// <summary>Ends the step: the stones may fall.</summary>
    public virtual void stonesExploded()
    {
        clearStepFlags();
        _ed.dispatchEvent(new Event(STONES_EXPLODED));
    }

    /// <summary>The step. When it returns, the board is complete; the views still have to show how it came about.</summary>
    public virtual void explodeCombinations(List<Combination> combinations)
    {
        var explosions = doExplodeCombinations(combinations);
        if (explosions.Count == 0)
        {
            stonesExploded();
            return;
        }
        insertBonuses(explosions);
        _ed.dispatchEvent(new ExploderEvent(ExploderEvent.EXPLOSION_VIEW, explosions, combinations));
    }

    /// <summary>Applies the combinations to the board and answers the root explosion of each. A simulated board keeps its layers and levels.</summary>
    public virtual List<Explosion> doExplodeCombinations(List<Combination> combinations)
    {
        var explosions = createExplosions(combinations);
        _colorController.update(explosions, combinations);
        if (_field.isUnit)
            return explosions;

        _columnController.update(explosions);
        explodeCells(explosions, isChild: false);
        explodeStones(explosions);
        clearExplosionKey(explosions);
        updateMechanics(explosions);
        return explosions;
    }

    void updateMechanics(List<Explosion> explosions)
    {
        _inkController.updateInkElementsCount();
        _sandController.update(explosions);
        _waterController.update(explosions);
        _platformController.update(explosions);
        _conveyorController.update(explosions);
        _inkwellController.updateInkwellCount();
        _hornController.updateHornCount();
        _scoreController.sinhroniseScores();
    }

    void insertBonuses(List<Explosion> explosions)
    {
        foreach (var explosion in explosions)
            if (explosion is { isBonus: true, createdBonus: { } bonus })
                _field.manualStoneInsert(bonus.posX, bonus.posY, bonus);
    }

    /// <summary>Targets of this step's blasts may be chosen again in the next one. The views read the flags until now.</summary>
    void clearStepFlags()
    {
        for (var x = 0; x < _fieldTable.width; x++)
            for (var y = 0; y < _fieldTable.height; y++)
                if (_fieldTable.getStone(x, y) is { } stone)
                    stone.destroyFromSquare = stone.spawn = false;
    }
}
