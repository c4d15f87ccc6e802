using System.Runtime.InteropServices;

namespace Platform;

/// <summary>A colour with straight alpha, a byte for each part, as pictures and vertices store it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Rgba8(byte r, byte g, byte b, byte a = 255)
{
    public static readonly Rgba8 White = new(255, 255, 255);

    public byte R = r, G = g, B = b, A = a;

    public override readonly string ToString() => $"#{R:x2}{G:x2}{B:x2}{A:x2}";
}
