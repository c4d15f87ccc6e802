/*
 * Tests TextField on a stage, mostly through what Host.Listing says is drawn and through the
 * field's own measures. The constructor registers a plain and a sharp font under the names that
 * add passes on. add makes a field of 200 by 100 and runs one frame, so each test starts with a
 * text that has been laid out. Changes after that show only once a frame has passed, unless a
 * property or forceRedraw lays the text out at once.
 */
using Platform;
using quorlin.text;
using Toolkit.Tests.quorlin.display;
using vantex.errors;
using Xunit;

namespace Toolkit.Tests.quorlin.text;

public sealed class TextFieldTests : StageTestBase
{
    public TextFieldTests()
    {
        TextField.registerBitmapFont(TestFont.make(), "plain");
        TextField.registerBitmapFont(TestFont.makeSharp(), "sharp");
    }

    [LettersFact("A")]
    public void ATextThatItsFontLacksIsShownInTheComputersFont()
    {
        var field = add("HEAT");
        Assert.Contains("| Picture ", Host.Listing());
        // The font has no exclamation mark, and one missing character is enough to move the whole
        // text to the computer's font. Going back to "HEAT" must bring the bitmap font back.
        field.text = "HEAT!";
        Host.Step();
        Assert.Contains("| DeviceText ", Host.Listing());
        field.text = null;
        Host.Step();
        Assert.StartsWith("0 ", Host.Listing());
        Assert.Equal("", field.text);
        field.text = "HEAT";
        Host.Step();
        Assert.Contains("| Picture ", Host.Listing());
    }

    /// <summary>
    /// "HEAT" measures 104 by 40: three advances of 24 and a last glyph picture of 32, which is 40
    /// high. Only the sides that autoSize names shrink to this; the others keep 200 or 100.
    /// </summary>
    [Theory]
    [InlineData("none", 200, 100)]
    [InlineData("horizontal", 104, 100)]
    [InlineData("vertical", 200, 40)]
    [InlineData("bothDirections", 104, 40)]
    public void SidesFollowTheText(string autoSize, float width, float height)
    {
        var field = add("HEAT");
        (field.autoSize, field.scaleX) = (autoSize, 2);

        // Asking is enough: no frame has passed.
        Assert.Equal((2 * width, height), (field.width, field.height));
        // The field's scale of 2 doesn't enter here, as textBounds is in the field's own
        // coordinates.
        Assert.Equal((104, 40), (field.textBounds.width, field.textBounds.height));
    }

    [Fact]
    public void TheOriginCanBeTheMiddle()
    {
        var field = add("HEAT");
        (field.x, field.y, field.scaleY) = (300, 200, 2);
        // The pivot becomes (100, 100) in the box of 200 by 100. With scaleY = 2 the box then
        // reaches from 200 to 400 across and from 0 to 200 down.
        field.alignPivot("center", "bottom");
        var bounds = field.bounds;
        Assert.Equal((200, 0, 200, 200), (bounds.x, bounds.y, bounds.width, bounds.height));
        // Leading moves nothing in a single line, so the letters must still stand in the middle: x
        // = 200 + 52 - 8 = 244 and y = 2 * (31 - 2) = 58.
        field.leading = 1;
        Host.Step();

        // The letters' picture is 104 wide and 40 high.
        Assert.Contains("244,58 348,58 348,138 244,138", Host.Listing());
    }

    [Fact]
    public void AStyleThatComesLateIsSeen()
    {
        var field = add("HEAT", "sharp");
        var plain = field.mRenderer.Paint;
        field.style = new TextStyle { type = TextStyle.STYLE_GLOW, blur = 100 };
        Host.Step();
        Assert.NotSame(plain, field.mRenderer.Paint);

        // Glowing letters stand a third of the widest outline further apart.
        Assert.Equal(104 + 3 * 8f / 3, field.textBounds.width, 3);
    }

    /// <summary>A dialog that opens may have been larger for a moment in which its texts were laid out.</summary>
    [Fact]
    public void EdgesAreSharpAtTheSizeThatIsSeen()
    {
        var field = add("HEAT", "sharp");
        (_root.scaleX, field.text) = (3, "HAT");
        // Lays the new text out while the root is three times as large, before any frame is drawn.
        field.forceRedraw();
        Assert.Equal(3, field.mSdfHelper.mLastScale);

        _root.scaleX = 1;
        // The text is unchanged now, so only drawing the frame can bring the new scale in.
        Host.Step();
        Assert.Equal(1, field.mSdfHelper.mLastScale);
    }

    [Fact]
    public void UnknownNamesAreRefused()
    {
        var field = add("HEAT");
        Assert.Equal("Invalid horizontal align: top", Assert.Throws<ArgumentError>(() => field.hAlign = "top").Message);
        Assert.Equal("Bitmap font not registered: none", Assert.Throws<Error>(() => field.fontName = "none").Message);
        TextField.unregisterBitmapFont("plain");
        Assert.Throws<Error>(() => field.fontName = "plain");

        // What was written last stays to be seen.
        field.text = "HAT";
        Host.Step();
        // 104 is still the width of "HEAT"; "HAT" would measure 2 * 24 + 32 = 80.
        Assert.Equal(104, field.textBounds.width);
        Assert.Empty(Host.Faults);
    }

    TextField add(string text, string font = "plain")
    {
        var field = new TextField(200, 100, text, font, TestFont.SIZE, 0xFF8000);
        _root.addChild(field);
        Host.Step();
        return field;
    }
}
