using quorlin.textures;
using rigwell.factories;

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

    /// <param name="bytes">The file as it lies in a library.</param>
    public virtual void skeletonDataFromAmf(byte[] bytes) => skeletonData = ExtQuorlinFactory.createInput(bytes);

    /// <inheritdoc cref="skeletonDataFromAmf"/>
    public virtual void textureDataFromAmf(byte[] bytes) => textureData = ExtQuorlinFactory.createInput(bytes);
}
