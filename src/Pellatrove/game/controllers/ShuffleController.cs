using injection;
using pellatrove.game.selector;
using pellatrove.graphics;

namespace pellatrove.game.controllers;

/// <summary>Mixes the stones when no move is left. If that does not help either, the level is over.</summary>
public class ShuffleController : CycleEndMechanicBase
{
    [Injected] protected LevelCounter _levelCounter;
    [Injected] protected MirrorController _mirrorController;

    public virtual bool needToRefresh =>
        _field.isLevelEnd() != GameField.LEVEL_STATUS_WON && !FieldBuilder.havePossibleCombinations(_field);

    public override bool permitExecute(int levelState) =>
        base.permitExecute(levelState) && levelState != GameField.LEVEL_STATUS_WON;

    /// <summary>It is asked in every pass: whatever the other rules do may take the last move away.</summary>
    public override void markExecuted()
    {
    }

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic() => needToRefresh ? refreshStones() : null;

    /// <summary>None when there is still no move.</summary>
    public virtual CycleEndMechanicResult? refreshStones()
    {
        _ed.dispatchEvent(new GameEvent(GameEvent.SHUFFLE_ANALITICS, _levelCounter));
        FieldBuilder.fillFieldAndRemoveCombinations(_field, StoneSelector.SHUFFLE_STONES);
        if (!FieldBuilder.havePossibleCombinations(_field))
        {
            _levelCounter.noAvailableMoves = true;
            return null;
        }
        _mirrorController.updateAllStones();
        return new CycleEndMechanicResult(CycleEndMechanicResult.SHUFFLE, _levelCounter);
    }
}
