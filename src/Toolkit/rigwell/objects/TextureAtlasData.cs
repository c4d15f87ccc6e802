using rigwell.textures;

namespace rigwell.objects;

/// <summary>What an atlas file says of its pictures.</summary>
public class TextureAtlasData
{
    public string name = "";
    public readonly Dictionary<string, TextureData> regions = [];
}
