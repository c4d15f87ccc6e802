using Platform;
using quorlin.display;
using quorlin.textures;
using quorlin.utils;
using vantex.errors;

namespace quorlin.text;

/// <summary>A font whose glyphs are parts of a texture.</summary>
public partial class BitmapFont : GlyphLayout<BitmapChar>, IBitmapFont
{
    /// <summary>As a font size: the font's own.</summary>
    public const int NATIVE_SIZE = -1;

    /// <summary>The name of the small font that comes with the program.</summary>
    public const string MINI = "mini";

    public const char CHAR_SPACE = ' ';

    /// <summary>The blank that keeps two words together elsewhere. Here it is like any other.</summary>
    public const char CHAR_SPACE_UNCODE = '\u00a0';

    public const char CHAR_TAB = '\t';
    public const char CHAR_NEWLINE = '\n';
    public const char CHAR_CARRIAGE_RETURN = '\r';

    protected readonly QuorlinTexture mTexture;
    protected readonly MaterialManager mMaterialManger;
    protected float mSize = 14;

    readonly Dictionary<int, BitmapChar> mChars = [];
    string mName = "unknown";

    /// <param name="texture">Belongs to the font from now on. Without it, this is the font <see cref="MINI"/>.</param>
    /// <param name="fontXml">Where the glyphs lie on the texture, in the XML form of the BMFont format.</param>
    public BitmapFont(QuorlinTexture? texture = null, string? fontXml = null)
        : this(texture, fontXml, Quorlin.SHADER_FONT_NORMAL) { }

    protected BitmapFont(QuorlinTexture? texture, string? fontXml, string shader)
    {
        if (texture != null && fontXml == null)
            throw new ArgumentError("fontXml cannot be null!");
        mTexture = texture ?? MiniBitmapFont.texture;
        parseFontXml(fontXml ?? MiniBitmapFont.xml);
        mMaterialManger = createMaterials(shader);
    }

    public string name => mName;
    public float size => mSize;
    public float lineHeight { get; set; } = 14;

    /// <summary>From the top of a line.</summary>
    public float baseline { get; set; } = 14;

    public float offsetX
    {
        get => mOffsetX;
        set => mOffsetX = value;
    }

    public float offsetY
    {
        get => mOffsetY;
        set => mOffsetY = value;
    }

    public QuorlinTexture texture => mTexture;

    protected override float nativeSize => mSize;
    protected override float nativeLineHeight => lineHeight;

    /// <summary>None for a character that the font lacks.</summary>
    public BitmapChar? getChar(int charID) => mChars.GetValueOrDefault(charID);

    public void addChar(int charID, BitmapChar bitmapChar) => mChars[charID] = bitmapChar;

    /// <summary>The codes of all characters that the font has.</summary>
    /// <param name="result">Added to and returned.</param>
    public List<int> getCharIDs(List<int>? result = null)
    {
        result ??= [];
        result.AddRange(mChars.Keys);
        return result;
    }

    public bool hasChars(string? text)
    {
        foreach (var code in text ?? "")
        {
            var needsGlyph = code is not (CHAR_NEWLINE or CHAR_CARRIAGE_RETURN or CHAR_SPACE or CHAR_SPACE_UNCODE);
            if (needsGlyph && !mChars.ContainsKey(code))
                return false;
        }
        return true;
    }

    /// <summary>Only masked text takes the field's blend mode.</summary>
    public virtual void updateMaterialForTextfield(TextField field) =>
        field.mRenderer.Paint = field.mDrawMode == DisplayObject.DRAW_MODE_REGULAR
            ? mMaterialManger.getSharedMaterial()
            : mMaterialManger.getMaterialFor(field);

    public virtual void addManagedTextfield(TextField field) { }

    public virtual void removeManagedTextfield(TextField field) { }

    public void fillTextField(
        TextField field, float width, float height, float xAlign, float yAlign, string text, float fontSize,
        string hAlign, string vAlign, bool autoScale, bool kerning, float leading, float lineHeight)
    {
        var spacing = getXAdvanceFromStyle(field.mStyle);
        var locations = arrangeChars(
            width, height, text, fontSize, hAlign, vAlign, autoScale, kerning, leading, lineHeight, spacing);
        fillMesh(field.mMesh, locations, xAlign, yAlign);
        field.mRealFontSize = mLastFontSize;
        applyStyle(field);
    }

    /// <summary>A text with an image for each glyph, which can be moved one by one.</summary>
    public Sprite createSprite(
        float width, float height, string text, float fontSize = NATIVE_SIZE, uint color = Color.WHITE,
        string hAlign = HAlign.CENTER, string vAlign = VAlign.CENTER, bool autoScale = true, bool kerning = true, float leading = 0)
    {
        var sprite = new Sprite();
        foreach (var location in arrangeChars(width, height, text, fontSize, hAlign, vAlign, autoScale, kerning, leading, 0))
        {
            var image = location.chr.createImage();
            (image.x, image.y, image.color) = (location.x, location.y, color);
            image.scaleX = image.scaleY = location.scale;
            sprite.addChild(image);
        }
        return sprite;
    }

    public virtual void dispose()
    {
        mMaterialManger.dispose();
        mTexture.dispose();
    }

    protected override bool findGlyph(char code, out BitmapChar glyph) => mChars.TryGetValue(code, out glyph!);

    /// <summary>How much further apart glyphs stand for a style's sake.</summary>
    protected virtual float getXAdvanceFromStyle(TextStyle? style) => 0;

    /// <summary>Hands the style's values to the field's painter.</summary>
    protected virtual void applyStyle(TextField field)
    {
        if (field.mStyle == null)
            field.mProperty.Set("_Outline", Vec4.Zero);
        else if (field.mStyle.type == TextStyle.STYLE_GLOW)
            field.mProperty.Set("_Outline", Color.toEngineColor(field.mStyle.color, 1));
        field.mRenderer.SetValues(field.mProperty);
    }

    /// <summary>Paints that show the font's texture.</summary>
    /// <param name="keyword">A variant of the shader.</param>
    protected MaterialManager createMaterials(string shader, string? keyword = null)
    {
        var manager = new MaterialManager(shader);
        var material = manager.getSharedMaterial();
        material.Main = mTexture.texture;
        material.MainScale = mTexture.getSharedMaterial(BlendMode.NORMAL)?.MainScale ?? Vec2.One;
        material.Set("PixelSnap", 1);
        if (keyword != null)
            material.Keyword(keyword);
        return manager;
    }

    static void fillMesh(TriMesh mesh, ReadOnlySpan<CharLocation<BitmapChar>> locations, float xAlign, float yAlign)
    {
        TextMesh.begin();
        foreach (var location in locations)
        {
            var glyph = location.chr;
            var topLeft = new Vec2(location.x - xAlign, yAlign - location.y);
            TextMesh.addQuad(
                topLeft + new Vec2(0, -glyph.height) * location.scale, topLeft + new Vec2(glyph.width, 0) * location.scale,
                glyph.texture.getUVs());
        }
        TextMesh.copyTo(mesh);
    }
}
