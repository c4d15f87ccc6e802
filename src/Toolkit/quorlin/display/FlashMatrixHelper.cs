using Platform;
using vantex.geom;

namespace quorlin.display;

/// <summary>Takes a matrix apart into the position, rotation and scale of a node.</summary>
public class FlashMatrixHelper
{
    const float PI_Q = 0.7853982f;

    // Raised when a matrix changed that part; whoever reads them lowers them.
    public bool positionChanged, scaleChanged, rotationChanged;

    /// <summary>As a node has it, y upwards.</summary>
    public Vec3 translate;

    public Vec3 scale = Vec3.One;

    /// <summary>In radians, with the clock.</summary>
    public float rotation;

    /// <summary>In degrees, against the clock, as a node has it.</summary>
    public Vec3 vecRotation;

    Matrix _matrix = new();
    float _mSkewX, _mSkewY;

    /// <summary>Unequal skews can't be shown: they leave the rotation as it was.</summary>
    public Matrix matrix
    {
        get => _matrix;
        set
        {
            _matrix = value;
            findRotation(value);
            findScale(value);
            if (value.tx == translate.X && -value.ty == translate.Y)
                return;
            (translate.X, translate.Y) = (value.tx, -value.ty);
            positionChanged = true;
        }
    }

    public float tX
    {
        get => translate.X;
        set => translate.X = value;
    }

    public float tY
    {
        get => -translate.Y;
        set => translate.Y = -value;
    }

    public float scaleX
    {
        get => scale.X;
        set => scale.X = value;
    }

    public float scaleY
    {
        get => scale.Y;
        set => scale.Y = value;
    }

    public static bool isEquivalent(float a, float b, float epsilon) => a - epsilon < b && b < a + epsilon;

    void findRotation(Matrix m)
    {
        var skewX = MathF.Atan(-m.c / m.d);
        var skewY = MathF.Atan(m.b / m.a);

        // An axis scaled to nothing has no direction of its own.
        if (float.IsNaN(skewX))
            skewX = float.IsNaN(skewY) ? 0 : skewY;
        if (float.IsNaN(skewY))
            skewY = skewX;

        // Near a quarter turn, rounding may give the same line once upwards and once downwards.
        if (MathF.Abs(skewX - skewY) > MathF.PI - 1e-5f)
            skewY = skewX;
        if (skewX == _mSkewX && skewY == _mSkewY)
            return;
        (_mSkewX, _mSkewY) = (skewX, skewY);
        if (!isEquivalent(skewX, skewY, 1e-5f) || rotation == skewX)
            return;
        rotation = skewX;
        vecRotation.Z = skewX * -57.29578f;
        rotationChanged = true;
    }

    void findScale(Matrix m)
    {
        var y = MathF.Abs(_mSkewX) < PI_Q ? m.d / MathF.Cos(_mSkewX) : -m.c / MathF.Sin(_mSkewX);
        var x = MathF.Abs(_mSkewY) < PI_Q ? m.a / MathF.Cos(_mSkewY) : m.b / MathF.Sin(_mSkewY);
        if (x == scale.X && y == scale.Y)
            return;
        (scale.X, scale.Y) = (x, y);
        scaleChanged = true;
    }
}
