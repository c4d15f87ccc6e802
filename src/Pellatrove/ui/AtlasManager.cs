using pellatrove.assets;
using pellatrove.domain.singleton;
using pellatrove.loader;
using vantex.errors;

namespace pellatrove.ui;

/// <summary>Finds the pictures of a loaded pack.</summary>
public class AtlasManager : ISingleton
{
    static AtlasManager? _instance;

    AtlasManager() => SingletonManager.getInstance().addSingleton(this);

    /// <summary>What the screens themselves are drawn with.</summary>
    public static AtlasArray uiAtlases => getInstance().getAtlases(CoreLoader.UI_ATLAS);

    /// <summary>What dialogs and their parts are drawn with.</summary>
    public static AtlasArray dialogAtlases => getInstance().getAtlases(CoreLoader.DIALOG_ATLAS);

    public static AtlasManager getInstance() => _instance ??= new AtlasManager();

    public virtual void destroy() => _instance = null;

    /// <param name="alias">Such as "quorlinLibs/uiAtlas.zip".</param>
    public virtual AtlasArray getAtlases(string alias)
    {
        if (AssetManager.getByName(alias)?.getAtlas() is { } atlases) return atlases;

        AssetManager.debugTraceStatus();
        throw new Error("AtlasManager :: getAtlases ERROR! - cant find atlas " + alias);
    }
}
