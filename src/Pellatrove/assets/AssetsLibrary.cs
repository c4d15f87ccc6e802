using rigwell.factories;
using rigwell.textures;

namespace pellatrove.assets;

/// <summary>The decoded pictures, sounds and skeletons of a pack.</summary>
[NotBuiltYet]
public class AssetsLibrary
{
    internal ExtQuorlinFactory? _factory;

    /// <summary>Builds what moves; none while the pack is being decoded, or when nothing in it moves.</summary>
    public virtual ExtQuorlinFactory? getFactory() => _factory;

    public virtual ITextureAtlas? getRigwellTextureAtlas(string id) => _factory?.getTextureAtlas(id);

    public virtual void destroy()
    {
        _factory?.dispose();
        _factory = null;
    }
}
