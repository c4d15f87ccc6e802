using quorlin.textures;
using rigwell.objects;
using vantex.errors;

namespace rigwell.textures;

/// <summary>The atlas of a skeleton, cut up as its file says.</summary>
public class EngineTextureAtlas : TextureAtlas, ITextureAtlas
{
    readonly string _name;

    /// <param name="textureAtlasRawData">The file, as <see cref="DataParser.parseTextureAtlasData"/> takes it.</param>
    public EngineTextureAtlas(QuorlinTexture texture, object? textureAtlasRawData) : base(texture)
    {
        var data = DataParser.parseTextureAtlasData(textureAtlasRawData)
            ?? throw new ArgumentError("An atlas needs a description");
        _name = data.name;
        foreach (var (name, region) in data.regions)
            addRegion(name, region.region, region.frame);
    }

    public override string name => _name;
}
