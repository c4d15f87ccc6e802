using System.Runtime.InteropServices;
using Platform;
using quorlin.textures;
using vantex.geom;

namespace quorlin.display;

/// <summary>Copies of many quads, or of many images with one texture, in a single mesh.</summary>
public class QuadBatch : DisplayObject
{
    protected bool mAutoUpdate = true;
    protected bool mIgnoreColors;

    /// <summary>The picture of all images in here.</summary>
    protected QuorlinTexture? mTexture;

    protected readonly Painter _rend;
    protected readonly TriMesh _mesh = new();
    protected readonly List<Vec3> _vertices;
    readonly List<Vec2> _uv;
    protected readonly List<int> _triangles;
    protected readonly List<Rgba8> _colors;

    /// <param name="useStatic">Takes the scratch space that all displays share: everything must be added and updated in one go.</param>
    public QuadBatch(bool useStatic = false)
    {
        _vertices = useStatic ? Helpers.mVertsHelper : [];
        _uv = useStatic ? Helpers.mUvsHelper : [];
        _triangles = useStatic ? Helpers.mTrisHelper : [];
        _colors = useStatic ? Helpers.mColor32Helper : [];
        name = "QuadBatch";
        _rend = mSceneNode.Add<Painter>();
        _rend.Mesh = _mesh;
    }

    /// <summary>Draws everything in full colour, whatever the quads had.</summary>
    public bool ignoreColors
    {
        get => mIgnoreColors;
        set => mIgnoreColors = value;
    }

    public override int engineLayer
    {
        set => mLayer = _rend.Layer = value;
    }

    /// <summary>Copies a quad as it lies in its parent. A matrix that it was given doesn't count.</summary>
    public void addQuad(Quad quad, float parentAlpha = 1, QuorlinTexture? texture = null)
    {
        if (texture != null)
            mTexture = texture.concrateTexture;
        var (sin, cos) = MathF.SinCos(quad.rotation);
        var place = new Affine(cos * quad.scaleX, -sin * quad.scaleX, sin * quad.scaleY, cos * quad.scaleY, quad.x, -quad.y);
        addTriangles();
        foreach (var corner in quad.vertices)
        {
            var point = place.Apply(new Vec2(corner.X, corner.Y));
            _vertices.Add(new Vec3(point.X, point.Y));
        }
        if (!mIgnoreColors)
            _colors.AddRange(quad.colors);
        if (mAutoUpdate)
            updateMesh();
    }

    public void addImage(Image image, float parentAlpha = 1)
    {
        _uv.AddRange(image.uv);
        addQuad(image, parentAlpha, image.texture);
    }

    /// <summary>Until <see cref="endUpdate"/>, what is added isn't seen; adding much is faster so.</summary>
    public void beginUpdate() => mAutoUpdate = false;

    /// <summary>Empties the batch for what is added until <see cref="endUpdate"/>.</summary>
    public void beginAnew()
    {
        reset();
        beginUpdate();
    }

    public void endUpdate()
    {
        mAutoUpdate = true;
        updateMesh();
    }

    public void updateMesh()
    {
        updateDrawMode();
        _mesh.Clear();
        _mesh.SetPoints(CollectionsMarshal.AsSpan(_vertices));
        _mesh.SetUvs(CollectionsMarshal.AsSpan(_uv));
        _mesh.SetTriangles(CollectionsMarshal.AsSpan(_triangles));
        if (!mIgnoreColors)
            _mesh.SetTints(CollectionsMarshal.AsSpan(_colors));
    }

    /// <summary>Empties the batch.</summary>
    public virtual void reset()
    {
        _mesh.Clear();
        _vertices.Clear();
        _uv.Clear();
        _triangles.Clear();
        _colors.Clear();
    }

    /// <summary>The paint for how the batch is drawn now.</summary>
    public Paint? getMaterial() => MaterialManager.choose(this, mTexture);

    public override void updateDrawMode() => _rend.Paint = getMaterial();

    public override void UpdateDrawIndex() => _rend.Order = mDrawIndex;

    public override void UpdateColor()
    {
        if (mRealAlpha >= 1)
        {
            _rend.SetValues(null);
            return;
        }
        Helpers.mPropertyBlock.Clear();
        Helpers.mPropertyBlock.Set("_Color", new Vec4(1, 1, 1, mRealAlpha));
        _rend.SetValues(Helpers.mPropertyBlock);
    }

    public override Rectangle getBounds(DisplayObject? targetSpace, Rectangle? resultRect = null) => targetSpace == this
        ? meshBoundsToRectabgle(_mesh, resultRect)
        : rendererBoundsToTargetRectabgle(_rend, targetSpace, resultRect);

    /// <summary>Adds a part of a texture, stretched, without updating the mesh.</summary>
    protected void addRectangle(float left, float top, float right, float bottom, QuorlinTexture texture)
    {
        mTexture = texture.concrateTexture;
        addTriangles();
        _vertices.AddRange([new(left, -bottom), new(right, -bottom), new(left, -top), new(right, -top)]);
        _uv.AddRange(texture.getUVs());
    }

    /// <summary>For the four corners that are added next.</summary>
    void addTriangles()
    {
        var first = _vertices.Count;
        foreach (var index in Quad.HELPER_TRIANGLES)
            _triangles.Add(first + index);
    }
}
