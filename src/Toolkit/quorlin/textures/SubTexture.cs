/*
 * Shows a rectangle of a picture by passing requests for paints and the picture up through its
 * parent, while keeping region, frame and UVs itself. The region counts in the root picture's
 * pixels, however many parents lie between. UVs are worked out when first asked for and kept until
 * become points the texture at another part.
 */
using Platform;
using vantex.geom;

namespace quorlin.textures;

/// <summary>A rectangle of a picture, which may be stored there turned by a quarter.</summary>
public class SubTexture : QuorlinTexture
{
    readonly bool mOwnsParent;
    readonly Vec2[] uvs = new Vec2[4];
    QuorlinTexture mParent;
    Rectangle mRegion;
    Rectangle? mFrame;
    bool mRotated, _uvsKnown;

    /// <param name="region">In the whole picture's pixels; none for all of the parent.</param>
    /// <param name="ownsParent">Whether the parent is disposed with this texture.</param>
    public SubTexture(
        QuorlinTexture parent, Rectangle? region, bool ownsParent = false, Rectangle? frame = null, bool rotated = false)
    {
        mParent = parent;
        mRegion = region?.clone() ?? new Rectangle(0, 0, parent.width, parent.height);
        mFrame = frame?.clone();
        (mOwnsParent, mRotated) = (ownsParent, rotated);
    }

    public QuorlinTexture parent => mParent;
    public bool ownsParent => mOwnsParent;
    public bool rotated => mRotated;
    /// <summary>
    /// The texture's own object, not a copy: UVs that are already worked out don't follow a change
    /// made in it.
    /// </summary>
    public override Rectangle region => mRegion;
    public override Rectangle? frame => mFrame;
    public override ConcreteTexture? concrateTexture => mParent.concrateTexture;
    public override Picture? texture => mParent.texture;

    /// <summary>As it is seen, not as it is stored.</summary>
    public override float width => mRotated ? mRegion.height : mRegion.width;

    /// <inheritdoc cref="width"/>
    public override float height => mRotated ? mRegion.width : mRegion.height;

    public override void backgroundMode() => mParent.backgroundMode();

    public override Paint? getSharedMaterial(string blendMode) => mParent.getSharedMaterial(blendMode);

    public override Paint? getSharedMaterialForMaskID(string blendMode, int maskId) =>
        mParent.getSharedMaterialForMaskID(blendMode, maskId);

    public override Vec2[] getUVs()
    {
        if (!_uvsKnown)
            updateUV();
        // The same array each time; after become, the next call overwrites it in place.
        return uvs;
    }

    public override void dispose()
    {
        // A parent that is not owned may serve other parts, so it stays.
        if (mOwnsParent)
            mParent.dispose();
    }

    /// <summary>Becomes another part of a picture.</summary>
    protected void become(QuorlinTexture parent, Rectangle region, Rectangle? frame, bool rotated)
    {
        (mParent, mRegion, mFrame, mRotated) = (parent, region, frame, rotated);
        // Without this, getUVs would go on returning the corners of the former region.
        _uvsKnown = false;
    }

    void updateUV()
    {
        _uvsKnown = true;
        var root = concrateTexture ?? mParent;
        var left = mRegion.x / root.width;
        var right = left + mRegion.width / root.width;
        // Regions count y downwards and UVs upwards: in a root 100 high, y 10 and height 20 give a
        // bottom of 0.7 and a top of 0.9. When rotated, the seen top is the stored right side, so
        // both upper corners take right.
        var bottom = 1 - mRegion.bottom / root.height;
        var top = bottom + mRegion.height / root.height;
        if (mRotated)
            (uvs[0], uvs[1], uvs[2], uvs[3]) = (new(left, top), new(left, bottom), new(right, top), new(right, bottom));
        else
            (uvs[0], uvs[1], uvs[2], uvs[3]) = (new(left, bottom), new(right, bottom), new(left, top), new(right, top));
    }
}
