/*
 * Checks the rectangles and rings that pick cells of the board: which cells they cover, how two of
 * them overlap, and how they are written out and read back. The first test turns the chosen stones
 * into column and row digits; the others compare the text form of an area.
 */
using System.Globalization;
using pellatrove.game.selector;
using pellatrove.misc;
using Xunit;

namespace pellatrove.game;

public class AreaTests
{
    [Fact]
    public void Ring_leaves_out_its_inside_and_what_lies_off_the_board()
    {
        var level = new TestLevel(Boards.OPEN);
        // Outer and inner limits are both open: offsets of 1 around 4,4 are inside 2, while the
        // centre, at less than 1, is left out. With an inner limit of 0 the centre at 8,8 stays.
        Assert.Equal("33 34 35 43 45 53 54 55", places(Area.radial(4, 4, 2, 1)));
        Assert.Equal("77 78 87 88", places(Area.radial(8, 8, 2, 0)));
        // A reach of 1 covers row 2 alone, and the end 4 is excluded, so columns 1 to 3 remain.
        // The reach of 2 below adds a column on either side.
        Assert.Equal("12 22 32", places(Area.horizontal(2, 1, 1, 4)));
        Assert.Equal("17 18 27 28 37 38", places(Area.vertical(2, 2, 7, 9)));

        string places(Area area) => string.Join(' ', level.field
            .selectStones(StoneSelector.ALL, SelectType.ACTIVE_FIELD, area).Select(stone => $"{stone.posX}{stone.posY}"));
    }

    /// <summary>
    /// Areas that merely touch, as at x 5, collapse to zero at the origin.
    /// </summary>
    [Theory]
    [InlineData(3, 3, 9, 9, "Area: [3:3] to [5:5]")]
    [InlineData(5, 0, 9, 5, "Area: [0:0] to [0:0]")]
    [InlineData(-4, 2, 2, 3, "Area: [0:2] to [2:3]")]
    public void Overlap(int x, int y, int boundsX, int boundsY, string expected) =>
        Assert.Equal(expected, Area.intercect(new Area(0, 0, 5, 5), new Area(x, y, boundsX, boundsY)).toString());

    [Fact]
    public void Written_area_reads_the_same_in_every_language()
    {
        var culture = CultureInfo.CurrentCulture;
        try
        {
            CultureInfo.CurrentCulture = new CultureInfo("lt-LT");
            var area = new Area(-1, 2, 3, 4);
            Assert.Equal("<area x=\"-1\" y=\"2\" boundsX=\"3\" boundsY=\"4\" />", area.toXML());
            Assert.Equal(area.toString(), Area.fromObj(area.toObj()).toString());
            // Text and fractions are read as whole numbers, 1.4 as 1 and 2.5 as 2, and the missing
            // boundsY counts as 0.
            Assert.Equal("Area: [0:1] to [2:0]", Area.fromXML(new ValueMap { ["x"] = "0", ["y"] = 1.4, ["boundsX"] = 2.5 }).toString());
        }
        finally
        {
            // Restored even when an assertion fails, so later tests don't inherit the culture.
            CultureInfo.CurrentCulture = culture;
        }
    }
}
