namespace Platform;

/// <summary>Maps (x, y) to (A x + C y + X, B x + D y + Y).</summary>
public struct Affine(float a, float b, float c, float d, float x, float y)
{
    public static readonly Affine Identity = new(1, 0, 0, 1, 0, 0);

    public float A = a, B = b, C = c, D = d, X = x, Y = y;

    /// <summary>False when it leaves nothing to see: <see cref="Undo"/> then knows no place.</summary>
    public readonly bool HasArea => MathF.Abs(A * D - B * C) > 1e-9f;

    public readonly Vec2 Apply(Vec2 p) => new(A * p.X + C * p.Y + X, B * p.X + D * p.Y + Y);

    /// <summary>The point that <see cref="Apply"/> would move to <paramref name="p"/>; (0, 0) where a scale of zero leaves none.</summary>
    public readonly Vec2 Undo(Vec2 p)
    {
        var size = A * D - B * C;
        if (size == 0)
            return Vec2.Zero;
        float x = p.X - X, y = p.Y - Y;
        return new Vec2((D * x - C * y) / size, (A * y - B * x) / size);
    }

    /// <summary>First <paramref name="inner"/>, then <paramref name="outer"/>.</summary>
    public static Affine operator *(in Affine outer, in Affine inner) => new(
        outer.A * inner.A + outer.C * inner.B,
        outer.B * inner.A + outer.D * inner.B,
        outer.A * inner.C + outer.C * inner.D,
        outer.B * inner.C + outer.D * inner.D,
        outer.A * inner.X + outer.C * inner.Y + outer.X,
        outer.B * inner.X + outer.D * inner.Y + outer.Y);
}
