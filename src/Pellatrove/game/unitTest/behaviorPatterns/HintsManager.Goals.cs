namespace pellatrove.game.unitTest.behaviorPatterns;

/// <summary>Finding the places where the goals want something.</summary>
public partial class HintsManager
{
    const int LONGEST_PATH = 10;
    const int ON_PATH = 2;
    const int BESIDE_PATH = 1;

    /// <summary>Enters the stones that the goals want, and the ways of those that are about to come in.</summary>
    public virtual void updateGoal(Dictionary<GameCell, GameStone> goalCells, Dictionary<GameCell, int> specialDrop)
    {
        _generator.toggleLevelCounter(false);
        goalCells.Clear();
        specialDrop.Clear();
        foreach (var cell in _allCells)
        {
            if (_goalUtils.checkGoal(cell.stone!)) goalCells[cell] = cell.stone!;
            else if (bringsGoal(cell)) selectCellsByGravity(cell, specialDrop);
        }
        _generator.toggleLevelCounter(true);
    }

    /// <summary>Whether the next stone that comes in here is one that a goal wants.</summary>
    bool bringsGoal(GameCell cell) =>
        cell.dropData?.getSpecialDropStones()?.Exists(_goalUtils.checkGoal) == true
        && _goalUtils.checkGoal(_generator.getStone(cell.posX, cell.posY, updatePeriod: false));

    /// <summary>Marks the way on which a stone falls from a cell, and the cells beside it.</summary>
    public virtual void selectCellsByGravity(GameCell cell, Dictionary<GameCell, int> map, int maxLength = LONGEST_PATH)
    {
        map[cell] = ON_PATH;
        var direction = cell.fallDirection;
        for (var i = 0; i < maxLength; i++)
        {
            map[cell] = ON_PATH;
            selectNeighbor(cell, map, direction);
            direction = cell.fallDirection;
            if (_field.getCellNear(cell.posX, cell.posY, direction, SelectType.ACTIVE_FIELD) is not { } next) return;
            cell = next;
        }
    }

    /// <summary>Marks the cells on both sides of a way.</summary>
    public virtual void selectNeighbor(GameCell cell, Dictionary<GameCell, int> map, Direction direction)
    {
        var side = Direction.rotate(direction)!;
        mark(side);
        mark(Direction.invert(side)!);

        void mark(Direction way)
        {
            if (_field.getCellNear(cell.posX, cell.posY, way, SelectType.ACTIVE_FIELD) is { } near) map[near] = BESIDE_PATH;
        }
    }
}
