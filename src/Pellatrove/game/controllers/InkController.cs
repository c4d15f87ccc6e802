using pellatrove.game.selector;
using pellatrove.game.selector.cells;

namespace pellatrove.game.controllers;

/// <summary>
/// Stones soak up the ink on which they stand: after <see cref="MOVES_BEFORE_INK_ELEMENT"/> moves the ground is clean, and an
/// ink element covers the stone. That thickens once more.
/// </summary>
public class InkController : BlockerMechanicBase
{
    /// <summary>Counts the inked cells and the ink elements that explosions cleared.</summary>
    public const string INK_ELEMENT_DESTROY = LevelCounter.INK_ELEMENT + "_destroy";

    public const int MOVES_BEFORE_INK_ELEMENT = 4;

    const int THICK = 2;

    protected override IStoneSelector blocker => StoneSelector.INK_WITH_INK_ELEMENT;
    protected override string counterKey => LevelCounter.INK_ELEMENT;

    public override bool permitExecute(int levelState) =>
        base.permitExecute(levelState) && levelState == GameField.LEVEL_STATUS_PLAY;

    public virtual void updateInkElementsCount(bool force = false) => recount(force);

    /// <summary>More ink has come onto the board.</summary>
    public virtual void addInkCount(int count)
    {
        canExecute = true;
        _count += count;
        _counter.setCounterValue(counterKey, _count);
        tellBoss();
    }

    /// <summary>The level begins: covered stones soak up nothing yet.</summary>
    public virtual void updateInkCounter()
    {
        foreach (var cell in _field.selectCells(CellSelector.INK_FOR_CONTROLLER, SelectType.ACTIVE_FIELD))
            if (cell.getStone() is { } stone && isHeldBack(stone)) cell.inkCounter = 0;
    }

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        markExecuted();
        if (takeRest()) return null;

        var grown = fillInkElements();
        if (grown.Count == 0) return null;

        updateInkElementsCount();
        return new CycleEndMechanicResult(CycleEndMechanicResult.INK_ELEMENT_CREATE, grown);
    }

    /// <summary>Lets all ink wait one move more, and answers the cells whose stones have soaked it up.</summary>
    protected virtual List<GameCell> fillInkElements()
    {
        List<GameCell> grown = [];
        foreach (var cell in _field.selectCells(CellSelector.INK_FOR_CONTROLLER, SelectType.ACTIVE_FIELD))
        {
            if (cell.getStone() is not { } stone) continue;

            if (isHeldBack(stone) || stone.stoneType == StoneType.GHOST) cell.inkCounter = 0;
            else if (++cell.inkCounter >= MOVES_BEFORE_INK_ELEMENT && stone.stoneType != StoneType.EMPTY)
            {
                stone.inkElementLevel++;
                cell.inkLevel = 0;
                cell.inkCounter = stone.inkElementLevel < THICK ? 1 : 0;
                grown.Add(cell);
            }
        }
        return grown;
    }

    static bool isHeldBack(GameStone stone) =>
        stone.isSand || stone.isAmber || stone is { isNet: true, isInkElement: false } || stone.stoneType.hinders.HasFlag(Hindered.INK);
}
