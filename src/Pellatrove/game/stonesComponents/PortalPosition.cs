using pellatrove.game.data;
using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>An end of a conveyor, with the side on which its portal stands.</summary>
public class PortalPosition(int xPos, int yPos, string? direction) : Position(xPos, yPos)
{
    public string? direction = direction;

    public static new PortalPosition parse(ValueMap data) =>
        new(data.integer("x"), data.integer("y"), data.text("direction"));

    public virtual Direction? getDirrection() => direction == null ? null : Direction.getDirectionByName(direction);
}
