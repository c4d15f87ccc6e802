using System.Globalization;
using Platform;
using quorlin.display;
using quorlin.utils;

namespace quorlin.text;

/// <summary>The computer's own fonts, for all that the game's fonts lack: other scripts and players' names.</summary>
public class DynamicBitmapFont : GlyphLayout<DeviceGlyph>, IBitmapFont
{
    /// <summary>From here on, most scripts have no blanks between words.</summary>
    public const int CJK_START_CODE = 3000;

    const string DEVICE_FONT = "Arial Bold";
    const int SIZE = 40;

    /// <summary>Width of an outline, in the font's own pixels.</summary>
    const float GLOW = 3;

    /// <summary>None until a text needs it. Most players never read one.</summary>
    DeviceFont? _opened;

    readonly List<TextField> mManagedFields = new(64);
    readonly HashSet<char> mUniqueChars = [];

    /// <summary>The field whose new characters are being drawn.</summary>
    TextField? mCurTextField;

    /// <summary>That of the text being laid out; none when it simply goes from left to right.</summary>
    WritingOrder? _order;

    public DynamicBitmapFont() => DeviceFont.GlyphsMoved += onRebuild;

    DeviceFont mDynamicSystemFont => _opened ??= DeviceFont.Open(DEVICE_FONT, SIZE);
    MaterialManager mMaterialManager => field ??= createMaterials(Quorlin.SHADER_FONT_DYNAMIC);
    MaterialManager mOutlineMaterialManager => field ??= createMaterials(Quorlin.SHADER_FONT_DYNAMIC_OUTLINE);

    public string name => mDynamicSystemFont.Name;

    protected override float nativeSize => SIZE;
    protected override float nativeLineHeight => mDynamicSystemFont.LineHeight;

    public static string getDeviceFont() => DEVICE_FONT;

    public static bool isArabic(char code) => code
        is (>= '\u0600' and <= '\u06ff') or (>= '\u0750' and <= '\u077f')
        or (>= '\ufb50' and <= '\ufc3f') or (>= '\ufe70' and <= '\ufefc');

    public static bool hasArabicGlyphs(string text)
    {
        foreach (var code in text)
        {
            if (isArabic(code))
                return true;
        }
        return false;
    }

    /// <summary>What it lacks is left out, and a warning tells of it.</summary>
    public bool hasChars(string? text) => true;

    public void updateMaterialForTextfield(TextField field) =>
        field.mRenderer.Paint = (hasGlow(field) ? mOutlineMaterialManager : mMaterialManager).getMaterialFor(field);

    public void addManagedTextfield(TextField field)
    {
        if (!mManagedFields.Contains(field))
            mManagedFields.Add(field);
    }

    public void removeManagedTextfield(TextField field) => mManagedFields.Remove(field);

    public void fillTextField(
        TextField field, float width, float height, float xAlign, float yAlign, string text, float fontSize,
        string hAlign, string vAlign, bool autoScale, bool kerning, float leading, float lineHeight)
    {
        var order = default(WritingOrder);
        if (hasArabicGlyphs(text))
        {
            text = ArabicLetters.join(text);
            order = new WritingOrder(text);
            text = order.mirror(text);
        }
        drawNewGlyphs(field, text);

        // Drawing may have laid out other texts meanwhile.
        _order = order;
        var locations = arrangeChars(
            width, height, text, fontSize, hAlign, vAlign, autoScale, kerning: false, MathF.Max(leading, 0), lineHeight);
        field.mRealFontSize = mLastFontSize;
        var glow = hasGlow(field) ? GLOW : 0;
        var border = new Vec2(glow / mDynamicSystemFont.Glyphs.Width, glow / mDynamicSystemFont.Glyphs.Height);
        fillMesh(field.mMesh, locations, xAlign, yAlign, glow, border);
        if (glow == 0)
            return;
        field.mProperty.Set("_Outline", Color.toEngineColor(field.mStyle!.color, 1));
        field.mProperty.Set("_OutlineSize", new Vec4(border.X, border.Y, 0, 0));
        field.mRenderer.SetValues(field.mProperty);
    }

    /// <summary>Forgets which characters were used, so that those of another language don't take up room.</summary>
    public void reset() => mUniqueChars.Clear();

    /// <returns>Whether the text has characters that no text had before.</returns>
    public bool processUniqueChars(string text)
    {
        var known = mUniqueChars.Count;
        foreach (var code in text)
            mUniqueChars.Add(code == BitmapFont.CHAR_SPACE_UNCODE ? BitmapFont.CHAR_SPACE : code);
        return mUniqueChars.Count > known;
    }

    public void dispose()
    {
        DeviceFont.GlyphsMoved -= onRebuild;
        mManagedFields.Clear();
        mUniqueChars.Clear();
        if (_opened == null)
            return;
        _opened.Remove();
        mMaterialManager.dispose();
        mOutlineMaterialManager.dispose();
    }

    protected override bool findGlyph(char code, out DeviceGlyph glyph)
    {
        var isFound = mDynamicSystemFont.TryGlyph(code, SIZE, FontLook.Normal, out var found);
        glyph = new DeviceGlyph(found, SIZE, char.GetUnicodeCategory(code) == UnicodeCategory.NonSpacingMark);
        return isFound;
    }

    protected override bool breaksAnywhere(char code) => code >= CJK_START_CODE && !isArabic(code);

    protected override void arrangeLine(Span<CharLocation<DeviceGlyph>> line)
    {
        if (_order == null)
            return;
        var pen = line[0].x;
        _order.arrange(line);
        foreach (ref var location in line)
        {
            location.x = pen;
            pen += location.chr.xAdvance;
        }
    }

    static bool hasGlow(TextField field) => field.mStyle?.type == TextStyle.STYLE_GLOW;

    /// <param name="glow">How much the glyphs' quads grow on each side.</param>
    /// <param name="border">The same as a part of the picture.</param>
    static void fillMesh(
        TriMesh mesh, ReadOnlySpan<CharLocation<DeviceGlyph>> locations, float xAlign, float yAlign, float glow, Vec2 border)
    {
        TextMesh.begin();
        foreach (var location in locations)
        {
            var (glyph, scale) = (location.chr.glyph, location.scale);
            var pen = new Vec2(location.x - xAlign, yAlign - location.y);
            var (from, to) = (glyph.UvBL - border, glyph.UvTR + border);
            TextMesh.addQuad(
                pen + new Vec2(glyph.MinX - glow, glyph.MinY - glow) * scale,
                pen + new Vec2(glyph.MaxX + glow, glyph.MaxY + glow) * scale,
                [from, new(to.X, from.Y), new(from.X, to.Y), to]);
            if (glow > 0)
                TextMesh.limitQuad(new Vec4(glyph.UvBL.X, glyph.UvBL.Y, glyph.UvTR.X, glyph.UvTR.Y));
        }
        TextMesh.copyTo(mesh);
    }

    void drawNewGlyphs(TextField field, string text)
    {
        if (!processUniqueChars(text))
            return;
        var outer = mCurTextField;
        mCurTextField = field;
        mDynamicSystemFont.Render(string.Concat(mUniqueChars), SIZE, FontLook.Normal);
        mCurTextField = outer;
    }

    /// <summary>Lays out again all texts that may show other glyphs now. The list may change on the way.</summary>
    void onRebuild(DeviceFont font)
    {
        if (font != _opened)
            return;
        for (var i = 0; i < mManagedFields.Count; i++)
        {
            var field = mManagedFields[i];
            if (!field.mRequiresRedraw && field != mCurTextField)
                field.composeText();
        }
    }

    MaterialManager createMaterials(string shader)
    {
        var manager = new MaterialManager(shader);
        manager.getSharedMaterial().Main = mDynamicSystemFont.Glyphs;
        return manager;
    }
}
