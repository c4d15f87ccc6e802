using injection;
using pellatrove.graphics.layers;

namespace pellatrove.game.controllers;

/// <summary>Where the finger points.</summary>
public partial class SwipeController
{
    /// <summary>The angle that belongs to each direction.</summary>
    public const double SECTOR_RAD = Math.PI / 4;

    /// <summary>What a direction gets on top of it where its neighbour leads nowhere.</summary>
    const double FREE_RAD = Math.PI / 12;

    // Distances from the middle of the chain's last stone, in pixels of the board

    const int CELL = CellsLayer.CELL_SIZE;
    const double NEAREST = 0.8 * CELL;
    const double FARTHEST = 150;

    protected IStoneLayer? _stoneLayer;

    /// <summary>The last direction that the finger took.</summary>
    protected Direction? _lastDirection;

    public virtual void resetLastDirection() => _lastDirection = null;

    /// <summary>The available neighbour of a stone at which the finger points; none while it is on the stone, or far away.</summary>
    public virtual GameStone? getNextStone(GameStone lastStone)
    {
        // The layers don't exist yet when this object is injected.
        _stoneLayer ??= _injector.Get<IStoneLayer>();
        if (_stoneLayer.getLocalPoint() is not { } finger) return null;

        var (x, y) = (finger.x - (lastStone.posX + 0.5) * CELL, finger.y - (lastStone.posY + 0.5) * CELL);
        var distance = double.Hypot(x, y);
        if (distance is < NEAREST or > FARTHEST) return null;

        var angle = Math.Atan2(x, -y);
        if (angle <= 0) angle += 2 * Math.PI;
        for (var i = 0; i < Direction.DIRECTIONS.Length; i++)
        {
            if (neighbour(lastStone, i) is not { } stone || !pointsAt(lastStone, i, angle)) continue;
            var direction = Direction.DIRECTIONS[i];
            if (distance < CELL && isWayBack(direction)) continue;
            _lastDirection = direction;
            return stone;
        }
        return null;
    }

    /// <summary>A finger that has hardly left a stone may tremble.</summary>
    bool isWayBack(Direction direction) => _lastDirection != null && direction == Direction.invertDiagonal(_lastDirection);

    /// <summary>The available stone in one of the eight directions, counted clockwise from the top.</summary>
    GameStone? neighbour(GameStone stone, int index)
    {
        var direction = Direction.DIRECTIONS[index & 7];
        var near = _field.getStoneNear(stone.posX, stone.posY, direction, SelectType.ACTIVE_FIELD);
        return near != null && isNeighbourAvailableStone(near) ? near : null;
    }

    /// <param name="angle">Clockwise from the top, where it is a full turn.</param>
    bool pointsAt(GameStone stone, int index, double angle)
    {
        var from = (index - 0.5) * SECTOR_RAD - (neighbour(stone, index - 1) == null ? FREE_RAD : 0);
        var to = (index + 0.5) * SECTOR_RAD + (neighbour(stone, index + 1) == null ? FREE_RAD : 0);
        return from < 0 ? angle > from + 2 * Math.PI || angle <= to : from < angle && angle <= to;
    }
}
