using injection;
using pellatrove.game.data;
using pellatrove.graphics.layers;
using pellatrove.tutorial;

namespace pellatrove.game.commands;

/// <summary>Lets the tutorial hold all stones but those of the move that it teaches, and point at these.</summary>
public class AvailableMoveStonesCommand : ICommand
{
    [Injected(Optional = true)] protected GameField? _field;
    [Injected(Optional = true)] protected IHintViews? _hints;
    [Injected] protected TutorialEvent _event;

    public virtual void execute()
    {
        if (_field == null || _hints == null || _event.data?.moveStones is not { } order) return;

        allowMoves(_field, order);
        if (order is { allow: false, showCombination: true, skipPositions.Count: > 1 }
            && findMove(_field, order.skipPositions) is { } move)
            _hints.showRegular(move);
    }

    static void allowMoves(GameField field, AvailableMoveStonesCommandData order)
    {
        for (var x = 0; x < field.width; x++)
            for (var y = 0; y < field.height; y++)
                if (field.getStone(x, y) is { } stone && order.skipPositions?.Exists(skip => skip.x == x && skip.y == y) != true)
                    stone.allowedMove = order.allow;
    }

    /// <summary>The first stone moves onto the second.</summary>
    static Combination? findMove(GameField field, List<Position> places)
    {
        var stones = places.Select(place => field.getStone(place.x, place.y)).OfType<GameStone>().ToList();
        if (stones.Count < 2) return null;

        var (moved, next) = (stones[0], stones[1]);
        var direction = Direction.getDirection(next.posX - moved.posX, next.posY - moved.posY);
        return new Combination(moved, direction, stones.GetRange(1, stones.Count - 1), []);
    }
}
