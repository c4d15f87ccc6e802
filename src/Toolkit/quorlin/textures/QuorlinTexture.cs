using Platform;
using vantex.geom;

namespace quorlin.textures;

/// <summary>A picture, or a part of one, that display objects can show.</summary>
/// <remarks>Regions are in the whole picture's pixels, y downwards. UVs count from the picture's bottom left.</remarks>
public abstract class QuorlinTexture
{
    /// <summary>The whole picture.</summary>
    public virtual ConcreteTexture? concrateTexture => null;

    public abstract Picture? texture { get; }
    public abstract float width { get; }
    public abstract float height { get; }

    /// <summary>Where the picture lay before empty edges were cut off, seen from what is left of it.</summary>
    public virtual Rectangle? frame => null;

    /// <summary>None for a whole picture.</summary>
    public virtual Rectangle? region => null;

    public virtual float scale => 1;
    public virtual bool mipMapping => false;
    public virtual bool premultipliedAlpha => false;

    /// <param name="wrapper">Let go when the texture is disposed.</param>
    public static SubTexture fromBitmapData(
        NativeTextureWrapper wrapper, bool generateMipMaps = false, bool optimizeForRenderTexture = false, float scale = 1) =>
        new(new ConcreteTexture(wrapper), null, ownsParent: true);

    /// <param name="region">In the texture's own pixels; none for all of it.</param>
    public static SubTexture fromTexture(QuorlinTexture texture, Rectangle? region = null, Rectangle? frame = null)
    {
        region = region?.clone() ?? new Rectangle(0, 0, texture.width, texture.height);
        var rotated = toRoot(texture, region);
        return new SubTexture(texture, region, ownsParent: false, frame, rotated);
    }

    /// <summary>A texture from a container of compressed blocks, which the graphics card takes as they are.</summary>
    /// <returns>None if there are no blocks.</returns>
    public static SubTexture? fromAtfData(
        byte[] data, float scale = 1, bool generateMipMaps = false, bool optimizeForRenderTexture = false)
    {
        var reader = new AtfReader(data, 0);
        reader.readHeader();
        var blocks = reader.getDxtBytes();
        if (blocks.IsEmpty)
            return null;
        var wrapper = NativeTextureWrapper.getTextureWrapper(Picture.FromDxt5(reader.width, reader.height, blocks));
        wrapper.flipY = true;
        return fromBitmapData(wrapper);
    }

    public virtual void dispose() { }

    /// <summary>Draws with the shader of board backgrounds. Call before anything shows the texture.</summary>
    public virtual void backgroundMode() { }

    public virtual Paint? getSharedMaterial(string blendMode) => null;

    public virtual Paint? getSharedMaterialForMaskID(string blendMode, int maskId) => null;

    /// <summary>For bottom left, bottom right, top left and top right. Not to be changed.</summary>
    public virtual Vec2[] getUVs() => [new(0, 0), new(1, 0), new(0, 1), new(1, 1)];

    /// <summary>Turns a region of a texture into one of the whole picture.</summary>
    /// <returns>Whether it is stored there with its top to the right.</returns>
    protected static bool toRoot(QuorlinTexture texture, Rectangle region)
    {
        if (texture.region is not { } own)
            return false;
        var rotated = texture is SubTexture { rotated: true };
        if (rotated)
            region.setTo(own.width - region.height - region.y, region.x, region.height, region.width);
        region.offset(own.x, own.y);
        return rotated;
    }
}
