using rigwell.objects;
using vantex.geom;

namespace rigwell.utils;

/// <summary>Turns transforms into matrices and back.</summary>
public static class TransformUtil
{
    public const float ANGLE_TO_RADIAN = MathF.PI / 180;
    public const float RADIAN_TO_ANGLE = 180 / MathF.PI;
    public const float HALF_PI = MathF.PI / 2;
    public const float DOUBLE_PI = MathF.PI * 2;

    /// <remarks>Most bones aren't turned at all, and hardly any are skewed: they are spared the sines.</remarks>
    public static void transformToMatrix(DBTransform transform, Matrix matrix)
    {
        var (sinX, cosX) = transform.skewX == 0 ? (0, 1) : Math.SinCos(transform.skewX);
        var (sinY, cosY) = transform.skewY == transform.skewX ? (sinX, cosX) : Math.SinCos(transform.skewY);
        matrix.a = (float)(transform.scaleX * cosY);
        matrix.b = (float)(transform.scaleX * sinY);
        matrix.c = (float)(-transform.scaleY * sinX);
        matrix.d = (float)(transform.scaleY * cosX);
        (matrix.tx, matrix.ty) = (transform.x, transform.y);
    }

    /// <summary>Reads position and scale; the skews stay as they are.</summary>
    /// <param name="scaleXF">False for a mirrored x axis, which a matrix can't tell from a turned one.</param>
    /// <param name="scaleYF">The same for the y axis.</param>
    public static void matrixToTransform(Matrix matrix, DBTransform transform, bool scaleXF, bool scaleYF)
    {
        (transform.x, transform.y) = (matrix.tx, matrix.ty);
        var scaleX = MathF.Sqrt(matrix.a * matrix.a + matrix.b * matrix.b);
        var scaleY = MathF.Sqrt(matrix.c * matrix.c + matrix.d * matrix.d);
        transform.scaleX = scaleXF ? scaleX : -scaleX;
        transform.scaleY = scaleYF ? scaleY : -scaleY;
    }

    /// <summary>Brings any angle above -pi and up to pi.</summary>
    public static float normalizeRotation(float radian)
    {
        var turned = (radian + MathF.PI) % DOUBLE_PI;
        return (turned > 0 ? turned : turned + DOUBLE_PI) - MathF.PI;
    }

    /// <summary>Brings an angle that is at most one turn off between -pi and pi.</summary>
    public static float formatRadian(float radian)
    {
        if (radian > MathF.PI)
            radian -= DOUBLE_PI;
        if (radian < -MathF.PI)
            radian += DOUBLE_PI;
        return radian;
    }
}
