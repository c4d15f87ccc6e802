/*
 * Checks that a visible text looks the same after its glyphs have moved within the picture that
 * device fonts share. A hidden field first fills much of that picture, then it is disposed and
 * another hidden field with other characters takes its place. Equal PNG bytes before and after
 * show that the visible text follows its glyphs.
 */
using Platform;
using quorlin;
using quorlin.display;
using quorlin.text;
using Xunit;

namespace Toolkit.Tests.quorlin.text;

public sealed class DynamicBitmapFontTests : IDisposable
{
    public void Dispose() => Host.Reset();

    [DrawnFact(letters: "お腹渀")]
    public void TextsStayReadableWhenGlyphsMove()
    {
        Host.Start(HostMode.OffScreen, 480, 320);
        var root = new Sprite();
        _ = new Quorlin(root);
        var old = addHidden(root, 0x4E00);
        add(root, "お腹がすいた");
        Host.Step();
        var before = Renderer.FrameAsPng();

        // Another language's characters take the room of the first ones.
        var moves = 0;
        DeviceFont.GlyphsMoved += _ => moves++;
        // Both the removal and the reset come before the new characters, since two sets of more
        // than half the room each can't stand side by side.
        old.removeFromParent(dispose: true);
        Quorlin.current!.resetDynamicFont();
        addHidden(root, 0x6E00);
        Host.Step();
        Assert.Equal(1, moves);
        Assert.Equal(before, Renderer.FrameAsPng());
    }

    /// <summary>Characters for more than half of the picture that holds all glyphs.</summary>
    static TextField addHidden(Sprite root, int first)
    {
        // The ranges 0x4E00 to 0x53DB and 0x6E00 to 0x73DB don't overlap, so the second field
        // needs only new glyphs.
        var field = add(root, string.Concat(Enumerable.Range(first, 1500).Select(static c => (char)c)));
        field.visible = false;
        return field;
    }

    static TextField add(Sprite root, string text)
    {
        var field = new TextField(200, 60, text, "FallbackFont", 24, 0xFFFFFF);
        root.addChild(field);
        return field;
    }
}
