using SkiaSharp;
using Xunit;

namespace ContentBuild.Art;

public class IconFileTests
{
    [Fact]
    public void EachEntryLeadsToThePictureOfItsSize()
    {
        var file = IconFile.Of(Drawing.Parse("red", SmallContent.Drawing("""<path d="M0 0H8V8H0Z" fill="#f00"/>""")));
        for (var entry = 6; entry < 6 + 16 * file[4]; entry += 16)
        {
            var size = file[entry] == 0 ? 256 : file[entry];
            using var picture = SKBitmap.Decode(file.AsSpan(BitConverter.ToInt32(file, entry + 12), BitConverter.ToInt32(file, entry + 8)));
            Assert.Equal((size, size, SKColors.Red), (picture.Width, picture.Height, picture.GetPixel(size - 1, size - 1)));
        }
    }
}
