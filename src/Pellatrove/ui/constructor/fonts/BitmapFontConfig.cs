using pellatrove.ui.constructor.data;

namespace pellatrove.ui.constructor.fonts;

/// <summary>A font of the game, and which texts of layout templates it suits.</summary>
/// <param name="fontName">As text fields know it.</param>
/// <param name="nativeFontName">As templates call it.</param>
/// <param name="size">In pixels, for which it was made.</param>
public record BitmapFontConfig(string fontName, string nativeFontName, int size)
{
    /// <summary>For the right face; a difference in size costs far less.</summary>
    const int FACE = 100;

    const int CLOSE = 100;

    /// <summary>The higher, the better the font suits. Too large is better than too small.</summary>
    public virtual int getScore(TemplateTextFormat template)
    {
        var larger = size - template.fontSize;
        var closeness = larger <= 0 ? CLOSE + larger : CLOSE - (int)Math.Floor(larger * 0.5);
        return closeness + (nativeFontName == template.fontName ? FACE : 0);
    }
}
