using Xunit;

namespace Platform.Tests.Text;

public sealed class DeviceFontTests : IDisposable
{
    readonly DeviceFont _font = DeviceFont.Open("Arial Bold", 40);

    public void Dispose() => Host.Reset();

    [Theory]
    [Letter('A')]
    [Letter('Ж')]
    [Letter('あ')]
    [Letter('漢')]
    [Letter('\ufeb3')] // Arabic seen, as it looks at the start of a word
    [Letter('\ufefb')] // Arabic lam with alef
    public void FindsCharactersOfManyScripts(char c)
    {
        Assert.False(_font.TryGlyph(c, 40, FontLook.Normal, out _));
        _font.Render($"{c}", 40, FontLook.Normal);
        Assert.True(_font.TryGlyph(c, 40, FontLook.Normal, out var glyph));

        Assert.InRange(glyph.Advance, 5, 60);
        Assert.InRange(glyph.MaxY - glyph.MinY, 10, 60);
        Assert.Equal(glyph.Width, (glyph.UvTR.X - glyph.UvTL.X) * _font.Glyphs.Width, 2);
        Assert.Equal(glyph.MaxY - glyph.MinY, (glyph.UvTL.Y - glyph.UvBL.Y) * _font.Glyphs.Height, 2);
    }

    [LettersFact("A")]
    public void BlanksAreWideAndEmptyAndControlCharactersAreMissing()
    {
        _font.Render(" \n", 40, FontLook.Normal);
        Assert.True(_font.TryGlyph(' ', 40, FontLook.Normal, out var blank));
        Assert.True(blank.Advance > 5 && blank.Width == 0);
        Assert.False(_font.TryGlyph('\n', 40, FontLook.Normal, out _));
    }

    [LettersFact("A")]
    public void AFullPictureIsPackedAnewAndTellsSoWhenItIsDone()
    {
        var (size, moved, picture) = (400, 0, _font.Glyphs);
        DeviceFont.GlyphsMoved += font =>
        {
            moved++;
            Assert.True(font.TryGlyph('L', size, FontLook.Normal, out _));
        };
        // The picture has room for two to six sizes, whatever the font.
        for (; moved == 0 && size < 410; size++)
            _font.Render("ABCDEFGHIJKL", size, FontLook.Normal);
        Assert.Equal(1, moved);
        Assert.InRange(size, 403, 407);
        Assert.Same(picture, _font.Glyphs);
        Assert.False(_font.TryGlyph('A', 400, FontLook.Normal, out _));
    }

    /// <summary>Those of the list of languages would stay Chinese in Japanese texts.</summary>
    [LettersFact("漢")]
    public void IdeographsAreDrawnAnewForReadersOfAnotherLanguage()
    {
        DeviceFont.Language = "zh";
        _font.Render("漢", 40, FontLook.Normal);
        var moved = 0;
        DeviceFont.GlyphsMoved += _ => moved++;
        DeviceFont.Language = "ja";
        _font.Render("漢", 40, FontLook.Normal);
        Assert.Equal(1, moved);
    }
}
