using quorlin.textures;

namespace rigwell.utils;

/// <summary>What a factory reads a skeleton from.</summary>
public class GfxObject
{
    /// <summary>A <see cref="objects.amfReader.ByteInput"/>, or the <see cref="objects.RigwellData"/> that was read from it.</summary>
    public object? skeletonData;

    /// <summary>A <see cref="objects.amfReader.ByteInput"/>.</summary>
    public object? textureData;

    /// <summary>The picture that the atlas describes.</summary>
    public QuorlinTexture? textureAtlas;
}
