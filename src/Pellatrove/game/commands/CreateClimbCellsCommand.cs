using injection;
using pellatrove.game.controllers;
using pellatrove.game.generators;
using pellatrove.game.requirements;
using pellatrove.game.selector.cells;
using pellatrove.game.stonesComponents;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>Whoever gets more moves gets something to climb, too: of all used-up ways, one opens again.</summary>
public class CreateClimbCellsCommand : ICommand
{
    [Injected] protected GameField _field;
    [Injected] protected LevelCompleteController _lCController;
    [Injected] protected ClimbController _climbController;
    [Injected] protected HintsManager _hints;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected RandomGenerator _random;

    public virtual void execute()
    {
        if (!_lCController.hasRequirment(RequirementTypes.BONUS, RequirementSubtype.CLIMB)) return;

        var starts = _field.selectCells(CellSelector.CLIMB_START_CELLS, SelectType.ALL_FIELD);
        if (starts.Exists(static cell => cell.getClimb()!.active)) return;

        // It would take back what changes now.
        _hints.stopAnalyzeCombinations();
        if (starts.Count > 0)
        {
            var start = starts[_random.nextInt(starts.Count)];
            showEnd(start);
            _climbController.activateCell(start);
        }
        // A board that is still closed has something to show, and opens after that.
        if (_field.active) _ed.dispatchEvent(new Event(GameEvent.CYCLE_END));
    }

    /// <summary>Marks the end of the way that begins at a cell.</summary>
    public virtual void showEnd(GameCell spawn)
    {
        var up = Direction.invert(spawn.fallDirection)!;
        for (var cell = next(spawn); cell != null; cell = next(cell))
        {
            if (cell.getClimb() is not { visible: true, hide: true, type: ClimbData.TYPE_END } end) continue;

            end.hide = false;
            _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_CELLS, cell));
            return;
        }

        GameCell? next(GameCell cell) => _field.getCellNear(cell.posX, cell.posY, up, SelectType.ALL_FIELD);
    }
}
