/*
 * Takes a backdrop picture through ScreenshotExtension, shows it as an image the size of the stage
 * and fades it in. Each resize replaces the picture. destroy only starts the fade out; the base
 * destroy runs when that ends, and its call to dispose frees the last picture.
 */
using corvant;
using corvant.data;
using pellatrove.domain;
using pellatrove.misc;
using quorlin.display;
using quorlin.textures;
using vantex.events;

namespace pellatrove.windows.dialogManager.blocker;

/// <summary>Shows what lies below the dialogs out of focus.</summary>
public class BlockerLayerBlur(BlockerManager manager) : BlockerLayerBase(manager)
{
    /// <summary>Seconds in which the focus goes, and comes back.</summary>
    const float FADING = 0.2f;

    protected NativeTextureWrapper? _screenshot;
    protected QuorlinTexture? _texture;
    protected Image? _image;
    protected Sprite _container;

    protected override DisplayObject createBack()
    {
        _container = new Sprite { alpha = 0 };
        TweenLite.to(_container, FADING, new TweenLiteVars().prop("alpha", 1));
        return _container;
    }

    public override void destroy()
    {
        if (_destroyed) return;

        // Touches are off at once, though the layer stays with the manager until the fade ends.
        touchable = false;
        // Stops a fade in that still runs, so that two tweens don't pull alpha in opposite
        // directions.
        TweenLite.killTweensOf(_container);
        TweenLite.to(_container, FADING, new TweenLiteVars().prop("alpha", 0).onComplete(base.destroy));
    }

    public override void onResize(Event? e)
    {
        // The old picture goes first, because captureTexture overwrites both fields and the old
        // objects could no longer be disposed.
        destroyTexture();
        captureTexture();
        if (_image == null) _container.addChild(_image = new Image(_texture!));
        else _image.texture = _texture!;
        (_image.width, _image.height) = (Repository.getInstance().stageWidth, Repository.getInstance().stageHeight);
    }

    public virtual void destroyTexture()
    {
        // Null before the first capture and after a release, so calling it again is harmless.
        if (_screenshot == null) return;

        _texture!.dispose();
        _screenshot.dispose();
        _screenshot = null;
    }

    public virtual void captureTexture() =>
        _texture = QuorlinTexture.fromBitmapData(_screenshot = ScreenshotExtension.makeBackdrop());

    public override void dispose()
    {
        TweenLite.killTweensOf(_container);
        destroyTexture();
        base.dispose();
    }
}
