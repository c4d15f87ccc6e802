using Platform;
using quorlin.textures;
using vantex.geom;

namespace quorlin.display;

/// <summary>One textured quad of a <see cref="MeshSprite"/>.</summary>
/// <remarks>Its corners are in the order bottom left, bottom right, top left, top right.</remarks>
public class MeshDisplay
{
    // Not readonly, for the reason that Quad gives.
    static Vec3[] svertices = new Vec3[4];
    static int[] striangles = new int[6];

    /// <summary>The sprite that draws it, once and for all.</summary>
    public MeshSprite? parent;

    public QuorlinTexture? texture;
    bool _active;
    int _offset;
    Vec2 _pivot;
    float _alpha = 1;
    Rgba8 _color = Rgba8.White;

    /// <summary>Without a texture until <see cref="setTexture"/>.</summary>
    public MeshDisplay() { }

    public MeshDisplay(QuorlinTexture texture, float pivotX, float pivotY) => setTexture(texture, pivotX, pivotY);

    /// <summary>Only active ones are drawn.</summary>
    public bool active
    {
        get => _active;
        set
        {
            if (value == _active)
                return;
            _active = value;
            if (parent != null)
                parent.invalidateTris = true;
        }
    }

    /// <summary>The corners around the pivot, y upwards. Valid until the next display is asked.</summary>
    public Vec3[] vertices
    {
        get
        {
            for (var i = 0; i < 4; i++)
                svertices[i] = new Vec3((i & 1) * texture!.width - _pivot.X, (i >> 1) * texture.height - _pivot.Y);
            return svertices;
        }
    }

    /// <summary>Indices of the corners in the whole mesh. Valid until the next display is asked.</summary>
    public int[] triangles
    {
        get
        {
            var first = 4 * _offset;
            (striangles[0], striangles[1], striangles[2]) = (first + 2, first + 1, first);
            (striangles[3], striangles[4], striangles[5]) = (first + 2, first + 3, first + 1);
            return striangles;
        }
    }

    public Vec2[] uvs => texture!.getUVs();

    /// <param name="pivotX">From the texture's left.</param>
    /// <param name="pivotY">From the texture's top.</param>
    public void setTexture(QuorlinTexture? texture, float pivotX, float pivotY)
    {
        if (texture == null)
            return;
        this.texture = texture;
        _pivot = new Vec2(pivotX, texture.height - pivotY);
    }

    /// <summary>Which four corners of the mesh are this display's.</summary>
    public void setOffset(int offset) => _offset = offset;

    /// <summary>Moves the quad within its sprite.</summary>
    public void SetMatrix(Matrix m)
    {
        if (parent == null)
            return;
        var corners = parent.verticesOf(_offset);
        var from = vertices;
        for (var i = 0; i < 4; i++)
        {
            var (dx, dy) = (from[i].X, -from[i].Y);
            corners[i] = new Vec3(m.tx + m.a * dx + m.c * dy, -(m.ty + m.b * dx + m.d * dy));
        }
        parent.invalidatePosition = true;
    }

    /// <summary>All from 0 to 1.</summary>
    public void setColor(float r, float g, float b, float alpha)
    {
        _alpha = alpha;
        _color = new Rgba8((byte)(int)(r * 255), (byte)(int)(g * 255), (byte)(int)(b * 255));
        updateAlpha();
    }

    /// <summary>Follows a change of the sprite's alpha.</summary>
    public void updateAlpha()
    {
        if (parent == null)
            return;
        _color.A = (byte)(int)(_alpha * 255 * parent.mRealAlpha);
        parent.colorsOf(_offset).Fill(_color);
        parent.invalidateColor = true;
    }
}
