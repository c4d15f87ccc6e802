/*
 * Holds a column and a row that can be changed in place. `Equals` isn't overridden, so lists and
 * sets compare by reference; places are compared with `equalsTo`.
 */
using pellatrove.misc;

namespace pellatrove.game.data;

/// <summary>A place on the board: column and row.</summary>
public class Position(int xPos, int yPos)
{
    public int x = xPos;
    public int y = yPos;

    public static float distance(Position p1, Position p2)
    {
        double dx = p1.x - p2.x, dy = p1.y - p2.y;
        return (float)Math.Sqrt(dx * dx + dy * dy);
    }

    public static Position parse(ValueMap data) => new(ValueForm.toInt(data["x"]), ValueForm.toInt(data["y"]));

    public virtual Position clone() => new(x, y);

    public virtual bool equalsTo(Position? otherPosition) => otherPosition != null && otherPosition.x == x && otherPosition.y == y;

    /// <summary>
    /// Gives the step between two places: [3,2] less [3,1] is [0,1].
    /// </summary>
    public virtual Position subtract(Position v) => new(x - v.x, y - v.y);

    public virtual string toString() => FormattableString.Invariant($"[{x},{y}]");

    public override string ToString() => toString();
}
