using Xunit;

namespace Platform.Tests.Text;

public sealed class DeviceFontTests : IDisposable
{
    readonly DeviceFont _font = DeviceFont.Open("Arial Bold", 40);

    public void Dispose() => Host.Reset();

    [Theory]
    [InlineData('A')]
    [InlineData('Ж')]
    [InlineData('あ')]
    [InlineData('漢')]
    [InlineData('\ufeb3')] // Arabic seen, as it looks at the start of a word
    [InlineData('\ufefb')] // Arabic lam with alef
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

    [Fact]
    public void BlanksAreWideAndEmptyAndControlCharactersAreMissing()
    {
        _font.Render(" \n", 40, FontLook.Normal);
        Assert.True(_font.TryGlyph(' ', 40, FontLook.Normal, out var blank));
        Assert.True(blank.Advance > 5 && blank.Width == 0);
        Assert.False(_font.TryGlyph('\n', 40, FontLook.Normal, out _));
    }

    [Fact]
    public void AFullPictureIsPackedAnewAndTellsSoWhenItIsDone()
    {
        var letters = string.Concat(Enumerable.Range('A', 26).Select(static c => (char)c));
        var moved = 0;
        var picture = _font.Glyphs;
        DeviceFont.GlyphsMoved += font =>
        {
            moved++;
            Assert.True(font.TryGlyph('Z', 402, FontLook.Normal, out _));
        };
        for (var size = 400; size < 403; size++)
            _font.Render(letters[..12], size, FontLook.Normal);
        Assert.Equal(0, moved);
        _font.Render(letters[^12..], 402, FontLook.Normal);
        Assert.Equal(1, moved);
        Assert.Same(picture, _font.Glyphs);
        Assert.False(_font.TryGlyph('A', 400, FontLook.Normal, out _));
    }
}
