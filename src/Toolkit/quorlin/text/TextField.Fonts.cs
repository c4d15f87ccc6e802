using vantex.errors;

namespace quorlin.text;

/// <remarks>This part is about the registered fonts and the one that the field uses.</remarks>
public partial class TextField
{
    static readonly Dictionary<string, IBitmapFont> bitmapFonts = [];

    string mFontName = "";

    /// <summary>The font registered under <see cref="fontName"/>.</summary>
    IBitmapFont? mBitmapFont;

    /// <summary>The font of the last layout.</summary>
    IBitmapFont? mCurFont;

    /// <summary>The name of a registered font.</summary>
    public string fontName
    {
        get => mFontName;
        set
        {
            if (value == mFontName)
                return;
            if (value == BitmapFont.MINI && !bitmapFonts.ContainsKey(value))
                registerBitmapFont(new BitmapFont(), BitmapFont.MINI);
            mFontName = value;
            mBitmapFont = getBitmapFont(value);
            if (mBitmapFont == null)
                throw new Error($"Bitmap font not registered: {value}");
            useFont(mBitmapFont);
            invalidate();
        }
    }

    /// <param name="name">None for the font's own name.</param>
    /// <returns>The name under which text fields find it.</returns>
    public static string registerBitmapFont(IBitmapFont font, string? name = null)
    {
        name ??= font.name;
        bitmapFonts[name] = font;
        return name;
    }

    /// <summary>None for a name without a font.</summary>
    public static IBitmapFont? getBitmapFont(string name) => bitmapFonts.GetValueOrDefault(name);

    public static void unregisterBitmapFont(string name, bool dispose = true)
    {
        if (bitmapFonts.Remove(name, out var font) && dispose)
            font.dispose();
    }

    public static void unregisterAllBitmapFonts(bool dispose = true)
    {
        if (dispose)
        {
            foreach (var font in bitmapFonts.Values)
                font.dispose();
        }
        bitmapFonts.Clear();
    }

    void useFont(IBitmapFont font)
    {
        if (font != mCurFont)
        {
            mCurFont?.removeManagedTextfield(this);
            mCurFont = font;
            if (!mDisposed)
                font.addManagedTextfield(this);
        }
        updateDrawMode();
    }
}
