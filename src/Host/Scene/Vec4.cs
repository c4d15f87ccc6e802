namespace Platform;

/// <summary>Four numbers for a shader: a rectangle, edge values or a colour.</summary>
public struct Vec4(float x, float y, float z, float w) : IEquatable<Vec4>
{
    public static readonly Vec4 Zero;
    public static readonly Vec4 One = new(1, 1, 1, 1);

    public float X = x, Y = y, Z = z, W = w;

    public static implicit operator Vec4(Rgba c) => new(c.R, c.G, c.B, c.A);

    public static bool operator ==(Vec4 a, Vec4 b) => a.X == b.X && a.Y == b.Y && a.Z == b.Z && a.W == b.W;
    public static bool operator !=(Vec4 a, Vec4 b) => !(a == b);

    public readonly bool Equals(Vec4 other) => this == other;
    public override readonly bool Equals(object? other) => other is Vec4 v && this == v;
    public override readonly int GetHashCode() => HashCode.Combine(X, Y, Z, W);
    public override readonly string ToString() => FormattableString.Invariant($"({X}, {Y}, {Z}, {W})");
}
