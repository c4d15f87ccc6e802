namespace Platform;

/// <summary>A colour with straight alpha, each part from 0 to 1.</summary>
public struct Rgba(float r, float g, float b, float a = 1)
{
    public static readonly Rgba White = new(1, 1, 1);
    public static readonly Rgba Black = new(0, 0, 0);

    public float R = r, G = g, B = b, A = a;
}
