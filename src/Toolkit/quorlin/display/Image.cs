using Platform;
using quorlin.textures;
using vantex.errors;
using vantex.geom;

namespace quorlin.display;

/// <summary>Shows a texture, or a part of one.</summary>
public class Image : Quad
{
    // Kept between the calls that set the two corners and the one that applies them.
    static Vec2 sTopLeft, sBottomRight;

    protected QuorlinTexture? _texture;
    Vec2[] _uvs = [];

    /// <summary>Shows nothing until <see cref="initImage"/>.</summary>
    public Image() : base(0, 0) => name = "Image";

    public Image(QuorlinTexture texture) : this() => initImage(texture);

    /// <summary>None only for an image that was made without one.</summary>
    public QuorlinTexture? texture
    {
        get => _texture;
        set
        {
            if (value == null)
                throw new Error("Texture can't be null", "Image");
            if (value != _texture)
                initImage(value);
        }
    }

    /// <summary>Where the corners lie in the texture's picture. Not to be changed.</summary>
    public virtual Vec2[] uv => _uvs;

    public void initImage(QuorlinTexture texture)
    {
        _texture = texture;
        showPart(texture.getUVs());
        updateDrawMode();
        readjustSize();
    }

    /// <summary>Applies a texture that may be the present one, changed.</summary>
    public void forceUpdateTexture(QuorlinTexture texture) => initImage(texture);

    public override Paint? getClippedMaterial(int maskId) => _texture?.getSharedMaterialForMaskID(mBlendMode, maskId);

    public override Paint? getNormalMaterial() => _texture?.getSharedMaterial(mBlendMode);

    /// <summary>Takes the size of the texture.</summary>
    public void readjustSize() => setSizeQuad(_texture!.width, _texture.height);

    /// <summary>Chooses the part that <see cref="applyUVChanges"/> will show.</summary>
    /// <param name="vertex">0 for its top left corner, 3 for its bottom right one; others don't count.</param>
    /// <param name="u">From 0 at the texture's left side to 1 at its right.</param>
    /// <param name="v">From 0 at the texture's top to 1 at its bottom.</param>
    public virtual void setTexCoordsTo(int vertex, float u, float v)
    {
        if (vertex == 0)
            sTopLeft = new Vec2(u, v);
        else if (vertex == 3)
            sBottomRight = new Vec2(u, v);
    }

    public void setTexCoords(int vertex, Point point) => setTexCoordsTo(vertex, point.x, point.y);

    /// <summary>Shows the chosen part. The image keeps its size.</summary>
    public void applyUVChanges(bool debug = false)
    {
        var whole = _texture!.getUVs();
        var (start, size) = (whole[0], whole[3] - whole[0]);
        var left = start.X + size.X * sTopLeft.X;
        var right = start.X + size.X * sBottomRight.X;
        var bottom = start.Y + size.Y * (1 - sBottomRight.Y);
        var top = start.Y + size.Y * (1 - sTopLeft.Y);
        showPart([new(left, bottom), new(right, bottom), new(left, top), new(right, top)]);
    }

    void showPart(Vec2[] uvs)
    {
        _uvs = uvs;
        _mesh.SetUvs(uvs);
    }
}
