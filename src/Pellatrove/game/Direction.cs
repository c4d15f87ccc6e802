using System.Globalization;
using pellatrove.game.data;
using vantex.geom;

namespace pellatrove.game;

/// <summary>A step between neighbouring cells. Rows grow downwards, so <see cref="TOP"/> is one row up.</summary>
/// <remarks>The nine named directions are compared by reference; only jumps through a teleport make new ones.</remarks>
public sealed class Direction(string name, int x, int y)
{
    const string TELEPORT = "TELEPORT";

    public static readonly Direction EMPTY = new("EMPTY", 0, 0);
    public static readonly Direction TOP = new("TOP", 0, -1);
    public static readonly Direction BOTTOM = new("BOTTOM", 0, 1);
    public static readonly Direction LEFT = new("LEFT", -1, 0);
    public static readonly Direction RIGHT = new("RIGHT", 1, 0);
    public static readonly Direction TOP_LEFT = new("TOP_LEFT", -1, -1);
    public static readonly Direction TOP_RIGHT = new("TOP_RIGHT", 1, -1);
    public static readonly Direction BOTTOM_LEFT = new("BOTTOM_LEFT", -1, 1);
    public static readonly Direction BOTTOM_RIGHT = new("BOTTOM_RIGHT", 1, 1);

    public static readonly Direction[] NORMAL = [TOP, BOTTOM, LEFT, RIGHT];
    public static readonly Direction[] DIAGONAL = [TOP_LEFT, TOP_RIGHT, BOTTOM_LEFT, BOTTOM_RIGHT];

    /// <summary>All eight, clockwise.</summary>
    public static readonly Direction[] DIRECTIONS = [TOP, TOP_RIGHT, RIGHT, BOTTOM_RIGHT, BOTTOM, BOTTOM_LEFT, LEFT, TOP_LEFT];

    public static readonly Dictionary<(int x, int y), Direction> DIRECTIONS_BY_COORDS = DIRECTIONS.ToDictionary(d => (d.x, d.y));
    public static readonly Dictionary<string, Direction> DIRECTIONS_BY_NAME = DIRECTIONS.ToDictionary(d => d.name);

    /// <summary>The quarters of a turn, clockwise from the top, whose half stands at either end.</summary>
    public static readonly Sector[] SETORS =
    [
        new(TOP, 0, (float)(Math.PI / 4)),
        new(RIGHT, (float)(Math.PI / 4), (float)(3 * Math.PI / 4)),
        new(BOTTOM, (float)(3 * Math.PI / 4), (float)(5 * Math.PI / 4)),
        new(LEFT, (float)(5 * Math.PI / 4), (float)(7 * Math.PI / 4)),
        new(TOP, (float)(7 * Math.PI / 4), (float)(2 * Math.PI)),
    ];

    public string name { get; } = name;
    public int x { get; } = x;
    public int y { get; } = y;

    /// <summary>The angle by which a picture that points down is turned to point this way.</summary>
    public double rads { get; } = Math.Atan2(y, x) - Math.PI / 2;
    public double rotation => rads;

    public bool isDiagonal => x * y != 0;

    /// <summary>The straight direction of an offset of any length; none for a diagonal offset.</summary>
    public static Direction? getDirection(int dx, int dy) => (dx, dy) switch
    {
        (0, 0) => null,
        (_, 0) => dx < 0 ? LEFT : RIGHT,
        (0, _) => dy < 0 ? TOP : BOTTOM,
        _ => null,
    };

    /// <summary>The direction of an offset of any length, by the signs alone.</summary>
    public static Direction? getDirectionDiagonal(int dx, int dy) => getByCoords(Math.Sign(dx), Math.Sign(dy));

    public static Direction? getByCoords(int x, int y) => DIRECTIONS_BY_COORDS.GetValueOrDefault((x, y));

    public static Direction? getDirectionByName(string? directionName) =>
        directionName == null ? null : DIRECTIONS_BY_NAME.GetValueOrDefault(directionName);

    public static Direction? getDirectionByPosition(Position p1, Position p2) => getDirection(p2.x - p1.x, p2.y - p1.y);

    /// <summary>The straight direction nearest to the way from one point to another; none when a coordinate is not a number.</summary>
    public static Direction? getDirectionByAngle(Point p1, Point p2)
    {
        var fromTop = (float)(Math.PI - Math.Atan2(p2.x - p1.x, p2.y - p1.y));
        return Array.Find(SETORS, sector => sector.from() <= fromTop && fromTop <= sector.to())?.direction();
    }

    /// <summary>The opposite of a straight direction.</summary>
    public static Direction? invert(Direction direction) => getDirection(-direction.x, -direction.y);

    public static Direction? invertDiagonal(Direction direction) => getDirectionDiagonal(-direction.x, -direction.y);

    /// <summary>Exchanges column and row: <see cref="TOP"/> and <see cref="LEFT"/> swap, and so do their opposites.</summary>
    public static Direction? rotate(Direction direction) => getDirection(direction.y, direction.x);

    /// <summary>The direction nearest to this one turned clockwise by an angle in radians.</summary>
    public static Direction? rotateByAngel(Direction direction, double inTheta)
    {
        var (sin, cos) = Math.SinCos(inTheta);
        return getDirectionDiagonal(nearest(cos * direction.x - sin * direction.y), nearest(sin * direction.x + cos * direction.y));

        static int nearest(double value) => (int)Math.Floor(value + 0.5);
    }

    public static Direction createTeleportDirection(int dx, int dy) => new(TELEPORT, dx, dy);

    public static bool isTeleport(Direction direction) => direction.name == TELEPORT;
    public static bool isHorizontal(Direction? direction) => direction == LEFT || direction == RIGHT;
    public static bool isVertical(Direction? direction) => direction == TOP || direction == BOTTOM;
    public static bool isTopDiagonal(Direction? direction) => direction == TOP_LEFT || direction == TOP_RIGHT;

    public static bool isOpposite(Direction directionA, Direction directionB) =>
        directionA.x + directionB.x == 0 && directionA.y + directionB.y == 0;

    /// <summary>Whether a move does not run against what two directions together point to.</summary>
    public static bool canMoveDiagonal(Direction moveDirection, Direction directionA, Direction directionB)
    {
        return agrees(directionA.x + directionB.x, moveDirection.x) && agrees(directionA.y + directionB.y, moveDirection.y);

        static bool agrees(int sum, int move) => sum == 0 || sum > 0 == move >= 0;
    }

    public string key() => string.Create(CultureInfo.InvariantCulture, $"{x}{y}");

    public string toString() => "Direstion: " + name;

    public override string ToString() => toString();
}
