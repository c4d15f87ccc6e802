using Platform;
using quorlin.utils;
using vantex.geom;

namespace quorlin.display;

/// <summary>A coloured rectangle.</summary>
/// <remarks>Its corners are always in the order bottom left, bottom right, top left, top right.</remarks>
public class Quad : DisplayObject
{
    public static readonly int[] HELPER_TRIANGLES = [2, 3, 1, 2, 1, 0];

    /// <summary>Those of a quad without a texture.</summary>
    public static readonly Vec2[] HELPER_UVS = new Vec2[4];

    /// <summary>That of every quad until it gets another one.</summary>
    public static readonly Matrix IDENTITY_MATRIX = new();

    // Not readonly: the runtime's compiler takes what it finds in a readonly array of plain values for its lasting content, and copied
    // the colours of an earlier quad.
    protected static Vec3[] HELPER_VERTICES = new Vec3[4];
    protected static Rgba8[] HELPER_COLORS = new Rgba8[4];

    /// <summary>As 0xRRGGBB.</summary>
    public uint mColor;

    protected readonly Painter _renderer;
    protected readonly TriMesh _mesh = new();
    protected float _nativeWidth, _nativeHeight;

    /// <summary>Rotation, scale and skew that the corners have besides the node's.</summary>
    protected Matrix _curMatrix = IDENTITY_MATRIX;

    public Quad(float width, float height, uint color = Color.WHITE)
    {
        name = "Quad";
        mColor = color;
        _renderer = mSceneNode.Add<Painter>();
        _renderer.Mesh = _mesh;
        _mesh.SetTriangles(HELPER_TRIANGLES);
        _mesh.SetUvs(HELPER_UVS);
        tint();
        if (width + height != 0)
            setSizeQuad(width, height);
    }

    public virtual uint color
    {
        get => mColor;
        set
        {
            if (value == mColor)
                return;
            mColor = value;
            UpdateColor();
        }
    }

    /// <summary>The node takes only its translation; all else is worked into the corners, so that a skew can be shown.</summary>
    public override Matrix transformationMatrix
    {
        get => hasMatrix ? _curMatrix : new Matrix();
        set
        {
            _curMatrix = value;
            (_localPosition.X, _localPosition.Y) = (value.tx, -value.ty);
            mSceneNode.Place = _localPosition;
            UpdatePivot();
        }
    }

    public override int engineLayer
    {
        set => mLayer = _renderer.Layer = value;
    }

    /// <summary>The corners around the pivot, y upwards, without any transform. Valid until the next quad is asked.</summary>
    public Vec3[] vertices
    {
        get
        {
            for (var i = 0; i < 4; i++)
                HELPER_VERTICES[i] = new Vec3((i & 1) * _nativeWidth - mPivotX, mPivotY - (1 - (i >> 1)) * _nativeHeight);
            return HELPER_VERTICES;
        }
    }

    public int[] triangles => HELPER_TRIANGLES;

    /// <summary>The corners' colour with the quad's own alpha. Valid until the next quad is asked.</summary>
    public Rgba8[] colors
    {
        get
        {
            Array.Fill(HELPER_COLORS, Color.toEngineColor32(mColor, mAlpha));
            return HELPER_COLORS;
        }
    }

    bool hasMatrix => _curMatrix != IDENTITY_MATRIX;

    public void setSizeQuad(float width, float height)
    {
        (_nativeWidth, _nativeHeight) = (width, height);
        UpdatePivot();
    }

    public override void alignPivot(string? hAlign, string? vAlign)
    {
        mPivotX = hAlign switch { "center" => _nativeWidth / 2, "right" => _nativeWidth, _ => 0 };
        mPivotY = vAlign switch { "center" => _nativeHeight / 2, "bottom" => _nativeHeight, _ => 0 };
        UpdatePivot();
    }

    /// <summary>Places the corners anew.</summary>
    public override void UpdatePivot()
    {
        var corners = vertices;
        if (hasMatrix)
        {
            var m = _curMatrix;
            foreach (ref var corner in corners.AsSpan())
                corner = new Vec3(m.a * corner.X - m.c * corner.Y, m.d * corner.Y - m.b * corner.X);
        }
        _mesh.SetPoints(corners);
    }

    public override void UpdateColor() => tint();

    public override void UpdateDrawIndex() => _renderer.Order = mDrawIndex;

    public override void updateDrawMode() => _renderer.Paint = mDrawMode switch
    {
        DRAW_MODE_STENCIL => Stage.globalStage?.maskMaterialManager.getMaterialForMaskID(mBlendMode, mMaskId),
        DRAW_MODE_MASK => getClippedMaterial(mMaskId),
        _ => getNormalMaterial(),
    };

    /// <summary>The paint for what is seen only inside a mask.</summary>
    public virtual Paint? getClippedMaterial(int maskId) =>
        Stage.globalStage?.quadMaterialManager.getMaterialForMaskID(mBlendMode, maskId);

    public virtual Paint? getNormalMaterial() => Stage.globalStage?.quadMaterialManager.getSharedMaterial(mBlendMode);

    public override bool hasArea => base.hasArea && (!hasMatrix || linear.HasArea);

    public override Point globalToLocal(Point globalPoint, Point? resultPoint = null)
    {
        var point = base.globalToLocal(globalPoint, resultPoint);
        if (!hasMatrix)
            return point;
        var local = linear.Undo(new Vec2(point.x, point.y));
        return point.setTo(local.X, local.Y);
    }

    public override Rectangle getBounds(DisplayObject? targetSpace, Rectangle? resultRect = null)
    {
        resultRect ??= new Rectangle(0, 0, 0, 0);
        if (targetSpace == this)
        {
            resultRect.setTo(-mPivotX, -mPivotY, _nativeWidth, _nativeHeight);
            return resultRect;
        }
        if (hasMatrix || targetSpace != null && (targetSpace != mParent || rotation != 0))
            return rendererBoundsToTargetRectabgle(_renderer, targetSpace, resultRect);

        var (width, height) = (scaleX * _nativeWidth, scaleY * _nativeHeight);
        var left = x - scaleX * mPivotX + MathF.Min(width, 0);
        var top = y - scaleY * mPivotY + MathF.Min(height, 0);
        resultRect.setTo(left, top, MathF.Abs(width), MathF.Abs(height));
        return resultRect;
    }

    /// <summary>The matrix without its translation, which the node has.</summary>
    Affine linear => new(_curMatrix.a, _curMatrix.b, _curMatrix.c, _curMatrix.d, 0, 0);

    void tint()
    {
        _renderer.Enabled = mRealAlpha >= 0.001f;
        if (!_renderer.Enabled)
            return;
        Array.Fill(HELPER_COLORS, Color.toEngineColor32(mColor, mRealAlpha));
        _mesh.SetTints(HELPER_COLORS);
    }
}
