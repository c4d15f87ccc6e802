using Platform;

namespace quorlin.textures;

/// <summary>A picture of the host that several textures may share. The last one to let go frees it.</summary>
public class NativeTextureWrapper
{
    static readonly Dictionary<Picture, NativeTextureWrapper> textureCache = [];

    /// <summary>The picture's top row is stored first.</summary>
    public bool flipY;

    public readonly Picture mMainTex;

    /// <summary>Holds the alpha where the picture itself has none.</summary>
    public readonly Picture? mAlphaTex;

    int useCount;

    NativeTextureWrapper(Picture mainTex, Picture? alphaTex) => (mMainTex, mAlphaTex) = (mainTex, alphaTex);

    public bool splitAlphaMode => mAlphaTex != null;

    /// <summary>The picture's one wrapper. Each call is a use that <see cref="dispose"/> must give back.</summary>
    /// <param name="alphaTex">Counts only when the picture had no wrapper yet.</param>
    public static NativeTextureWrapper getTextureWrapper(Picture mainTex, Picture? alphaTex = null)
    {
        if (!textureCache.TryGetValue(mainTex, out var wrapper))
            wrapper = textureCache[mainTex] = new NativeTextureWrapper(mainTex, alphaTex);
        wrapper.useCount++;
        return wrapper;
    }

    /// <summary>Frees all pictures, whoever still uses them.</summary>
    public static void destroyAllTextures()
    {
        foreach (var wrapper in textureCache.Values.ToList())
        {
            wrapper.useCount = 1;
            wrapper.dispose();
        }
    }

    public void dispose()
    {
        if (--useCount != 0)
            return;
        textureCache.Remove(mMainTex);
        mMainTex.Remove();
        mAlphaTex?.Remove();
    }
}
