using Platform;
using quorlin.textures;

namespace pellatrove.misc;

/// <summary>Takes pictures of the screen.</summary>
public static class ScreenshotExtension
{
    const int BLUR_PASSES = 5;

    /// <param name="readable">Whether its pixels will be read.</param>
    /// <returns>The caller's own; dispose it.</returns>
    public static NativeTextureWrapper makeScreenshot(bool readable) => NativeTextureWrapper.getTextureWrapper(Capture.Scene(readable));

    /// <summary>Softens the picture itself.</summary>
    /// <param name="strength">Has no effect.</param>
    public static void blurNativeTexture(NativeTextureWrapper texture, float strength = 1) => Capture.Blur(texture.mMainTex, BLUR_PASSES);
}
