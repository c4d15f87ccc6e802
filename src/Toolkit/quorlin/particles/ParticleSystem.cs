using Platform;
using quorlin.display;
using quorlin.textures;
using vantex.errors;
using vantex.geom;

namespace quorlin.particles;

/// <summary>Many small moving pictures in one mesh. They move while the system is registered with the juggler.</summary>
/// <remarks>Unlike displays, particles count y upwards.</remarks>
public partial class ParticleSystem : DisplayObject
{
    public const int MAX_NUM_PARTICLES = 16383;

    /// <summary>Several painters may show the same particles.</summary>
    protected readonly List<Painter> _renderers = [];

    readonly TriMesh _mesh = new();
    readonly PaintValues _values = new();
    Paint? _material;
    QuorlinTexture mTexture = null!;
    int mMaxCapacity;

    public ParticleSystem() => name = "ParticleSystem";

    /// <summary>The host's codes. They count when the system is made.</summary>
    public int blendFactorSource { get; set; }

    /// <inheritdoc cref="blendFactorSource"/>
    public int blendFactorDestination { get; set; }

    /// <summary>Another one changes the particles' size, but not the picture that they show.</summary>
    public QuorlinTexture texture
    {
        get => mTexture;
        set => mTexture = value ?? throw new ArgumentError("Texture cannot be null", "PDParticle");
    }

    /// <summary>The capacity grows no further than this.</summary>
    public int maxCapacity
    {
        get => mMaxCapacity;
        set => mMaxCapacity = Math.Clamp(value, 0, MAX_NUM_PARTICLES);
    }

    public override int engineLayer
    {
        set
        {
            mLayer = value;
            updateLayer();
        }
    }

    /// <summary>Makes the system ready to start.</summary>
    public void Init(QuorlinTexture texture, float emissionRate, int initialCapacity, int maxCapacity)
    {
        mTexture = texture ?? throw new ArgumentError("texture must not be null", "PDParticle");
        if (_material == null)
        {
            _material = texture.getSharedMaterial(BlendMode.NORMAL)!.Copy();
            _material.Set("SrcMode", blendFactorSource);
            _material.Set("DstMode", blendFactorDestination);
            initComponents();
        }
        this.emissionRate = emissionRate;
        this.maxCapacity = maxCapacity;
        raiseCapacity(initialCapacity);
    }

    public override void UpdateColor()
    {
        _values.Set("_Color", new Vec4(1, 1, 1, mRealAlpha));
        foreach (var renderer in _renderers)
            renderer.SetValues(_values);
    }

    public override void updateDrawMode()
    {
        _material?.Set("_MaskId", mMaskId);
        _material?.Set("_StencilComp", mDrawMode == DRAW_MODE_MASK ? MaterialManager.EQUAL : 0);
    }

    /// <summary>Doesn't measure the particles: it is the system's place, without any size, so that touches go through.</summary>
    public override Rectangle getBounds(DisplayObject? targetSpace, Rectangle? resultRect = null)
    {
        resultRect ??= new Rectangle(0, 0, 0, 0);
        var place = (targetSpace ?? this).mSceneNode.ToLocal(mSceneNode.ToWorld(default));
        resultRect.setTo(place.X, -place.Y, 0, 0);
        return resultRect;
    }

    public override void dispose()
    {
        _material?.Remove();
        _mesh.Clear();
        base.dispose();
    }

    protected virtual void initComponents() => addRenderer(mSceneNode);

    protected virtual void updateLayer()
    {
        foreach (var renderer in _renderers)
            renderer.Layer = mLayer;
    }

    /// <summary>Shows the particles at a node's place.</summary>
    protected void addRenderer(Node node)
    {
        var renderer = node.Add<Painter>();
        (renderer.Mesh, renderer.Paint, renderer.Layer) = (_mesh, _material, mLayer);
        renderer.SetValues(_values);
        _renderers.Add(renderer);
    }
}
