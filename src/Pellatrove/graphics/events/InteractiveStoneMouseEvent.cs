using pellatrove.game;
using vantex.events;
using vantex.geom;

namespace pellatrove.graphics.events;

/// <summary>The pointer met a cell of the board.</summary>
public class InteractiveStoneMouseEvent(string type, Point coords, GameCell cell) : Event(type)
{
    public const string RAW_CLICK = "rawClickEvent";
    public const string CLICK = "clickEvent";
    public const string OVER = "overEvent";
    public const string OUT = "outEvent";

    /// <summary>The cell's column and row; for <see cref="CLICK"/> its middle, in pixels of the board.</summary>
    public Point coords { get; } = coords;

    public GameCell cell { get; } = cell;

    public override Event clone() => new InteractiveStoneMouseEvent(type, coords, cell);
}
