namespace Platform;

/// <summary>What a text shader must know about a text, or about one glyph of it, besides its colour.</summary>
static class TextRecord
{
    public const int Size = 3;

    /// <param name="glyph">The part of the picture that belongs to the glyph.</param>
    public static void Write(Span<Vec4> to, Painter painter, Paint paint, Vec4 colour, Vec4 glyph)
    {
        if (paint.Program == DrawProgram.FieldText)
            WriteField(to, painter, paint, colour);
        else
            WriteGlyph(to, painter, paint, colour, glyph);
    }

    /// <summary>Edge starts and steepness of text and effect, the effect's colour, its shift, the text's own alpha.</summary>
    static void WriteField(Span<Vec4> to, Painter painter, Paint paint, Vec4 colour)
    {
        var (start, slope) = Edge(painter.Value(paint, ValueName.EdgeParams));
        var (effectStart, effectSlope) = Edge(painter.Value(paint, ValueName.EffectEdgeParams));
        var hasEffect = paint.HasGlow || paint.HasShadow;
        var shift = paint.HasShadow ? painter.Value(paint, ValueName.EffectParams) : default;
        to[0] = new Vec4(start, slope, effectStart, effectSlope);
        to[1] = hasEffect ? Premultiply(painter.Value(paint, ValueName.EffectColor), colour.W, paint) : default;
        to[2] = new Vec4(shift.X, shift.Y, colour.W, 0);
    }

    /// <summary>The glyph's part of the picture, the outline's colour, its width, the text's own alpha.</summary>
    static void WriteGlyph(Span<Vec4> to, Painter painter, Paint paint, Vec4 colour, Vec4 glyph)
    {
        var size = painter.Value(paint, ValueName.OutlineSize);
        to[0] = glyph;
        to[1] = Premultiply(painter.Value(paint, ValueName.Outline), colour.W, paint);
        to[2] = new Vec4(size.X, size.Y, colour.W, 0);
    }

    /// <summary>Effects fade with their text.</summary>
    static Vec4 Premultiply(Vec4 effect, float textAlpha, Paint paint)
    {
        var alpha = effect.W * textAlpha;
        return new Vec4(effect.X * alpha, effect.Y * alpha, effect.Z * alpha, paint.Blend == Blend.Add ? 0 : alpha);
    }

    /// <summary>Whoever computes the edge divides by the text's size on screen, which may be zero or mirrored.</summary>
    static (float start, float slope) Edge(Vec4 edge)
    {
        var width = MathF.Abs(edge.Z);
        if (!float.IsFinite(width) || !float.IsFinite(edge.X))
            return (0, 1);
        return (MathF.Min(edge.X, edge.X + edge.Z), 1 / MathF.Max(width, 0.001f));
    }
}
