namespace vantex.geom;

/// <summary>A place or a direction in space. The fourth component serves projections; most operations leave it alone.</summary>
public class Vector3D(float x = 0, float y = 0, float z = 0, float w = 0)
{
    public float w = w;
    public float x = x;
    public float y = y;
    public float z = z;

    public static Vector3D X_AXIS => new(1, 0, 0);
    public static Vector3D Y_AXIS => new(0, 1, 0);
    public static Vector3D Z_AXIS => new(0, 0, 1);

    public float length => MathF.Sqrt(lengthSquared);
    public float lengthSquared => x * x + y * y + z * z;

    public Vector3D add(Vector3D a) => new(x + a.x, y + a.y, z + a.z);

    public Vector3D subtract(Vector3D a) => new(x - a.x, y - a.y, z - a.z);

    public Vector3D crossProduct(Vector3D a) => new(y * a.z - z * a.y, z * a.x - x * a.z, x * a.y - y * a.x, 1);

    public float dotProduct(Vector3D a) => x * a.x + y * a.y + z * a.z;

    public Vector3D clone() => new(x, y, z, w);

    public void copyFrom(Vector3D sourceVector3D) => setTo(sourceVector3D.x, sourceVector3D.y, sourceVector3D.z);

    public void setTo(float xa, float ya, float za)
    {
        x = xa;
        y = ya;
        z = za;
    }

    public void incrementBy(Vector3D a) => setTo(x + a.x, y + a.y, z + a.z);

    public void decrementBy(Vector3D a) => setTo(x - a.x, y - a.y, z - a.z);

    public void scaleBy(float s) => setTo(x * s, y * s, z * s);

    public void negate() => setTo(-x, -y, -z);

    /// <summary>Gives this vector the length 1 and answers the one it had; a zero vector stays as it is.</summary>
    public float normalize()
    {
        var old = length;
        if (old != 0) setTo(x / old, y / old, z / old);
        return old;
    }

    /// <summary>Divides by w.</summary>
    public void project() => setTo(x / w, y / w, z / w);

    public bool equals(Vector3D toCompare, bool allFour = false) =>
        x == toCompare.x && y == toCompare.y && z == toCompare.z && (!allFour || w == toCompare.w);

    /// <summary>Whether every component differs by less than the tolerance.</summary>
    public bool nearEquals(Vector3D toCompare, float tolerance, bool allFour = false) =>
        MathF.Abs(x - toCompare.x) < tolerance
        && MathF.Abs(y - toCompare.y) < tolerance
        && MathF.Abs(z - toCompare.z) < tolerance
        && (!allFour || MathF.Abs(w - toCompare.w) < tolerance);

    public static float distance(Vector3D pt1, Vector3D pt2) => pt1.subtract(pt2).length;

    /// <summary>In radians.</summary>
    public static float angleBetween(Vector3D a, Vector3D b)
    {
        Vector3D first = a.clone(), second = b.clone();
        first.normalize();
        second.normalize();

        // Rounding can take the product of parallel vectors just beyond 1.
        return (float)Math.Acos(Math.Clamp(first.dotProduct(second), -1f, 1f));
    }

    public string toString() => FormattableString.Invariant($"Vector3D({x}, {y}, {z})");

    public override string ToString() => toString();
}
