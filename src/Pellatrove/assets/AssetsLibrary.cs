using pellatrove.quorlin.animation;
using pellatrove.ui;
using rigwell.factories;
using rigwell.textures;

namespace pellatrove.assets;

/// <summary>The decoded pictures, sounds and skeletons of a pack.</summary>
[NotBuiltYet]
public class AssetsLibrary
{
    internal ExtQuorlinFactory? _factory;

    internal AtlasArray? _atlasArry;

    /// <summary>The pictures that can be shown by themselves; none when the pack has none.</summary>
    public virtual AtlasArray? getAtlas() => _atlasArry;

    /// <summary>None when nothing in the pack moves or is called so.</summary>
    public virtual RigwellAnimationClip? createRigwellAnimationClip(string skeletonName)
    {
        if (_factory == null) return null;

        var clip = new RigwellAnimationClip();
        return clip.initialize(_factory, skeletonName) ? clip : null;
    }

    /// <summary>Builds what moves; none while the pack is being decoded, or when nothing in it moves.</summary>
    public virtual ExtQuorlinFactory? getFactory() => _factory;

    public virtual ITextureAtlas? getRigwellTextureAtlas(string id) => _factory?.getTextureAtlas(id);

    public virtual void destroy()
    {
        _factory?.dispose();
        _factory = null;
        _atlasArry?.dispose();
        _atlasArry = null;
    }
}
