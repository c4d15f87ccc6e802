namespace quorlin.text;

/// <summary>What the layout must know of a glyph, in the font's own pixels.</summary>
public interface IGlyph
{
    /// <summary>From the pen at the top of the line to where the glyph is put.</summary>
    float xOffset { get; }

    /// <inheritdoc cref="xOffset"/>
    float yOffset { get; }

    /// <summary>How much room it must find in the line.</summary>
    float width { get; }

    /// <summary>How far the pen moves on.</summary>
    float xAdvance { get; }

    /// <summary>Empty space before the glyph, which counts for nothing at the end of a line.</summary>
    float bearing { get; }

    /// <summary>False for blanks.</summary>
    bool isVisible { get; }
}
