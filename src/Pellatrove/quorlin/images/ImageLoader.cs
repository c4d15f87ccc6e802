using dorrel.console;
using pellatrove.assets;
using pellatrove.loader;
using pellatrove.loader.resourceDecoders;
using pellatrove.misc;
using quorlin.display;
using quorlin.textures;

namespace pellatrove.quorlin.images;

/// <summary>Shows a picture as soon as it has arrived.</summary>
/// <remarks>All loaders of one address share the picture. The last one that is disposed frees it.</remarks>
public class ImageLoader : Sprite, IResourceDecoder
{
    const string LOADER = "image_loader", CHANNEL = "ImageLoader";

    protected readonly float _maxWidth, _maxHeight;
    protected readonly Action? _loadCompleteCallback;
    protected readonly string? _url;
    protected readonly QuorlinTexture? _fallbackTexture;
    protected Image? _image;
    protected string _hAlign = "left", _vAlign = "top";

    /// <param name="url">An address, or the path of a resource; without one the sprite stays empty.</param>
    /// <param name="maxWidth">The picture is stretched to it, and to the height; 0 leaves it as it is.</param>
    /// <param name="loadCompleteCallback">Runs once, when there is something to be seen.</param>
    /// <param name="fallbackTexture">Shown when the picture can't be had. It stays the caller's.</param>
    public ImageLoader(string? url, float maxWidth = 0, float maxHeight = 0, Action? loadCompleteCallback = null,
        QuorlinTexture? fallbackTexture = null)
    {
        (_url, _maxWidth, _maxHeight) = (url, maxWidth, maxHeight);
        (_loadCompleteCallback, _fallbackTexture) = (loadCompleteCallback, fallbackTexture);
        Cc.debugch("Image", url);
        if (string.IsNullOrEmpty(url)) return;

        AssetManager.lockAsset(url);
        var loader = CoreResourceLoader.getLoader(LOADER) ?? new CoreResourceLoader(LOADER);
        loader.start();
        loader.addImage(url, url, this);
    }

    public virtual string? key => _url;

    public virtual void alignImagePivot(string hAlign, string vAlign)
    {
        (_hAlign, _vAlign) = (hAlign, vAlign);
        updateImage();
    }

    public virtual void updateImage()
    {
        if (_image == null) return;

        if (_maxWidth != 0) _image.width = _maxWidth;
        if (_maxHeight != 0) _image.height = _maxHeight;
        _image.alignPivot(_hAlign, _vAlign);
    }

    public virtual void decode(object? item, string libId)
    {
        var picture = item as NativeTextureWrapper;
        if (!AssetManager.hasLocks(libId))
        {
            picture?.dispose();
            return;
        }
        var texture = picture == null ? null : share(picture, libId);
        if (mDisposed) return;

        if (texture == null) Cc.errorch(CHANNEL, $"Fail url:{_url} data:{TextForm.of(item)}");
        else show(texture);
    }

    public virtual void failed(string libId)
    {
        if (mDisposed) return;

        Cc.warnch(CHANNEL, $"failed to load {_url}, fallbackTexture isists = {TextForm.of(_fallbackTexture != null)}");
        if (_fallbackTexture != null) show(_fallbackTexture);
    }

    public override void dispose()
    {
        if (mDisposed) return;

        base.dispose();
        if (!string.IsNullOrEmpty(_url)) AssetManager.unlockAsset(_url);
    }

    void show(QuorlinTexture texture)
    {
        addChild(_image = new Image(texture));
        updateImage();
        _loadCompleteCallback?.Invoke();
    }

    /// <summary>Only the first of several pictures from one address is kept.</summary>
    static QuorlinTexture share(NativeTextureWrapper picture, string url)
    {
        if (AssetManager.getTexture(url) is { } known)
        {
            if (known.texture != picture.mMainTex) picture.dispose();
            return known;
        }
        var texture = QuorlinTexture.fromBitmapData(picture);
        AssetManager.addTexture(url, texture);
        return texture;
    }
}
