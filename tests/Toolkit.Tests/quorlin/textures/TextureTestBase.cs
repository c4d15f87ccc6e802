using Platform;
using quorlin.textures;

namespace Toolkit.Tests.quorlin.textures;

/// <summary>A blank picture of 256 by 128.</summary>
public abstract class TextureTestBase : IDisposable
{
    protected readonly Picture _picture;
    protected readonly SubTexture _whole;

    protected TextureTestBase()
    {
        Host.Start(HostMode.Headless);
        _picture = Picture.FromPixels(256, 128, new Rgba8[256 * 128]);
        _picture.Name = "gui/buttons";
        _whole = QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(_picture));
    }

    public void Dispose() => Host.Reset();
}
