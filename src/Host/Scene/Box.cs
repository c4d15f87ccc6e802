namespace Platform;

/// <summary>A box between two corners, with its sides along the axes.</summary>
public readonly struct Box(Vec2 min, Vec2 max)
{
    public readonly Vec2 Min = min, Max = max;

    public Vec2 Size => Max - Min;

    /// <summary>Whether the boxes share more than an edge.</summary>
    public bool Overlaps(in Box other) =>
        Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;

    /// <summary>The smallest box around both.</summary>
    public Box With(in Box other) => new(
        new Vec2(MathF.Min(Min.X, other.Min.X), MathF.Min(Min.Y, other.Min.Y)),
        new Vec2(MathF.Max(Max.X, other.Max.X), MathF.Max(Max.Y, other.Max.Y)));

    /// <summary>The smallest box around this one's corners after <paramref name="m"/> has moved them.</summary>
    public Box Through(in Affine m)
    {
        var centre = m.Apply((Min + Max) * 0.5f);
        var half = Size * 0.5f;
        var reach = new Vec2(
            MathF.Abs(m.A) * half.X + MathF.Abs(m.C) * half.Y,
            MathF.Abs(m.B) * half.X + MathF.Abs(m.D) * half.Y);
        return new Box(centre - reach, centre + reach);
    }

    public override string ToString() => $"{Min}..{Max}";
}
