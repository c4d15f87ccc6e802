using pellatrove.game;
using vantex.events;

namespace pellatrove.graphics;

/// <summary>The player moves a stone onto its neighbour. The sender fills the same event anew for each move.</summary>
public class SwapEvent(string type, GameStone stone, Direction direction) : Event(type)
{
    public const string SWAP = "swap_event";

    public GameStone stone { get; set; } = stone;
    public Direction direction { get; set; } = direction;

    public override Event clone() => new SwapEvent(type, stone, direction);
}
