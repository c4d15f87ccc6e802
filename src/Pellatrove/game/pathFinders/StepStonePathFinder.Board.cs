/*
 * Reads each cell of the field into a FallCell and links these, so that the steps of a fall only
 * follow ready links. readBoard has to run before the first moveStones. It reads all cells before
 * connect links any, since a link depends on the fall directions of both its cells.
 */
using pellatrove.game.selector;

namespace pellatrove.game.pathFinders;

/// <summary>The board as it is when a fall starts. Mechanics change cells between falls, but never during one.</summary>
public partial class StepStonePathFinder
{
    static readonly CellCondition SPAWN_CELLS = new(cell => CellDropArrowType.hasDropArrow(cell.dropData));

    int _width;
    int _height;

    protected void readBoard()
    {
        (_width, _height) = (_field.width, _field.height);
        if (_cells.Length != _width * _height)
        {
            _cells = new FallCell[_width * _height];
            for (var i = 0; i < _cells.Length; i++) _cells[i] = new FallCell();
        }

        // Restarts together with the marks that read clears, because getExitCell turns away a cell
        // whose mark isn't below the current search.
        _searches = 0;
        var window = _field.activeArea;
        for (var x = 0; x < _width; x++)
            for (var y = 0; y < _height; y++) at(x, y)!.read(_field.getCell(x, y)!, window);
        foreach (var cell in _cells)
        {
            connect(cell);
            if (cell.stone != null) cell.stone.isNew = false;
            if (cell.canFall && !cell.isHole) _stonesToMove.Add(cell.stone!);
        }
    }

    void connect(FallCell cell)
    {
        var sides = FALL_DIRECTIONS_SECONDARY[cell.cell.fallDirection];
        cell.next = getNextCell(cell.cell, cell.cell.fallDirection);
        cell.firstSide = getSide(cell.cell, sides[0]);
        cell.secondSide = getSide(cell.cell, sides[1]);
    }

    FallCell? getSide(GameCell cell, Direction diagonal) =>
        getNextCell(cell, diagonal) is { } side
        && Direction.canMoveDiagonal(diagonal, cell.fallDirection, side.cell.fallDirection)
            ? side
            : null;

    FallCell? getNextCell(GameCell cell, Direction direction)
    {
        // The exit may lie anywhere: from an entrance at (2, 7), a jump of (3, -7) leads to (5,
        // 0). Without a known exit there is no way on.
        if (cell.isTeleportIn() && !direction.isDiagonal)
        {
            return _teleportDirections.TryGetValue(cell.teleportInId, out var jump)
                ? at(cell.posX + jump.x, cell.posY + jump.y)
                : null;
        }
        if (cell.isClinch && ClinchData.blocked(cell.clinchId, direction)) return null;

        var next = at(cell.posX + direction.x, cell.posY + direction.y);
        // Cells that fall towards each other stay unlinked, or a stone could go back and forth
        // between them.
        return next != null && !Direction.isOpposite(cell.fallDirection, next.cell.fallDirection) ? next : null;
    }

    /// <summary>
    /// As uint, -1 becomes huge, so one comparison checks both ends. Unchecked, (2, 9) at height 9
    /// would give index 27, which is (3, 0).
    /// </summary>
    protected FallCell? at(int x, int y) =>
        (uint)x < (uint)_width && (uint)y < (uint)_height ? _cells[x * _height + y] : null;
}
