using Platform;
using quorlin.textures;
using vantex.geom;

namespace quorlin.display;

/// <summary>Draws many quads of one texture, each with its own place, colour and order, through a single mesh.</summary>
/// <remarks>Changes of the quads are seen after <see cref="updateMesh"/>.</remarks>
public class MeshSprite : Sprite
{
    // What the next update of the mesh has to bring up to date.
    public bool invalidateMeshZOrder, invalidateTris, invalidateColor, invalidatePosition, invalidateUV;

    protected readonly Painter _renderer;
    protected readonly TriMesh _mesh = new();
    readonly List<MeshDisplay> _displays = [];
    QuorlinTexture? _texture;
    Vec3[] _vertices = [];
    Vec2[] _uv = [];
    Rgba8[] _colors = [];

    public MeshSprite()
    {
        _renderer = mSceneNode.Add<Painter>();
        _renderer.Mesh = _mesh;
    }

    public override int engineLayer
    {
        set
        {
            base.engineLayer = value;
            _renderer.Layer = value;
        }
    }

    /// <summary>Makes room for so many displays. Those that are in here stay.</summary>
    public void initMesh(int displayCount)
    {
        if (_vertices.Length >= 4 * displayCount)
            return;
        Array.Resize(ref _vertices, 4 * displayCount);
        Array.Resize(ref _uv, 4 * displayCount);
        Array.Resize(ref _colors, 4 * displayCount);
    }

    /// <summary>Puts a display above all others, for good. One that belongs to a sprite already is left there.</summary>
    public void add(MeshDisplay display)
    {
        if (display.parent != null)
            return;
        var offset = _displays.Count;
        if (_vertices.Length < 4 * (offset + 1))
            initMesh(2 * offset + 1);
        display.parent = this;
        display.setOffset(offset);
        _displays.Add(display);
        if (offset == 0)
        {
            _texture = display.texture;
            updateMaterial();
        }
        display.vertices.CopyTo(verticesOf(offset));
        display.uvs.CopyTo(_uv.AsSpan(4 * offset));
        display.updateAlpha();
        invalidateMeshZOrder = invalidateTris = invalidatePosition = invalidateUV = true;
    }

    /// <summary>-1 for a display of another sprite.</summary>
    public int getDisplayIndex(MeshDisplay display) => display.parent == this ? _displays.IndexOf(display) : -1;

    /// <param name="index">-1 for the highest place.</param>
    public void setDisplayIndex(MeshDisplay display, int index)
    {
        var present = getDisplayIndex(display);
        if (index < 0 || index >= _displays.Count)
            index = _displays.Count - 1;
        if (present < 0 || present == index)
            return;
        _displays.RemoveAt(present);
        _displays.Insert(index, display);
        invalidateMeshZOrder = true;
    }

    /// <summary>What is drawn here, so that others can draw it elsewhere too.</summary>
    public TriMesh getMesh() => _mesh;

    /// <summary>None while the sprite is empty.</summary>
    public Paint? getMaterial() => _texture?.getSharedMaterial(mBlendMode);

    /// <summary>Shows what has changed since the last call.</summary>
    public void updateMesh()
    {
        var count = 4 * _displays.Count;
        if (invalidatePosition)
            _mesh.SetPoints(_vertices.AsSpan(0, count));
        if (invalidateUV)
            _mesh.SetUvs(_uv.AsSpan(0, count));
        if (invalidateMeshZOrder || invalidateTris)
            updateTriangles();
        if (invalidateColor)
            _mesh.SetTints(_colors.AsSpan(0, count));
        invalidateMeshZOrder = invalidateTris = invalidateColor = invalidatePosition = invalidateUV = false;
    }

    public void updateTriangles()
    {
        var count = 0;
        foreach (var display in _displays)
            count += display.active ? 1 : 0;
        var triangles = Helpers.getTrisArry(6 * count);
        var end = 0;
        foreach (var display in _displays)
        {
            if (!display.active)
                continue;
            display.triangles.CopyTo(triangles, end);
            end += 6;
        }
        _mesh.SetTriangles(triangles);
    }

    public void updateMaterial()
    {
        if (_texture != null)
            _renderer.Paint = MaterialManager.choose(this, _texture);
    }

    public override void updateDrawMode() => updateMaterial();

    public override void UpdateColor()
    {
        base.UpdateColor();
        _renderer.Enabled = mRealAlpha >= 0.001f;
        if (!_renderer.Enabled)
            return;
        foreach (var display in _displays)
            display.updateAlpha();
        updateMesh();
    }

    public override void UpdateDrawIndex()
    {
        base.UpdateDrawIndex();
        _renderer.Order = mDrawIndex;
    }

    public override Rectangle getBounds(DisplayObject? targetSpace, Rectangle? resultRect = null) =>
        rendererBoundsToTargetRectabgle(_renderer, targetSpace ?? this, resultRect);

    internal Span<Vec3> verticesOf(int offset) => _vertices.AsSpan(4 * offset, 4);

    internal Span<Rgba8> colorsOf(int offset) => _colors.AsSpan(4 * offset, 4);
}
