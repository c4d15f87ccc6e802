using System.Runtime.InteropServices;

namespace Platform;

/// <summary>A colour with straight alpha, a byte for each part, as pictures and vertices store it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct Rgba8(byte r, byte g, byte b, byte a = 255) : IEquatable<Rgba8>
{
    public static readonly Rgba8 White = new(255, 255, 255);
    public static readonly Rgba8 Black = new(0, 0, 0);

    public byte R = r, G = g, B = b, A = a;

    public static bool operator ==(Rgba8 a, Rgba8 b) => a.R == b.R && a.G == b.G && a.B == b.B && a.A == b.A;
    public static bool operator !=(Rgba8 a, Rgba8 b) => !(a == b);

    public readonly bool Equals(Rgba8 other) => this == other;
    public override readonly bool Equals(object? other) => other is Rgba8 c && this == c;
    public override readonly int GetHashCode() => R | G << 8 | B << 16 | A << 24;
    public override readonly string ToString() => $"#{R:x2}{G:x2}{B:x2}{A:x2}";
}
