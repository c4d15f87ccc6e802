/*
 * Checks where parts of a texture lie in their picture and when that picture is freed. The picture
 * and the texture _whole over it come from TextureTestBase. Textures made from one picture share
 * it, and it goes with the last of them or with destroyAllTextures.
 */
using quorlin.textures;
using vantex.geom;
using Xunit;

namespace Toolkit.Tests.quorlin.textures;

public sealed class SubTextureTests : TextureTestBase
{
    /// <summary>Corners in the order bottom left, bottom right, top left, top right, in the picture's pixels from its top left.</summary>
    [Theory]
    [InlineData(false, false, "0,32 64,32 0,0 64,0")]
    [InlineData(true, false, "0,0 0,32 64,0 64,32")]
    [InlineData(false, true, "8,12 24,12 8,4 24,4")]
    [InlineData(true, true, "52,8 52,24 60,8 60,24")]
    public void PartsOfPartsLieWhereTheyAreSeen(bool rotated, bool part, string expected)
    {
        // A turned region of 64 by 32 is seen as 32 by 64. Its part at (8, 4) of 16 by 8 then
        // covers x from 64 - 12 = 52 to 64 - 4 = 60 and y from 8 to 24.
        SubTexture texture = new(_whole, new Rectangle(0, 0, 64, 32), rotated: rotated);
        if (part)
            texture = QuorlinTexture.fromTexture(texture, new Rectangle(8, 4, 16, 8));

        // V runs from the bottom up, so it is turned round to count from the top.
        Assert.Equal(expected, string.Join(' ', texture.getUVs().Select(static uv => $"{uv.X * 256},{(1 - uv.Y) * 128}")));
        Assert.Equal(part ? (16, 8) : rotated ? (32, 64) : (64, 32), (texture.width, texture.height));
    }

    [Fact]
    public void APictureIsFreedByItsLastUser()
    {
        var second = QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(_picture));

        _whole.dispose();
        // Disposing twice must count once, or the picture would vanish while second still uses it.
        _whole.dispose();
        Assert.False(_picture.Removed);

        second.dispose();
        Assert.True(_picture.Removed);
    }

    [Fact]
    public void ARestartFreesAllPictures()
    {
        // No texture is made for this use, so nothing gives it back before all are destroyed.
        NativeTextureWrapper.getTextureWrapper(_picture);

        NativeTextureWrapper.destroyAllTextures();

        Assert.True(_picture.Removed);
    }
}
