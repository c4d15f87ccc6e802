using SkiaSharp;

namespace Platform;

/// <summary>Draws single characters with a font of this computer, and with its other fonts what that one lacks.</summary>
sealed class InstalledFonts : IDisposable
{
    /// <summary>Sans-serif fonts by their likeness to the usual one, for computers that lack the font asked for.</summary>
    static readonly string[] _likely = ["Arial", "Liberation Sans", "Helvetica", "Noto Sans", "DejaVu Sans"];

    readonly string _family;
    readonly bool _bold;
    readonly Dictionary<FontLook, List<SKTypeface>> _typefaces = [];
    string _language = DeviceFont.Language;

    /// <param name="name">A family, or a family followed by "Bold".</param>
    internal InstalledFonts(string name)
    {
        _bold = name.EndsWith(" Bold", StringComparison.OrdinalIgnoreCase);
        _family = FindFamily(_bold ? name[..^5] : name);
    }

    internal int LineHeight(int size)
    {
        using var font = new SKFont(Typefaces(FontLook.Normal)[0], size);
        return (int)MathF.Ceiling(font.Spacing);
    }

    /// <summary>None when no font has the character.</summary>
    internal DrawnGlyph? Draw(char c, int size, FontLook look)
    {
        if (char.IsControl(c) || char.IsSurrogate(c))
            return null;
        using var font = FindFont(c, size, look);
        return font == null ? null : Draw(font, font.GetGlyph(c));
    }

    public void Dispose()
    {
        foreach (var typefaces in _typefaces.Values)
            typefaces.ForEach(static t => t.Dispose());
        _typefaces.Clear();
    }

    static DrawnGlyph Draw(SKFont font, ushort id)
    {
        var advance = font.MeasureText([id], out var box);
        var frame = SKRectI.Ceiling(box, outwards: true);
        if (frame.IsEmpty)
            return new(new Glyph { Advance = advance }, 0, 0, []);

        var glyph = new Glyph
        {
            Advance = advance,
            Width = frame.Width,
            MinX = frame.Left,
            MaxX = frame.Right,
            MinY = -frame.Bottom,
            MaxY = -frame.Top,
        };
        return new(glyph, frame.Width, frame.Height, DrawPixels(font, id, frame));
    }

    static byte[] DrawPixels(SKFont font, ushort id, SKRectI frame)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(frame.Width, frame.Height, SKColorType.Alpha8, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        using var text = new SKTextBlobBuilder();
        text.AddRun([id], font, new SKPoint(-frame.Left, -frame.Top));
        using var blob = text.Build();
        canvas.Clear(SKColors.Transparent);
        canvas.DrawText(blob, 0, 0, paint);
        canvas.Flush();

        var rowsFromTop = bitmap.GetPixelSpan();
        var pixels = new byte[frame.Width * frame.Height];
        for (var y = 0; y < frame.Height; y++)
            rowsFromTop.Slice(y * bitmap.RowBytes, frame.Width).CopyTo(pixels.AsSpan((frame.Height - 1 - y) * frame.Width));
        return pixels;
    }

    SKFont? FindFont(char c, int size, FontLook look)
    {
        var typefaces = Typefaces(look);
        foreach (var typeface in typefaces)
        {
            var font = Create(typeface, size, look);
            if (font.ContainsGlyph(c))
                return font;
            font.Dispose();
        }
        if (FindOther(c, look) is not { } other)
            return null;
        typefaces.Add(other);
        var found = Create(other, size, look);
        return found.ContainsGlyph(c) ? found : null;
    }

    SKTypeface? FindOther(char c, FontLook look) => SKFontManager.Default.MatchCharacter(_family, Style(look), [_language], c);

    SKFont Create(SKTypeface typeface, int size, FontLook look) => new(typeface, size)
    {
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.None,
        Embolden = Style(look).Weight >= (int)SKFontStyleWeight.Bold && typeface.FontWeight < (int)SKFontStyleWeight.SemiBold,
    };

    /// <summary>The font's own typeface first, then those that had to help out.</summary>
    List<SKTypeface> Typefaces(FontLook look)
    {
        if (_language != DeviceFont.Language)
            Dispose();
        _language = DeviceFont.Language;
        if (_typefaces.TryGetValue(look, out var typefaces))
            return typefaces;
        _typefaces[look] = typefaces = [SKFontManager.Default.MatchFamily(_family, Style(look)) ?? SKTypeface.CreateDefault()];
        // For an ideograph macOS doesn't heed the language. For a syllable every system has a Japanese font.
        if (_language == "ja" && FindOther('あ', look) is { } japanese)
            typefaces.Add(japanese);
        return typefaces;
    }

    SKFontStyle Style(FontLook look) => (_bold || look is FontLook.Bold or FontLook.BoldItalic, look >= FontLook.Italic) switch
    {
        (false, false) => SKFontStyle.Normal,
        (true, false) => SKFontStyle.Bold,
        (false, true) => SKFontStyle.Italic,
        (true, true) => SKFontStyle.BoldItalic,
    };

    static string FindFamily(string asked)
    {
        var installed = new HashSet<string>(SKFontManager.Default.FontFamilies, StringComparer.OrdinalIgnoreCase);
        if (installed.Contains(asked))
            return asked;
        return Array.Find(_likely, installed.Contains) ?? SKTypeface.Default.FamilyName;
    }
}
