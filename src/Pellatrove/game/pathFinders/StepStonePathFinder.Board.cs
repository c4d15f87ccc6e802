using pellatrove.game.selector;

namespace pellatrove.game.pathFinders;

/// <summary>The board as it is when a fall starts. Mechanics change cells between falls, but never during one.</summary>
public partial class StepStonePathFinder
{
    static readonly CellCondition SPAWN_CELLS = new(cell => CellDropArrowType.hasDropArrow(cell.dropData));

    void readBoard()
    {
        var (width, height) = (_field.width, _field.height);
        if (_cells.Length != width * height)
        {
            _cells = new FallCell[width * height];
            for (var i = 0; i < _cells.Length; i++) _cells[i] = new FallCell();
        }

        _searches = 0;
        var window = _field.activeArea;
        for (var i = 0; i < _cells.Length; i++) _cells[i].read(_field.getCell(i / height, i % height)!, window);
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
        getNextCell(cell, diagonal) is { } side && Direction.canMoveDiagonal(diagonal, cell.fallDirection, side.cell.fallDirection)
            ? side
            : null;

    FallCell? getNextCell(GameCell cell, Direction direction)
    {
        if (cell.isTeleportIn() && !direction.isDiagonal)
        {
            return _teleportDirections.TryGetValue(cell.teleportInId, out var jump)
                ? at(cell.posX + jump.x, cell.posY + jump.y)
                : null;
        }
        if (ClinchData.blocked(cell.clinchId, direction)) return null;

        var next = at(cell.posX + direction.x, cell.posY + direction.y);
        return next != null && !Direction.isOpposite(cell.fallDirection, next.cell.fallDirection) ? next : null;
    }

    FallCell? at(int x, int y) =>
        (uint)x < (uint)_field.width && (uint)y < (uint)_field.height ? _cells[x * _field.height + y] : null;
}
