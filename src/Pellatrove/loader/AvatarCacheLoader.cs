using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.singleton;
using pellatrove.loader.resourceDecoders;
using pellatrove.misc;
using pellatrove.social;
using quorlin.textures;

namespace pellatrove.loader;

/// <summary>The photos of the player and of friends, each fetched once. They belong to the cache: don't dispose them.</summary>
public class AvatarCacheLoader : ISingleton, IResourceDecoder
{
    static AvatarCacheLoader? _instance;

    protected readonly Dictionary<string, QuorlinTexture> _cache = [];

    /// <summary>Those who wait for a photo that is on its way.</summary>
    protected readonly Dictionary<string, List<IResourceDecoder?>> _decoders = [];

    protected readonly CoreResourceLoader _loader = CoreLoader.getInstance()!.loader;

    AvatarCacheLoader() => SingletonManager.getInstance().addSingleton(this);

    public virtual int countInCache => _cache.Count;

    /// <summary>The core loader must be there.</summary>
    public static AvatarCacheLoader getInstance() => _instance ??= new AvatarCacheLoader();

    public virtual void destroy()
    {
        unloadAll();
        _instance = null;
    }

    /// <param name="url">An address, or the path of a resource.</param>
    /// <param name="decoder">Gets the texture, perhaps at once; none only fills the cache.</param>
    /// <param name="autoRemoveFromLoader">Whether the loader forgets the photo as soon as it is there.</param>
    public virtual void loadImage(string url, IResourceDecoder? decoder, bool autoRemoveFromLoader = true)
    {
        if (_cache.TryGetValue(url, out var texture))
        {
            decoder?.decode(texture, url);
        }
        else if (_decoders.TryGetValue(url, out var waiting))
        {
            waiting.Add(decoder);
        }
        else
        {
            _decoders[url] = [decoder];
            Cc.debugch("avatar:", url);
            _loader.addPhoto(url, url, this, autoRemoveFromLoader);
        }
    }

    public virtual void decode(object? item, string url)
    {
        if (item is not NativeTextureWrapper picture)
        {
            Cc.error($"AvatarCacheLoader texture is null {url} data:{TextForm.of(item)}");
            failed(url);
            return;
        }
        var texture = _cache[url] = QuorlinTexture.fromBitmapData(picture);
        foreach (var decoder in takeWaiting(url))
            decoder?.decode(texture, url);
    }

    /// <summary>It isn't remembered: whoever asks again makes it try again.</summary>
    public virtual void failed(string url)
    {
        foreach (var decoder in takeWaiting(url))
            decoder?.failed(url);
    }

    /// <param name="skipPlayer">Leaves out the player's own photo, and the picture of those who have none.</param>
    public virtual List<QuorlinTexture> getAvatars(int maxCount, bool skipPlayer)
    {
        List<QuorlinTexture> avatars = [];
        foreach (var (url, texture) in _cache)
        {
            if (avatars.Count >= maxCount) break;
            if (!skipPlayer || url != SocialApi.getInstance().defaultAvatar && url != Repository.getInstance().socialUser?.photo)
                avatars.Add(texture);
        }
        return avatars;
    }

    public virtual void unloadFromCache(string url)
    {
        if (_cache.Remove(url, out var texture)) texture.dispose();
    }

    public virtual void unloadAll()
    {
        foreach (var texture in _cache.Values)
            texture.dispose();
        _cache.Clear();
    }

    List<IResourceDecoder?> takeWaiting(string url) => _decoders.Remove(url, out var waiting) ? waiting : [];
}
