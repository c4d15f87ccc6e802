/*
 * Checks AtfReader, which finds the compressed data in an ATF container, and AtfToBitmapData,
 * which decodes it. Headers are written out by hand for the reading test. The others start from
 * the valid container of CompressedPicture.make and either break one byte or decode its last 64
 * bytes.
 */
using Platform;
using quorlin.textures;
using Toolkit.Tests.quorlin.pictures;
using vantex.errors;
using Xunit;

namespace Toolkit.Tests.quorlin.textures;

public sealed class AtfReaderTests
{
    /// <summary>
    /// The layouts give the block's length in four or in three bytes. Six bytes come before each
    /// header, so data starts at 6 + 14 = 20 or 6 + 7 = 13. The sizes are powers of two: 3 and 2
    /// mean 8 by 4.
    /// </summary>
    [Theory]
    [InlineData(new byte[] { 0xFF, 3, 0, 0, 0, 0, 0x85, 3, 2, 1, 0, 0, 0, 32 }, 20, 32)]
    [InlineData(new byte[] { 0x85, 3, 2, 1, 0, 0, 32 }, 13, 32)]
    public void ReadsBothLayouts(byte[] header, int offset, int length)
    {
        var reader = new AtfReader([.. "ATF"u8, 0, 0, 0, .. header, .. new byte[32]], 0);
        reader.readHeader();

        Assert.Equal((AtfReader.RAW_COMPRESSED_ALPHA, 8, 4), (reader.format, reader.width, reader.height));
        Assert.Equal(new AtfOffsetData(offset, length), reader.getDxtOffset());
    }

    /// <summary>
    /// Place 13 holds the exponent of the width, so 30 claims 2^30 = 1073741824 pixels, and place
    /// 16 is the highest byte of the block's length.
    /// </summary>
    [Theory]
    [InlineData(0, 'B', "ATF signature not found")]
    [InlineData(13, 30, "ATF data too short for a picture of 1073741824 by 8")]
    [InlineData(15, 0, "Atf doesn't contains DXT data")]
    [InlineData(16, 255, "Block length exceeds ATF file length")]
    [InlineData(12, 1, "ATF format 1 can't be decoded")]
    public void DamagedContainersAreRefused(int place, byte value, string expected)
    {
        var data = CompressedPicture.make();
        data[place] = value;
        Assert.Equal(expected, Assert.Throws<ArgumentError>(() => AtfToBitmapData.convertToBitmap(data)).Message);
    }

    [Fact]
    public void DecodesColoursAndAlphas()
    {
        var data = CompressedPicture.make();
        // 8 by 8 pixels are four blocks of 16 bytes, each for 4 by 4 pixels.
        var pixels = AtfToBitmapData.decodeBC3(data.AsSpan(data.Length - 64), 8, 8);

        Assert.Equal(new Rgba8(248, 0, 0), pixels[0]);
        Assert.Equal(new Rgba8(0, 0, 248), pixels[3 * 8]);
        // Alphas between the two ends go in sevenths: 255 * 5 / 7 = 182 and 255 * 3 / 7 = 109.
        Assert.Equal([new(0, 252, 0), new(0, 252, 0, 182), new(0, 252, 0, 109), new(0, 252, 0, 0)], pixels[4..8]);
        // The colours in between are thirds: 248 * 2 / 3 = 165 and 248 / 3 = 82, cut to whole
        // numbers.
        Assert.Equal([new(248, 252, 0), new(165, 168, 0), new(82, 84, 0), new(0, 0, 0)], pixels[32..36]);
        Assert.Equal([255, 0], [pixels[4 * 8 + 4].A, pixels[5 * 8 + 5].A]);
    }
}
