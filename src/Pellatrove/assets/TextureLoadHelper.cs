using dorrel.console;
using pellatrove.quorlin;
using quorlin;
using quorlin.textures;

namespace pellatrove.assets;

/// <summary>Makes textures from the pictures of a pack.</summary>
public static class TextureLoadHelper
{
    /// <param name="name">Without its extension.</param>
    /// <param name="callback">Always gets a texture: the one for missing pictures when there is no other.</param>
    public static void loadTexture(IAssetWrapper asset, string name, Action<QuorlinTexture> callback)
    {
        if (asset.hasFile(name + ".atf"))
        {
            callback(readBlocks(asset.getBytes(name + ".atf"), name) ?? EmbedManager.getInstance().getMissingTexture());
            return;
        }
        if (!hasTexture(asset, name))
        {
            Cc.error($"Texture {name} not found!");
            callback(EmbedManager.getInstance().getMissingTexture());
            return;
        }
        asset.getBitmapData(asset.hasFile(name + ".png") ? name + ".png" : name + ".jpg",
            picture => callback(picture == null ? EmbedManager.getInstance().getMissingTexture() : QuorlinTexture.fromBitmapData(picture)));
    }

    public static bool hasTexture(IAssetWrapper asset, string name) =>
        asset.hasFile(name + ".atf") || asset.hasFile(name + ".png") || asset.hasFile(name + ".jpg");

    /// <summary>The graphics card takes compressed blocks as they are, or else they are unpacked here.</summary>
    static QuorlinTexture? readBlocks(byte[]? bytes, string name)
    {
        if (bytes == null) return null;

        if (Quorlin.current?.isAtfSupported == true && attempt(() => QuorlinTexture.fromAtfData(bytes)) is { } texture) return texture;

        Cc.warn($"Can't load ATF texture {name}! Decode texture using CPU");
        if (attempt(() => QuorlinTexture.fromBitmapData(AtfToBitmapData.convertToBitmap(bytes))) is { } decoded) return decoded;

        Cc.warn("CPU decode failed ! Return missing txture");
        return null;
    }

    static QuorlinTexture? attempt(Func<QuorlinTexture?> make)
    {
        try
        {
            return make();
        }
        catch (Exception e)
        {
            Cc.error(e.Message);
            return null;
        }
    }
}
