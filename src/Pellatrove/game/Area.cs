using System.Globalization;
using pellatrove.misc;

namespace pellatrove.game;

/// <summary>A rectangle of board positions, ends excluded, with an inner rectangle that selections leave out.</summary>
public class Area(int posX, int posY, int boundsX, int boundsY)
{
    public int posX { get; private set; } = posX;
    public int posY { get; private set; } = posY;
    public int boundsX { get; private set; } = boundsX;
    public int boundsY { get; private set; } = boundsY;

    public int inX { get; private set; }
    public int inY { get; private set; }
    public int inBoundsX { get; private set; }
    public int inBoundsY { get; private set; }

    public int width => boundsX - posX;
    public int height => boundsY - posY;

    /// <summary>The rows around posY, from column posX up to the edge <paramref name="width"/>, which is not a count.</summary>
    public static Area horizontal(int posY, int radius, int posX, int width) =>
        new(posX, posY - radius + 1, width, posY + radius);

    /// <summary>The columns around posX, from row posY down to the edge <paramref name="height"/>, which is not a count.</summary>
    public static Area vertical(int posX, int radius, int posY, int height) =>
        new(posX - radius + 1, posY, posX + radius, height);

    /// <summary>The square around a position; an inner radius of 1 leaves out its centre, 0 nothing.</summary>
    public static Area radial(int posX, int posY, int radius, int inRadius)
    {
        var area = new Area(posX - radius + 1, posY - radius + 1, posX + radius, posY + radius);
        area.setInTo(posX - inRadius + 1, posY - inRadius + 1, posX + inRadius, posY + inRadius);
        return area;
    }

    /// <summary>The overlap of two areas, (0, 0, 0, 0) when there is none. Inner rectangles play no part.</summary>
    public static Area intercect(Area areaFrom, Area areaToSubstruct)
    {
        var left = Math.Max(areaFrom.posX, areaToSubstruct.posX);
        var top = Math.Max(areaFrom.posY, areaToSubstruct.posY);
        var right = Math.Min(areaFrom.boundsX, areaToSubstruct.boundsX);
        var bottom = Math.Min(areaFrom.boundsY, areaToSubstruct.boundsY);
        return left < right && top < bottom ? new Area(left, top, right, bottom) : new Area(0, 0, 0, 0);
    }

    public static Area fromObj(ValueMap data) =>
        new(ValueForm.toInt(data["x"]), ValueForm.toInt(data["y"]),
            ValueForm.toInt(data["boundsX"]), ValueForm.toInt(data["boundsY"]));

    /// <summary>Reads a decoded XML element, whose attributes are its values.</summary>
    public static Area fromXML(ValueMap xmlData) => fromObj(xmlData);

    public static string ToXML(Area area) => area.toXML();

    public virtual void setTo(int posX, int posY, int boundsX, int boundsY) =>
        (this.posX, this.posY, this.boundsX, this.boundsY) = (posX, posY, boundsX, boundsY);

    public virtual void setInTo(int inX, int inY, int inBoundsX, int inBoundsY) =>
        (this.inX, this.inY, this.inBoundsX, this.inBoundsY) = (inX, inY, inBoundsX, inBoundsY);

    public virtual Area clone() => (Area)MemberwiseClone();

    /// <summary>Whether the outer rectangle holds the position.</summary>
    public virtual bool contains(int x, int y) => posX <= x && x < boundsX && posY <= y && y < boundsY;

    public override string ToString() => toString();

    public virtual string toString() => string.Create(CultureInfo.InvariantCulture,
        $"Area: [{posX}:{posY}] to [{boundsX}:{boundsY}]");

    public virtual string toXML() => string.Create(CultureInfo.InvariantCulture,
        $"<area x=\"{posX}\" y=\"{posY}\" boundsX=\"{boundsX}\" boundsY=\"{boundsY}\" />");

    public virtual ValueMap toObj() => new()
    {
        ["x"] = (double)posX,
        ["y"] = (double)posY,
        ["boundsX"] = (double)boundsX,
        ["boundsY"] = (double)boundsY,
    };
}
