using injection;
using pellatrove.domain;
using pellatrove.game.data;
using pellatrove.game.generators;
using pellatrove.game.selector;
using pellatrove.graphics;
using pellatrove.misc;

namespace pellatrove.game.controllers;

/// <summary>Inkwells spill ink onto the board every few moves, and under themselves when they break.</summary>
public class InkwellController : BlockerMechanicBase
{
    /// <summary>Where the ink goes first.</summary>
    static readonly IStoneSelector[][] _inkwellsSelectors =
    [
        [StoneSelector.KEY_STONES, StoneSelector.MARK],
        [StoneSelector.REGULAR_STONES, StoneSelector.BONUS, StoneSelector.CRAFT, StoneSelector.GLASS, StoneSelector.PUDDLE],
        [
            StoneSelector.LOCK, StoneSelector.NET, StoneSelector.SWIRL_STONE, StoneSelector.MILK, StoneSelector.RUNE,
            StoneSelector.HORN, StoneSelector.FLOWER_STONES,
        ],
        [StoneSelector.EMPTY_STONES],
    ];

    [Injected] protected FieldBuilderDO _builderDO;
    [Injected] protected InkController _inkController;
    [Injected] protected MotionController _motionController;
    [Injected] protected RandomGenerator _random;

    // What was seen before the window moved; only that takes part.
    List<GameStone>? _stonesBeforeCameraMove;
    List<GameStone>? _inkwellStonesBeforeCameraMove;

    protected override IStoneSelector blocker => StoneSelector.INKWELL;

    public virtual void updateInkwellCount(bool force = false) => recount(force);

    public override bool permitExecute(int levelState) =>
        base.permitExecute(levelState) && levelState == GameField.LEVEL_STATUS_PLAY;

    public override void reset()
    {
        base.reset();
        _stonesBeforeCameraMove = _inkwellStonesBeforeCameraMove = null;
    }

    public override void cameraIsChanging()
    {
        if (!canExecute) return;
        _stonesBeforeCameraMove = _field.selectStones(StoneSelector.FOR_INKWELL, SelectType.ACTIVE_FIELD);
        _inkwellStonesBeforeCameraMove = _field.selectStones(StoneSelector.INKWELL, SelectType.ACTIVE_FIELD);
    }

    /// <summary>Inkwells act all the same.</summary>
    public override void cameraWasChanged()
    {
    }

    // An inkwell breaks

    /// <summary>Applies one explosion to an inkwell, after the explosions that it caused.</summary>
    public virtual void updateInk(Explosion explosion, bool isChild)
    {
        var stone = explosion.stone;
        if (stone.getStoneType() != StoneType.INKWELL || !stone.isDestroyed()) return;

        if (isChild) explosion.effect = ExplosionEffect.INKWELL;
        var cell = _field.getCell(explosion.posX, explosion.posY)!;
        (cell.inkLevel, cell.inkCounter) = (1, 0);
        explosion.addSubEffect(ConcreteEffect.INK_CREATE, cell.inkLevel);
        _inkController.addInkCount(1);
    }

    // A move is over

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        markExecuted();
        if (takeRest()) return null;

        var inkwells = getInkwells();
        if (inkwells.Count == 0) return null;

        var count = _builderDO.inkwellData.count;
        var stones = prioritySelector(getStonesForInkwell(), inkwells.Count * count);
        if (stones.Count == 0) return null;

        spill(stones);
        return new CycleEndMechanicResult(CycleEndMechanicResult.INKWELL_SPAWN_INK, new InkwellSpawnData(inkwells, stones, count));
    }

    void spill(List<GameStone> stones)
    {
        foreach (var stone in stones)
        {
            var cell = _field.getCell(stone.posX, stone.posY)!;
            (cell.inkLevel, cell.inkCounter) = (1, _inkController.canExecute ? 1 : 0);
        }
        _inkController.addInkCount(stones.Count);
        _ed.dispatchEvent(new GameEvent(GameEvent.BLOCKERS_FILL, new BlokersFillData(LevelCounter.INK_ELEMENT, stones)));
    }

    /// <summary>Lets all open inkwells wait one move more, and answers those whose turn it is.</summary>
    protected virtual List<GameStone> getInkwells()
    {
        List<GameStone> full = [];
        foreach (var inkwell in _field.selectStones(StoneSelector.INKWELL, SelectType.ACTIVE_FIELD))
        {
            if (_inkwellStonesBeforeCameraMove?.Contains(inkwell) == false) continue;
            if (inkwell.isAmber || inkwell.isSand || inkwell.isInkElement) continue;
            if (++inkwell.inkwellCounter < _builderDO.inkwellData.move) continue;

            inkwell.inkwellCounter = 0;
            full.Add(inkwell);
        }
        return full;
    }

    protected virtual List<GameStone> getStonesForInkwell()
    {
        var stones = _field.selectStones(StoneSelector.FOR_INKWELL, SelectType.ACTIVE_FIELD);
        if (_stonesBeforeCameraMove is { } seen) stones.RemoveAll(stone => !seen.Contains(stone));
        return stones;
    }

    /// <summary>At most so many stones, those of the first groups first. Chance decides only when there are more.</summary>
    protected virtual List<GameStone> prioritySelector(List<GameStone> candidates, int count)
    {
        List<GameStone> chosen = [];
        for (var i = 0; i < _inkwellsSelectors.Length && chosen.Count <= count; i++)
            foreach (var stone in candidates)
            {
                var cell = _field.getCell(stone.posX, stone.posY)!;
                if (!_inkwellsSelectors[i].Any(group => group.check(cell)) || !isTarget(stone, cell) || chosen.Contains(stone)) continue;

                stone.priority = i + 1;
                chosen.Add(stone);
            }
        if (chosen.Count <= count) return chosen;

        ArrayUtils.randomSort(chosen, _random);
        ArrayUtils.sortArray(chosen, FieldTable.checkerPrioritySorter);
        return chosen.GetRange(0, count);
    }

    bool isTarget(GameStone stone, GameCell cell) =>
        stone.explodedCount == 0 && !stone.isDestroyed() && !stone.isDelayedExplosion()
        && !cell.isMotion() && _motionController.cellParent(cell) == null;
}
