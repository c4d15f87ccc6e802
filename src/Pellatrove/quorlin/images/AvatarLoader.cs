using pellatrove.loader;
using pellatrove.loader.resourceDecoders;
using pellatrove.social;
using pellatrove.ui;
using quorlin.display;
using quorlin.textures;

namespace pellatrove.quorlin.images;

/// <summary>Shows the photo of a player as soon as it has arrived, or else the picture of those who have none.</summary>
public class AvatarLoader : Sprite, IResourceDecoder
{
    public static readonly string ICON_NO_CONNECTION = "IconNoConnectionAvatar";

    /// <summary>Networks whose photos may be GIF files. Elsewhere such a file only says that there is no photo.</summary>
    public static readonly List<string> GIF_HOSTS = [];

    protected readonly double _maxWidth, _maxHeight;
    protected readonly Action? _loadCompleteCallback;
    protected readonly QuorlinTexture? _fallbackTexture = AtlasManager.uiAtlases.getTexture(ICON_NO_CONNECTION);
    protected string _url;

    /// <param name="url">None for a player without a photo.</param>
    /// <param name="maxWidth">The photo is stretched to it, and to the height.</param>
    /// <param name="loadCompleteCallback">Runs once, when there is something to be seen.</param>
    public AvatarLoader(string? url, double maxWidth, double maxHeight, Action? loadCompleteCallback = null)
    {
        (_maxWidth, _maxHeight, _loadCompleteCallback) = (maxWidth, maxHeight, loadCompleteCallback);
        _url = hasPhoto(url) ? url! : defaultAvatar;
        load();
    }

    public virtual string key => _url;

    static string defaultAvatar => SocialApi.getInstance().defaultAvatar;

    public virtual void decode(object? item, string libId)
    {
        if (!mDisposed && item is QuorlinTexture texture) initImage(texture);
    }

    public virtual void failed(string libId)
    {
        if (mDisposed) return;

        if (_url != defaultAvatar)
        {
            _url = defaultAvatar;
            load();
        }
        else if (_fallbackTexture != null)
        {
            initImage(_fallbackTexture);
        }
    }

    public virtual void initImage(QuorlinTexture texture)
    {
        addChild(new Image(texture) { width = (float)_maxWidth, height = (float)_maxHeight });
        _loadCompleteCallback?.Invoke();
    }

    void load()
    {
        if (_url != "") AvatarCacheLoader.getInstance().loadImage(_url, this);
    }

    static bool hasPhoto(string? url) => !string.IsNullOrEmpty(url) && (!url.Contains(".gif") || GIF_HOSTS.Exists(url.Contains));
}
