using pellatrove.game;
using vantex.events;

namespace pellatrove.graphics.events;

/// <summary>A stone was dragged towards another one.</summary>
public class DragEvent(GameStone stone, GameStone? stone2, Direction direction) : Event(DRAG)
{
    public const string DRAG = "dragEvent";

    public GameStone stone { get; } = stone;
    public GameStone? stone2 { get; } = stone2;
    public Direction direction { get; } = direction;
}
