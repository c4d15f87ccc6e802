using System;

namespace Platform;

/// <summary>A box between two corners, with its sides along the axes.</summary>
public readonly struct Box(Vec2 min, Vec2 max)
{
    public readonly Vec2 Min = min, Max = max;

    public Vec2 Size => Max - Min;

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
