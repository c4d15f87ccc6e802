using System.Globalization;
using System.Threading.Tasks;

namespace Platform;

/// <summary>A font of the player's computer, its glyphs drawn into one picture as they are asked for.</summary>
public sealed class DeviceFont
{
    readonly record struct Key(char Char, int Size, FontLook Look);

    static Task _expected = Task.CompletedTask;

    readonly InstalledFonts _fonts;
    readonly GlyphSheet _sheet = new(2048, 2048);

    // None for a character that no font of this computer has: looking for one takes long.
    readonly Dictionary<Key, Glyph?> _glyphs = [];

    // For whose readers the glyphs are drawn.
    string _language = Language;

    // The sheet could not hold this many characters; starting it afresh for as many would be in vain.
    int _tooMany = int.MaxValue;

    DeviceFont(string name, int size)
    {
        Name = name;
        _fonts = new InstalledFonts(name);
        LineHeight = _fonts.LineHeight(size);
    }

    /// <summary>Glyphs had to move within <see cref="Glyphs"/>: every text laid out with this font must be laid out again.</summary>
    public static event Action<DeviceFont>? GlyphsMoved;

    /// <summary>In which language the player reads. The same ideograph looks different in Chinese and Japanese texts.</summary>
    public static string Language { get; set; } = SystemLanguage;

    static string SystemLanguage => CultureInfo.CurrentUICulture.Name;

    public string Name { get; }

    public int LineHeight { get; }

    /// <summary>The same picture as long as the font lives.</summary>
    public Picture Glyphs => _sheet.Picture;

    /// <summary>
    /// Gets the computer's fonts ready beside the frames. The first character takes several frames' time, and the list of
    /// languages needs some that the game's own fonts lack.
    /// </summary>
    public static void Expect() => _expected = Task.Run(static () => new InstalledFonts("Arial Bold").Draw('語', 10, FontLook.Normal));

    /// <summary>The program must not end meanwhile: the font library clears up then, and whoever still draws with it crashes.</summary>
    internal static void AwaitExpected() => Task.WaitAny(_expected);

    /// <summary>Opens an installed font, such as "Arial Bold", or the computer's nearest to it.</summary>
    public static DeviceFont Open(string family, int size) => new(family, size);

    /// <summary>Draws the characters that are not drawn yet. Always pass all that are in use: the others may be dropped.</summary>
    public void Render(string chars, int size, FontLook look)
    {
        if (_language == Language && (TryDrawAll(chars, size, look) || chars.Length >= _tooMany))
            return;
        _language = Language;
        _glyphs.Clear();
        _sheet.Clear();
        if (!TryDrawAll(chars, size, look))
        {
            _tooMany = chars.Length;
            Host.Log.Write(LogKind.Warning, $"The glyphs of {chars.Length} characters don't fit into one picture; some will be missing.");
        }
        GlyphsMoved?.Invoke(this);
    }

    /// <summary>False for what was not rendered, and for what no font of this computer has.</summary>
    public bool TryGlyph(char c, int size, FontLook look, out Glyph glyph)
    {
        _glyphs.TryGetValue(new Key(c, size, look), out var found);
        glyph = found.GetValueOrDefault();
        return found != null;
    }

    public void Remove()
    {
        _glyphs.Clear();
        _sheet.Picture.Remove();
        _fonts.Dispose();
    }

    internal static void Reset() => (GlyphsMoved, Language) = (null, SystemLanguage);

    bool TryDrawAll(string chars, int size, FontLook look)
    {
        foreach (var c in chars)
        {
            var key = new Key(c, size, look);
            if (_glyphs.ContainsKey(key))
                continue;
            if (_fonts.Draw(c, size, look) is not { } drawn)
                _glyphs[key] = null;
            else if (_sheet.Put(drawn) is { } glyph)
                _glyphs[key] = glyph;
            else
                return false;
        }
        return true;
    }
}
