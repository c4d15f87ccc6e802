namespace Platform;

/// <summary>A point or scale of a node; drawing ignores z.</summary>
public struct Vec3(float x, float y, float z = 0) : IEquatable<Vec3>
{
    public static readonly Vec3 Zero;
    public static readonly Vec3 One = new(1, 1, 1);

    public float X = x, Y = y, Z = z;

    public static bool operator ==(Vec3 a, Vec3 b) => a.X == b.X && a.Y == b.Y && a.Z == b.Z;
    public static bool operator !=(Vec3 a, Vec3 b) => !(a == b);

    public readonly bool Equals(Vec3 other) => this == other;
    public override readonly bool Equals(object? other) => other is Vec3 v && this == v;
    public override readonly int GetHashCode() => HashCode.Combine(X, Y, Z);
    public override readonly string ToString() => FormattableString.Invariant($"({X}, {Y}, {Z})");
}
