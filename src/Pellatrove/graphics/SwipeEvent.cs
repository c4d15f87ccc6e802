using pellatrove.game;
using vantex.events;

namespace pellatrove.graphics;

/// <summary>The player draws a chain over stones: its start and end carry the stone, each step in between the cell reached.</summary>
public class SwipeEvent(string type, GameStone? swipeStone, GameCell? cell) : Event(type)
{
    public const string START = "swipeStart";
    public const string NEXT = "swipeNext";
    public const string END = "swipeEnd";

    public GameStone? swipeStone { get; } = swipeStone;
    public GameCell? cell { get; } = cell;

    public override Event clone() => new SwipeEvent(type, swipeStone, cell);
}
