using System.Numerics;
using quorlin.display;
using quorlin.textures;
using rigwell.engine;
using rigwell.fast;
using rigwell.textures;
using vantex.errors;

namespace rigwell.factories;

/// <summary>Builds armatures that are shown by the display list.</summary>
public class EngineFactory : BaseFactory
{
    public bool generateMipMaps;
    public bool optimizeForRenderToTexture;

    /// <param name="content">A texture, or the picture for one.</param>
    public override ITextureAtlas generateTextureAtlas(object? content, object? textureAtlasRawData) =>
        new EngineTextureAtlas(toTexture(content), textureAtlasRawData);

    public override FastArmature generateFastArmature(bool isMesh)
    {
        Sprite display = isMesh
            ? new MeshSprite { name = "FastMeshArmature" }
            : new Sprite { name = "FastArmature", flashSortingEnabled = false };
        return new FastArmature(display) { isMesh = isMesh };
    }

    public override FastSlot generateFastSlot() => new EngineFastSlot();

    public override FastSlot generateMeshFastSlot() => new EngineMeshFastSlot();

    public override object? generateDisplay(ITextureAtlas textureAtlas, string fullName, float pivotX, float pivotY)
    {
        if (getTexture(textureAtlas, fullName) is not { } texture)
            return null;
        var image = ImagePool.instance?.fromPool() ?? new Image();
        image.initImage(texture);
        (image.pivotX, image.pivotY) = getPivot(texture, pivotX, pivotY);
        return image;
    }

    public override object? generateMeshDisplay(ITextureAtlas textureAtlas, string fullName, float pivotX, float pivotY)
    {
        if (getTexture(textureAtlas, fullName) is not { } texture)
            return null;
        var display = MeshDisplayPool.instance?.fromPool() ?? new MeshDisplay();
        (pivotX, pivotY) = getPivot(texture, pivotX, pivotY);
        display.setTexture(texture, pivotX, pivotY);
        return display;
    }

    /// <summary>The next power of two, for devices that want their textures so; the number itself if it is one.</summary>
    public virtual int getNearest2N(int n) => (int)BitOperations.RoundUpToPowerOf2((uint)n);

    QuorlinTexture toTexture(object? content) => content switch
    {
        QuorlinTexture texture => texture,
        NativeTextureWrapper wrapper => QuorlinTexture.fromBitmapData(wrapper, generateMipMaps, optimizeForRenderToTexture),
        _ => throw new ArgumentError("An atlas needs a picture"),
    };

    static SubTexture? getTexture(ITextureAtlas atlas, string name) => (atlas as TextureAtlas)?.getTexture(name);

    /// <summary>The given pivot, or the middle of the picture as it was before its empty edges were cut off.</summary>
    static (float x, float y) getPivot(SubTexture texture, float pivotX, float pivotY)
    {
        if (!float.IsNaN(pivotX) && !float.IsNaN(pivotY))
            return (pivotX, pivotY);
        return texture.frame is { } frame ? (frame.width / 2, frame.height / 2) : (texture.width / 2, texture.height / 2);
    }
}
