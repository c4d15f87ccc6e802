/*
 * Turns the poster names of level data into fixed sizes. Each known poster is a static instance,
 * and a table built from them on first use finds them by name. setSizeByItemName goes through
 * getPosterType to that table and writes the numbers into a Size that the caller supplies.
 */
using pellatrove.game.data;

namespace pellatrove.game;

/// <summary>The poster sizes that level data can name.</summary>
public class PosterType(string pName, Size pSize)
{
    public static readonly PosterType POSTER1x2 = new("poster1x2", new Size(1, 2));
    public static readonly PosterType POSTER2x3 = new("poster2x3", new Size(2, 3));
    public static readonly PosterType POSTER2x4 = new("poster2x4", new Size(2, 4));
    public static readonly PosterType POSTER3x5 = new("poster3x5", new Size(3, 5));
    public static readonly PosterType POSTER3x6 = new("poster3x6", new Size(3, 6));
    public static readonly PosterType POSTER2x1 = new("poster2x1", new Size(2, 1));
    public static readonly PosterType POSTER3x2 = new("poster3x2", new Size(3, 2));
    public static readonly PosterType POSTER4x2 = new("poster4x2", new Size(4, 2));
    public static readonly PosterType POSTER5x3 = new("poster5x3", new Size(5, 3));
    public static readonly PosterType POSTER6x3 = new("poster6x3", new Size(6, 3));

    /// <summary>
    /// Must stay below the posters: static fields are initialised from top to bottom, so a table
    /// placed higher would read nulls. A repeated name makes ToDictionary throw.
    /// </summary>
    public static readonly Dictionary<string, PosterType> all = new[]
    {
        POSTER1x2, POSTER2x3, POSTER2x4, POSTER3x5, POSTER3x6, POSTER2x1, POSTER3x2, POSTER4x2, POSTER5x3, POSTER6x3,
    }.ToDictionary(type => type.name);

    public string name { get; } = pName;
    public Size size { get; } = pSize;

    public static PosterType? getPosterType(string typeName) => all.GetValueOrDefault(typeName);

    /// <summary>Fills in the size that a poster's name stands for, -1 by -1 when the name is no poster's.</summary>
    public static void setSizeByItemName(string tileConstant, Size size)
    {
        // Only the numbers are copied, so the caller's Size stays separate from the one held by
        // the table.
        var known = getPosterType(tileConstant)?.size;
        size.width = known?.width ?? -1;
        size.height = known?.height ?? -1;
    }
}
