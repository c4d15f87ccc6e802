/*
 * Checks how TextureAtlas reads its XML description and how Scale9Textures cuts a texture into
 * nine slices. Both work on _whole, the texture of 256 by 128 from TextureTestBase. Expected
 * regions are in the picture's pixels, while grids and frames are in those of the untrimmed
 * picture.
 */
using quorlin.textures;
using vantex.errors;
using vantex.geom;
using Xunit;

namespace Toolkit.Tests.quorlin.textures;

public sealed class TextureAtlasTests : TextureTestBase
{
    [Fact]
    public void FindsPicturesByNameAndPrefix()
    {
        // The description holds the odd cases: an element inside a group, missing coordinates, a
        // fractional width, a frame without width and a name given twice.
        var atlas = new TextureAtlas(_whole, """
            <TextureAtlas>
              <SubTexture name="coin_10" x="10" width="1.5" height="2"/>
              <SubTexture name="coin_2" x="1" y="2" width="3" height="4" frameX="-1" frameY="-2" frameWidth="8" frameHeight="9"/>
              <group><SubTexture name="coin_1" width="1" height="1" frameWidth="0" frameHeight="5" rotated="TRUE"/></group>
              <SubTexture name="coins" width="1" height="1"/>
              <SubTexture name="coin_10" x="20" width="5" height="6" rotated="true"/>
            </TextureAtlas>
            """);

        // Names are sorted as text, so "coin_10" comes before "coin_2", and "coins" lacks the
        // prefix.
        Assert.Equal(["coin_1", "coin_10", "coin_2"], atlas.getNames("coin_"));
        // The second "coin_10" replaces the first. It is turned, so its height of 6 becomes the
        // width.
        Assert.Equal([1, 6, 3], atlas.getTextures("coin_").Select(static t => t.width));
        Assert.Equal("Rectangle(-1,-2 8x9)", atlas.getFrame("coin_2")?.toString());
        Assert.Null(atlas.getFrame("coin_1"));
        Assert.Null(atlas.getTexture("nothing"));
        atlas.removeRegion("coin_10");
        Assert.Equal(["coin_1", "coin_2", "coins"], atlas.getNames());
    }

    /// <summary>
    /// In turn: no XML at all, an unfinished element, a coordinate that is no number, a missing
    /// name and an entity declared in the document. Each must end as ArgumentError, not as an error
    /// of the XML parser.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("<TextureAtlas><SubTexture name='a'")]
    [InlineData("<TextureAtlas><SubTexture name='a' x='left'/></TextureAtlas>")]
    [InlineData("<TextureAtlas><SubTexture x='1'/></TextureAtlas>")]
    [InlineData("<!DOCTYPE a [<!ENTITY b 'c'>]><TextureAtlas>&b;</TextureAtlas>")]
    public void ADamagedDescriptionIsAnErrorThatNamesThePicture(string xml)
    {
        var error = Assert.Throws<ArgumentError>(() => new TextureAtlas(_whole, xml));
        Assert.Contains("gui/buttons", error.Message);
    }

    /// <summary>The picture is 40 by 50, of which 2 at the left, 4 at the top, 6 at the right and 14 at the bottom were cut off.</summary>
    [Theory]
    [InlineData(0, 0, "Rectangle(100,50 8x6)", "Rectangle(-2,-4 10x10)")]
    [InlineData(1, 0, "Rectangle(108,50 10x6)", "Rectangle(0,-4 10x10)")]
    [InlineData(1, 1, "Rectangle(108,56 10x10)", null)]
    [InlineData(2, 2, "Rectangle(118,66 14x16)", "Rectangle(0,0 20x30)")]
    public void PanelsAreCutWhereTheUntrimmedPictureSays(int column, int row, string region, string? frame)
    {
        SubTexture texture = new(_whole, new Rectangle(100, 50, 32, 32), false, new Rectangle(-2, -4, 40, 50));

        // Slice (0, 0) covers 10 by 10, of which 2 columns and 4 rows were cut off, so 8 by 6
        // pixels remain at (100, 50). Slice (2, 2) covers 20 by 30 and loses 6 and 14, which
        // leaves 14 by 16. The middle one loses nothing and needs no frame.
        var slice = new Scale9Textures(texture, new Rectangle(10, 10, 10, 10)).getSlice(column, row);

        Assert.Equal(region, slice.region.toString());
        Assert.Equal(frame, slice.frame?.toString());
    }

    /// <summary>
    /// An empty grid is refused, and so is one that reaches a single pixel too far: 200 + 57 = 257
    /// of 256, or 100 + 29 = 129 of 128.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 1, "width of the scale9Grid must be greater")]
    [InlineData(0, 0, 1, 0, "height of the scale9Grid must be greater")]
    [InlineData(200, 0, 57, 1, "x and width")]
    [InlineData(0, 100, 256, 29, "y and height")]
    public void AGridOutsideOfItsPictureIsRefused(float x, float y, float width, float height, string expected) => Assert.Contains(
        expected, Assert.Throws<ArgumentError>(() => new Scale9Textures(_whole, new Rectangle(x, y, width, height))).Message);
}
