using System.Numerics;
using System.Runtime.InteropServices;

namespace vantex.geom;

/// <summary>
/// A transform of space. The value at row r and column c is rawData[4·c + r], and vectors are columns. What is appended is
/// applied after what the matrix already does, what is prepended before. Rotations take degrees.
/// </summary>
public class Matrix3D
{
    public List<float> rawData;

    /// <param name="v">Shared with the caller when it holds exactly 16 values, else ignored.</param>
    public Matrix3D(List<float>? v = null)
    {
        rawData = v?.Count == 16 ? v : [.. new float[16]];
        if (rawData != v) identity();
    }

    Matrix3D(Matrix4x4 transposed) : this() => raw = transposed;

    /// <summary>The same 16 values as the platform's matrix, which takes vectors as rows: there, products run the other way.</summary>
    ref Matrix4x4 raw => ref MemoryMarshal.Cast<float, Matrix4x4>(CollectionsMarshal.AsSpan(rawData))[0];

    // Products

    public virtual void append(Matrix3D lhs) => raw *= lhs.raw;

    public void prepend(Matrix3D rhs) => raw = rhs.raw * raw;

    /// <summary>Turns around the origin; a pivot point is then added as a movement.</summary>
    public virtual void appendRotation(float degrees, Vector3D axis, Vector3D? pivotPoint = null) =>
        append(rotation(degrees, axis, pivotPoint));

    /// <inheritdoc cref="appendRotation"/>
    public void prependRotation(float degrees, Vector3D axis, Vector3D? pivotPoint = null) =>
        prepend(rotation(degrees, axis, pivotPoint));

    public void appendScale(float xScale, float yScale, float zScale) => raw *= Matrix4x4.CreateScale(xScale, yScale, zScale);

    public void prependScale(float xScale, float yScale, float zScale) => raw = Matrix4x4.CreateScale(xScale, yScale, zScale) * raw;

    public void appendTranslation(float x, float y, float z) => raw.Translation += new Vector3(x, y, z);

    public void prependTranslation(float x, float y, float z) => raw = Matrix4x4.CreateTranslation(x, y, z) * raw;

    static Matrix3D rotation(float degrees, Vector3D axis, Vector3D? pivotPoint)
    {
        var result = getAxisRotation(axis.x, axis.y, axis.z, degrees);
        if (pivotPoint != null) result.position = pivotPoint;
        return result;
    }

    // The matrix as a whole

    public float determinant => raw.GetDeterminant();

    public Vector3D position
    {
        get => new(rawData[12], rawData[13], rawData[14]);
        set => raw.Translation = new Vector3(value.x, value.y, value.z);
    }

    public void identity() => raw = Matrix4x4.Identity;

    public Matrix3D clone() => new([.. rawData]);

    public virtual void copyFrom(Matrix3D other) => rawData = [.. other.rawData];

    public void transpose() => raw = Matrix4x4.Transpose(raw);

    /// <summary>Becomes its own inverse; false, and unchanged, when it has none.</summary>
    public bool invert()
    {
        if (!(Math.Abs((double)determinant) > 1e-11) || !Matrix4x4.Invert(raw, out var inverse)) return false;
        raw = inverse;
        return true;
    }

    /// <summary>Moves every value by itself, so that a rotation on the way is none.</summary>
    public void interpolateTo(Matrix3D toMat, float percent) => raw = Matrix4x4.Lerp(raw, toMat.raw, percent);

    // Vectors

    public Vector3D transformVector(Vector3D v) => vector(Vector3.Transform(new Vector3(v.x, v.y, v.z), raw), 1);

    /// <summary>Without the translation.</summary>
    public Vector3D deltaTransformVector(Vector3D v) => vector(Vector3.TransformNormal(new Vector3(v.x, v.y, v.z), raw), 0);

    /// <summary>Transforms the x, y and z that follow one another in vin into the same places of vout.</summary>
    public virtual void transformVectors(List<float> vin, List<float> vout)
    {
        for (var i = 0; i + 3 <= vin.Count; i += 3)
        {
            var result = Vector3.Transform(new Vector3(vin[i], vin[i + 1], vin[i + 2]), raw);
            write(vout, i, result.X);
            write(vout, i + 1, result.Y);
            write(vout, i + 2, result.Z);
        }
    }

    static Vector3D vector(Vector3 v, float w) => new(v.X, v.Y, v.Z, w);

    // Parts

    public virtual void copyColumnFrom(int column, Vector3D vector3D)
    {
        check("Column", column);
        (rawData[4 * column], rawData[4 * column + 1]) = (vector3D.x, vector3D.y);
        (rawData[4 * column + 2], rawData[4 * column + 3]) = (vector3D.z, vector3D.w);
    }

    public virtual void copyColumnTo(int column, Vector3D vector3D)
    {
        check("Column", column);
        vector3D.setTo(rawData[4 * column], rawData[4 * column + 1], rawData[4 * column + 2]);
        vector3D.w = rawData[4 * column + 3];
    }

    public virtual void copyRowFrom(int row, Vector3D vector3D)
    {
        check("Row", row);
        (rawData[row], rawData[row + 4], rawData[row + 8], rawData[row + 12]) = (vector3D.x, vector3D.y, vector3D.z, vector3D.w);
    }

    /// <summary>Takes over the values of vector from index on.</summary>
    public virtual void copyRawDataFrom(List<float> vector, int index = 0, bool transpose = false)
    {
        if (transpose) this.transpose();
        for (var i = 0; i < 16 && index + i < vector.Count; i++) rawData[i] = vector[index + i];
        if (transpose) this.transpose();
    }

    /// <summary>Writes the 16 values into vector from index on.</summary>
    public virtual void copyRawDataTo(List<float> vector, int index = 0, bool transpose = false)
    {
        var source = transpose ? new Matrix3D(Matrix4x4.Transpose(raw)) : this;
        for (var i = 0; i < 16; i++) write(vector, index + i, source.rawData[i]);
    }

    static void write(List<float> list, int index, float value)
    {
        while (list.Count <= index) list.Add(0);
        list[index] = value;
    }

    static void check(string what, int index)
    {
        if (index is < 0 or > 3) throw new ArgumentException(FormattableString.Invariant($"Error, {what} {index} out of bounds [0, ..., 3]"));
    }

    /// <summary>Position, rotation in radians, and scale.</summary>
    public virtual List<Vector3D> decompose()
    {
        Vector3 x = new(rawData[0], rawData[1], rawData[2]), y = new(rawData[4], rawData[5], rawData[6]), z = new(rawData[8], rawData[9], rawData[10]);
        var scale = new Vector3D(x.Length(), y.Length(), z.Length());
        if (Vector3.Dot(x, Vector3.Cross(y, z)) < 0) scale.z = -scale.z;
        x /= scale.x;
        y /= scale.y;
        z /= scale.z;

        var turnY = (float)Math.Asin(-x.Z);
        var (turnX, turnZ) = Math.Cos(turnY) > 0 ? (Math.Atan2(y.Z, z.Z), Math.Atan2(x.Y, x.X)) : (Math.Atan2(y.X, y.Y), 0);
        return [position, new Vector3D((float)turnX, turnY, (float)turnZ), scale];
    }

    /// <summary>The reverse of <see cref="decompose"/>; false, and unchanged, when a part is missing or the scale is flat.</summary>
    public virtual bool recompose(List<Vector3D> components)
    {
        if (components.Count < 3) return false;
        var (place, turn, scale) = (components[0], components[1], components[2]);
        if (scale.x == 0 || scale.y == 0 || scale.z == 0) return false;

        raw = Matrix4x4.CreateScale(scale.x, scale.y, scale.z)
            * Matrix4x4.CreateRotationX(turn.x) * Matrix4x4.CreateRotationY(turn.y) * Matrix4x4.CreateRotationZ(turn.z);
        position = place;
        return true;
    }

    // Makers

    /// <summary>Turns the way of <see cref="Matrix.setRotation"/>, against that of <see cref="Matrix.rotate"/>.</summary>
    public static Matrix3D create2D(float x, float y, float scale = 1, float rotation = 0)
    {
        var (sin, cos) = Math.SinCos(rotation * Math.PI / 180);
        return createABCD((float)(scale * cos), (float)(-scale * sin), (float)(scale * sin), (float)(scale * cos), x, y);
    }

    /// <summary>What a <see cref="Matrix"/> with these values does.</summary>
    public static Matrix3D createABCD(float a, float b, float c, float d, float tx, float ty) =>
        new(new Matrix4x4(a, b, 0, 0, c, d, 0, 0, 0, 0, 1, 0, tx, ty, 0, 1));

    public static Matrix3D createOrtho(float x0, float x1, float y0, float y1, float zNear, float zFar)
    {
        double width = 1.0 / (x1 - x0), height = 1.0 / (y1 - y0), depth = 1.0 / (zFar - zNear);
        var result = new Matrix3D(Matrix4x4.CreateScale((float)(2 * width), (float)(2 * height), (float)(-2 * depth)));
        result.appendTranslation((float)(-(x0 + x1) * width), (float)(-(y0 + y1) * height), (float)(-(zNear + zFar) * depth));
        return result;
    }

    /// <summary>A right-handed turn about an axis, which must have the length 1.</summary>
    public static Matrix3D getAxisRotation(float x, float y, float z, float degrees)
    {
        var angle = degrees * (Math.PI / 180);
        float c = (float)Math.Cos(angle), s = (float)Math.Sin(angle), u = 1 - c;
        return new Matrix3D(new Matrix4x4(
            c + u * x * x, u * x * y + s * z, u * x * z - s * y, 0,
            u * x * y - s * z, c + u * y * y, u * y * z + s * x, 0,
            u * x * z + s * y, u * y * z - s * x, c + u * z * z, 0,
            0, 0, 0, 1));
    }

    /// <inheritdoc cref="interpolateTo"/>
    public static Matrix3D interpolate(Matrix3D thisMat, Matrix3D toMat, float percent) =>
        new(Matrix4x4.Lerp(thisMat.raw, toMat.raw, percent));
}
