using quorlin.textures;
using vantex.events;

namespace rigwell.objects;

/// <summary>A skeleton on its way into a factory, with all that its atlas is made of.</summary>
/// <remarks>Sends "complete" when the atlas can be made.</remarks>
public class DecompressedData : EventDispatcher
{
    /// <summary>The skeleton's.</summary>
    public string? name;

    public RigwellData? rigwellData;

    /// <summary>As <see cref="DataParser.parseTextureAtlasData"/> takes it.</summary>
    public object? textureAtlasData;

    public QuorlinTexture? textureAtlas;

    public virtual void dispose() => (rigwellData, textureAtlasData, textureAtlas) = (null, null, null);
}
