/*
 * Checks how BitmapFont and the GlyphLayout base place characters: line breaks, shrinking,
 * alignment, kerning and the refusal of damaged descriptions. Most tests use the font of TestFont,
 * whose simple measures let the expected numbers be worked out by hand. layOut turns placed
 * letters into a string with a slash between lines, while the Japanese cases use Squares, a layout
 * without any font picture.
 */
using Platform;
using quorlin.display;
using quorlin.text;
using vantex.errors;
using Xunit;

namespace Toolkit.Tests.quorlin.text;

public sealed class LayoutTests : IDisposable
{
    readonly BitmapFont _font = TestFont.make();

    public void Dispose() => Host.Reset();

    [Theory]
    [InlineData("HEAT", 96, 38, "HEAT")]
    [InlineData("HEAT", 96, 37, "")]
    [InlineData("HA HA HA", 130, 100, "HAHA/HA")]
    [InlineData("HA\u00a0HA HA", 130, 100, "HAHA/HA")]
    [InlineData("HA\nHA\rHA\n", 130, 114, "HA/HA/HA")]
    [InlineData("HEATHEATHEAT", 80, 100, "HEA/THE")]
    [InlineData("HA EEEEE", 80, 200, "HA/EEE/EE")]
    [InlineData("H", 10, 100, "")]
    public void LinesBreakAtBlanksAndWithinLongWords(string text, float width, float height, string lines) =>
        Assert.Equal(lines, layOut(text, width, height, TestFont.SIZE, autoScale: false).lines);

    /// <summary>
    /// At size 16 all measures are halved: "HEAT" is 48 wide, and "HA HA" is 24 + 6 + 24 = 54 with
    /// two lines of 19 below each other. At 17 neither text fits any more, whether in fewer or in
    /// more lines. If nothing fits, no letter is placed and layOut reports size 0.
    /// </summary>
    [Theory]
    [InlineData("HEAT", 48, 38, "HEAT", 16)]
    [InlineData("HA HA HA", 56, 60, "HAHA/HA", 16)]
    [InlineData("HEAT", 1, 1, "", 0)]
    public void TextsShrinkUntilTheyFit(string text, float width, float height, string lines, float size) =>
        Assert.Equal((lines, size), layOut(text, width, height, 40, autoScale: true));

    /// <summary>In scripts without blanks a line may end anywhere but before a mark, and best between two phrases.</summary>
    [Theory]
    [InlineData("お腹がすいた。", "お腹がすい/た。")]
    [InlineData("まって！！！！", "まっ/て！！！！")]
    [InlineData("もうちょっとだ", "もうちょっと/だ")]
    [InlineData("光が山に広がる", "光が山に/広がる")]
    [InlineData("いや、トースト", "いや、/トースト")]
    [InlineData("そう？　じゃあね", "そう？/じゃあね")]
    [InlineData("はい。手に、取って", "はい。/手に、取って")]
    public void JapaneseLinesEndWhereReadersExpectIt(string text, string expected)
    {
        var (lines, x) = ("", 0f);
        // A width of 6.5 holds six squares, and the height two lines. In the first case the sixth
        // is た, but then the mark 。 would begin a line, so た goes down with it.
        foreach (var place in new Squares().arrangeChars(6.5f, 2, text, 1, "left", "top", false, false, 0, 0))
        {
            // Within a line x only grows, so a smaller x means that a new line has begun.
            if (place.x < x)
                lines += '/';
            (lines, x) = (lines + text[place.index], place.x);
        }
        Assert.Equal(expected, lines);
    }

    [Fact]
    public void TextIsAlignedByWholePixelsOfTheFont()
    {
        // At twice the font's size, with 11 of its pixels free beside the text and 25 below it.
        var place = _font.arrangeChars(70, 126, "H", -2, "center", "center", false, true, 0, 0)[0];
        // Half of the 11 free pixels is cut to 5 and half of the 25 to 12. Less the glyph's
        // offsets of 8 and 2, and doubled, this gives x = -6 and y = 20.
        Assert.Equal((2 * (5 - 8), 2 * (12 - 2), 2), (place.x, place.y, place.scale));

        // The last line keeps its blank.
        place = _font.arrangeChars(100, 100, "EH ", TestFont.SIZE, "right", "bottom", false, true, 0, 0)[1];
        // Index 1 is the H. The blank's 12 pixels still count at the right edge, so x is 56 and y
        // is 60.
        Assert.Equal((100 - 12 - 24 - 8, 100 - 38 - 2), (place.x, place.y));
    }

    [Fact]
    public void ATextCanBeTakenApart()
    {
        var pieces = _font.createSprite(200, 76, "HAT", -2, 0xFF0000, "left", "top");

        // At twice the size letters stand 48 apart, starting at the doubled offset of -16. The
        // last one ends at 80 + 64 = 144, hence the width of 160.
        Assert.Equal([-16, 32, 80], pieces.children.Select(static letter => letter.x));
        Assert.Equal("Rectangle(-16,-4 160x80)", pieces.getBounds(pieces).toString());
        Assert.Equal(0xFF0000u, ((Image)pieces.getChildAt(0)).color);
        Assert.Equal(" AEHLT", string.Concat(_font.getCharIDs().Order().Select(static id => (char)id)));
    }

    /// <summary>Closer pairs stand in many files, and change nothing.</summary>
    [Fact]
    public void PairsOfLettersStandAsAllOthers()
    {
        // The same pair, H and A, is given once in the XML and once by addKerning, so both ways
        // are covered. If either counted, the A would stand left of 24 - 8 = 16.
        var pairs = """<kernings count="1"><kerning first="72" second="65" amount="-20"/></kernings></font>""";
        var font = new BitmapFont(_font.texture, TestFont.describe("").Replace("</font>", pairs));
        font.getChar('H')!.addKerning('A', -20);

        Assert.Equal(0, font.getChar('H')!.getKerning('A'));
        Assert.Equal(TestFont.ADVANCE - 8, font.arrangeChars(200, 76, "HA", TestFont.SIZE, "left", "top", false, true, 0, 0)[1].x);
    }

    /// <summary>
    /// Each case damages a valid description by replacing a piece of its text, so the pieces must
    /// match what TestFont.describe writes. x="32" is found at the second letter; without the
    /// closing tag the XML itself is broken.
    /// </summary>
    [Theory]
    [InlineData("size=\"32\"", "size=\"0\"", "size")]
    [InlineData("x=\"32\"", "x=\"32.5\"", "32.5")]
    [InlineData("lineHeight=\"38\"", "", "lineHeight")]
    [InlineData("</font>", "", "font")]
    public void ADamagedFontIsNamed(string part, string damaged, string cause)
    {
        var texture = _font.texture;
        // The error has to say which picture the font belongs to, so the picture gets a name
        // first.
        texture.texture!.Name = "fontsAtlas";
        var error = Assert.Throws<ArgumentError>(() => new BitmapFont(texture, TestFont.describe("").Replace(part, damaged)));
        Assert.Contains("\"fontsAtlas\"", error.Message);
        Assert.Contains(cause, error.Message);
    }

    /// <returns>The letters of each line, and the size that they have; 0 for none.</returns>
    (string lines, float size) layOut(string text, float width, float height, float fontSize, bool autoScale)
    {
        var lines = new List<string>();
        // NaN differs from every number, so the first letter opens a line whatever its y is.
        var (top, size) = (float.NaN, 0f);
        foreach (var place in _font.arrangeChars(width, height, text, fontSize, "left", "top", autoScale, true, 0, 0))
        {
            // All five letters share one yoffset, so a changed y can only come from a new line.
            if (place.y != top)
                lines.Add("");
            (top, size) = (place.y, place.scale * TestFont.SIZE);
            lines[^1] += (char)place.chr.charID;
        }
        return (string.Join('/', lines), size);
    }

    /// <summary>Every character is a square of one pixel.</summary>
    sealed class Squares : GlyphLayout<Square>
    {
        protected override float nativeSize => 1;
        protected override float nativeLineHeight => 1;

        protected override bool findGlyph(char code, out Square glyph)
        {
            glyph = default;
            return true;
        }
    }

    readonly struct Square : IGlyph
    {
        public float xOffset => 0;
        public float yOffset => 0;
        public float width => 1;
        public float xAdvance => 1;
        public float bearing => 0;
        /// <summary>
        /// Even the wide blank counts as visible here. That it is missing from the expected line of
        /// そう？ is therefore the layout's doing and not the glyph's.
        /// </summary>
        public bool isVisible => true;
    }
}
