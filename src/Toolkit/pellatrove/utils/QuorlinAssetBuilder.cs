using quorlin.text;
using quorlin.textures;

namespace pellatrove.utils;

/// <summary>Makes atlases and fonts from a texture and the text that describes it.</summary>
public static class QuorlinAssetBuilder
{
    const string DISTANCE_FIELD = "renderMode=\"sdf\"";

    public static TextureAtlas buildAtlas(QuorlinTexture texture, string? rawXml) => new(texture, rawXml);

    public static IBitmapFont buildBitmapFont(QuorlinTexture texture, string rawXml) =>
        rawXml.Contains(DISTANCE_FIELD) ? new SdfBitmapFont(texture, rawXml) : new BitmapFont(texture, rawXml);
}
