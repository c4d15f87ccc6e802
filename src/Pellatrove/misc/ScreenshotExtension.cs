using Platform;
using quorlin;
using quorlin.display;
using quorlin.textures;

namespace pellatrove.misc;

/// <summary>Takes pictures of the screen.</summary>
public static class ScreenshotExtension
{
    const int BLUR_PASSES = 2;

    /// <summary>What is out of focus needs no more than a quarter of the width, and is drawn and softened in no time.</summary>
    const int BACKDROP_PART = 4;

    /// <param name="readable">Whether its pixels will be read.</param>
    /// <returns>The caller's own; dispose it.</returns>
    public static NativeTextureWrapper makeScreenshot(bool readable) => NativeTextureWrapper.getTextureWrapper(Capture.Scene(readable));

    /// <summary>Softens the picture itself.</summary>
    /// <param name="strength">Has no effect.</param>
    public static void blurNativeTexture(NativeTextureWrapper texture, float strength = 1) => Capture.Blur(texture.mMainTex, BLUR_PASSES);

    /// <summary>Takes a picture of what lies below the dialogs, out of focus.</summary>
    /// <returns>The caller's own; dispose it.</returns>
    public static NativeTextureWrapper makeBackdrop()
    {
        var layers = ApplicationLayers.getInstance();
        BaseLayer[] hidden = [layers.clickBlocker, layers.dialogLayer, layers.dialogLayerTop];
        foreach (var layer in hidden) layer.visible = false;
        Quorlin.current!.render();
        var picture = NativeTextureWrapper.getTextureWrapper(Capture.Scene(readable: false, BACKDROP_PART));
        blurNativeTexture(picture);
        foreach (var layer in hidden) layer.visible = true;
        return picture;
    }
}
