/*
 * Fills a sprite with texts in a plain and a sharp bitmap font, to be drawn and compared as a
 * picture. fill registers both fonts first, because add names them when it makes a field. add puts
 * a coloured box and the field into the parent and returns the field, which fill then aligns,
 * turns, fades or styles.
 */
using Platform;
using quorlin.display;
using quorlin.text;
using Toolkit.Tests.quorlin.text;
using vantex.geom;

namespace Toolkit.Tests.quorlin.pictures;

/// <summary>Texts in the game's own kinds of fonts, with all their styles.</summary>
static class TextScene
{
    public static void fill(Sprite root)
    {
        TextField.registerBitmapFont(TestFont.make(), "plain");
        TextField.registerBitmapFont(TestFont.makeSharp(), "sharp");

        // The box that each text is laid out in is seen behind it.
        add(root, 10, 10, 150, 90, "HEAL THE HEEL", "plain", 24).hAlign = "right";
        // At size 60 a letter advances 24 * 60 / 32 = 45 pixels and a line is 71 high, so the
        // seven letters can't fit into 100 by 90 without shrinking.
        add(root, 170, 10, 100, 90, "ALL HALE", "plain", 60).autoScale = true;
        var turned = add(root, 330, 30, 120, 40, "HALT", "sharp", 30);
        turned.rotation = 0.4f;

        add(root, 10, 110, 220, 50, "HEALTH", "sharp", 40).style = new TextStyle { type = "glow", blur = 8, color = 0x603010 };
        var faded = add(root, 240, 110, 220, 50, "HEALTH", "sharp", 40);
        faded.style = new TextStyle { type = "dropShadow", blur = 3, strength = 300, x = 3, y = 4, color = 0x000000 };
        faded.alpha = 0.6f;

        // It grows only after it was laid out.
        var large = new Sprite { x = 10, y = 170 };
        root.addChild(large);
        add(large, 0, 0, 52, 35, "LE", "sharp", 29).style = new TextStyle { type = "glow", blur = 4, color = 0xC02020 };
        // This frame lays the text out at scale 1; without it the first layout would already see
        // the scale of 4.
        Host.Step();
        large.scaleX = large.scaleY = 4;

        // The clip starts 10 pixels inside the box of 150 by 40 and is 100 by 20, so it cuts the
        // box on all four sides.
        var clipped = new Sprite { x = 240, y = 180, clipRect = new Rectangle(10, 10, 100, 20) };
        root.addChild(clipped);
        add(clipped, 0, 0, 150, 40, "HATE", "sharp", 33);
        add(root, 240, 230, 150, 80, "THE\nLATE", "sharp", 28).leading = -6;
    }

    /// <summary>
    /// The box is added first, so it lies behind the text. It is a sibling of the field and not its
    /// parent, so turning or fading the field leaves it as it was.
    /// </summary>
    public static TextField add(Sprite parent, float x, float y, int width, int height, string text, string font, float size)
    {
        var field = new TextField(width, height, text, font, size, 0xFFF0C0) { x = x, y = y };
        parent.addChild(new Quad(width, height, 0x305070) { x = x, y = y });
        parent.addChild(field);
        return field;
    }
}
