using Platform;
using quorlin.textures;

namespace pellatrove;

/// <summary>What lies beside the program, and is there before anything is loaded. Paths have no extension.</summary>
public class EmbedManager
{
    public const string PARTICLE_CONFIG = "glowParticles/particle";

    const string MISSING_TEXTURE = "Textures/missing";

    protected static EmbedManager? _instance;

    protected QuorlinTexture? _missingTexture;

    /// <summary>The one that the game has installed, or this plain one.</summary>
    public static EmbedManager getInstance() => _instance ??= new EmbedManager();

    /// <summary>Ends the accessor with the textures that it keeps; the next start makes its own.</summary>
    public static void reset() => _instance = null;

    public virtual string? getPlatformParticle(string key) => null;
    public virtual string? fontXml() => null;
    public virtual QuorlinTexture? fontTexture() => null;
    public virtual string? fontTrebucetXml() => null;
    public virtual QuorlinTexture? fontTrebucetTexture() => null;

    /// <summary>None when there is no such file; so with the others.</summary>
    public virtual string? getText(string resourcePath) => Host.Shipped.Text(resourcePath);

    public virtual byte[]? getBytes(string resourcePath) => Host.Shipped.Bytes(resourcePath);

    public virtual QuorlinTexture? getTexture(string resourcePath) => Host.Shipped.Picture(resourcePath) is { } picture
        ? QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(picture, Host.Shipped.Picture(resourcePath + "_a")))
        : null;

    /// <summary>Stands wherever a texture can't be found. It belongs to everyone: disposing it has no effect.</summary>
    public virtual QuorlinTexture getMissingTexture() => _missingTexture ??= QuorlinTexture.fromTexture(
        getTexture(MISSING_TEXTURE) ?? QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(blank())));

    static Picture blank() => Picture.FromPixels(1, 1, [Rgba8.White]);
}
