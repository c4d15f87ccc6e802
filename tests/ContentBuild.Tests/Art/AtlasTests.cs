using SkiaSharp;
using Xunit;

namespace ContentBuild.Art;

public class AtlasTests
{
    /// <summary>The screen mixes the outermost pixels of a picture with those beside them.</summary>
    [Fact]
    public void TilesGoOnForAPixelAndLeaveTheNextOneClear()
    {
        var tile = Drawing.Parse("red", SmallContent.Drawing("""<path d="M0 0H8V8H0Z" fill="#f00"/>"""));
        var atlas = Atlas.Pack("tiles", [new("one", tile), new("two", tile)]);
        using var picture = SKBitmap.Decode(atlas.ToPng());
        foreach (var region in atlas.Regions)
        {
            var (left, top) = (region.X * Raster.PixelsPerUnit, region.Y * Raster.PixelsPerUnit);
            var (right, bottom) = (left + region.Width * Raster.PixelsPerUnit - 1, top + region.Height * Raster.PixelsPerUnit - 1);
            Assert.All([(left - 1, top - 1), (right + 1, top), (left, bottom + 1)], at => Assert.Equal(SKColors.Red, picture.GetPixel(at.Item1, at.Item2)));
            Assert.All([(left - 2, top), (right + 2, top), (left, bottom + 2)], at => Assert.Equal(0, picture.GetPixel(at.Item1, at.Item2).Alpha));
        }
    }
}
