using dorrel.console;
using pellatrove.assets;
using pellatrove.domain.singleton;
using vantex.errors;

namespace pellatrove.ui;

/// <summary>Finds the pictures of a loaded pack.</summary>
public class AtlasManager : ISingleton
{
    static AtlasManager? _instance;

    AtlasManager() => SingletonManager.getInstance().addSingleton(this);

    public static AtlasManager getInstance() => _instance ??= new AtlasManager();

    public virtual void destroy() => _instance = null;

    /// <param name="alias">Such as "quorlinLibs/dialogAtlas.zip".</param>
    public virtual AtlasArray getAtlases(string alias)
    {
        if (AssetManager.getByName(alias)?.getAtlas() is { } atlases) return atlases;

        AssetManager.debugTraceStatus();
        throw new Error("AtlasManager :: getAtlases ERROR! - cant find atlas " + alias);
    }
}
