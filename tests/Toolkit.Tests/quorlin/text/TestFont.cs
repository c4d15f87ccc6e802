/*
 * Makes small bitmap fonts in memory, so that tests know each measure of them. make and makeSharp
 * pair a picture from draw with an XML description from describe. Both walk through _letters in
 * the same order and move on by WIDTH, which is what makes the x of each char element fit its
 * place in the picture. draw asks distanceTo for each pixel how far it is from the letter's
 * strokes and turns that into alpha.
 */
using System.Globalization;
using System.Text;
using Platform;
using quorlin.text;
using quorlin.textures;

namespace Toolkit.Tests.quorlin.text;

/// <summary>A font of five letters made of lines, each 16 pixels wide and 24 high, 24 pixels apart.</summary>
static class TestFont
{
    public const int SIZE = 32, ADVANCE = 24, LINE_HEIGHT = 38;

    /// <summary>How far around a letter its picture reaches.</summary>
    const int MARGIN = 8;

    const int WIDTH = 16 + 2 * MARGIN, HEIGHT = 24 + 2 * MARGIN;
    /// <summary>
    /// Half the thickness of a stroke: distanceTo subtracts it, so strokes are 5 pixels wide.
    /// </summary>
    const float PEN = 2.5f;

    /// <summary>Lines from corner to corner of a grid of three by three: 0 is the top left one, 8 the bottom right one.</summary>
    static readonly Dictionary<char, string> _letters = new()
    {
        ['H'] = "062835", ['E'] = "06023568", ['A'] = "161835", ['L'] = "0668", ['T'] = "0217",
    };

    /// <summary>
    /// A spread of half a pixel lets alpha change within a single pixel, which gives ordinary
    /// smooth edges.
    /// </summary>
    public static BitmapFont make() => new(draw(spread: 0.5f), describe(""));

    /// <summary>
    /// The alpha falls over 8 pixels to each side of an edge, just as far as the margin reaches, so
    /// it gets down to 0 within the letter's own cell.
    /// </summary>
    public static SdfBitmapFont makeSharp() => new(draw(MARGIN), describe($"renderMode=\"sdf\" outline=\"{MARGIN}\""));

    /// <summary>
    /// info is put into the info element as it is, so it must consist of whole XML attributes or be
    /// empty.
    /// </summary>
    public static string describe(string info)
    {
        var xml = new StringBuilder($"""
            <font><info face="test" size="{SIZE}" {info}/><common lineHeight="{LINE_HEIGHT}" base="30"/>
            <chars count="{_letters.Count + 1}">
            <char id="32" x="0" y="0" width="0" height="0" xoffset="0" yoffset="0" xadvance="12"/>
            """);
        var x = 0;
        foreach (var letter in _letters.Keys)
        {
            // The offsets take the margin back: the letter itself starts 0 to the right and 6
            // down, and 6 + 24 = 30 is the base of the line.
            xml.Append(CultureInfo.InvariantCulture, $"""
                <char id="{(int)letter}" x="{x}" y="0" width="{WIDTH}" height="{HEIGHT}"
                    xoffset="{-MARGIN}" yoffset="{6 - MARGIN}" xadvance="{ADVANCE}"/>
                """);
            x += WIDTH;
        }
        return xml.Append("</chars></font>").ToString();
    }

    /// <param name="spread">Over how many pixels to both sides of an edge the alpha changes.</param>
    static SubTexture draw(float spread)
    {
        var width = WIDTH * _letters.Count;
        var pixels = new Rgba8[width * HEIGHT];
        var left = 0;
        foreach (var lines in _letters.Values)
        {
            for (var i = 0; i < WIDTH * HEIGHT; i++)
            {
                var (x, y) = (i % WIDTH, i / WIDTH);
                // Measures from the pixel's centre, with the letter's top left corner as origin.
                // Rows are stored from the bottom up: y = 0 gives 31.5, which is below the
                // letter's foot at 24.
                var distance = distanceTo(lines, x + 0.5f - MARGIN, HEIGHT - y - 0.5f - MARGIN);
                // Exactly on an edge alpha is 0.5, and it rises inwards, where the distance is
                // negative.
                var alpha = Math.Clamp(0.5f - distance / (2 * spread), 0, 1);
                pixels[y * width + left + x] = new Rgba8(255, 255, 255, (byte)(255 * alpha));
            }
            left += WIDTH;
        }
        return QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(Picture.FromPixels(width, HEIGHT, pixels)));
    }

    static float distanceTo(string lines, float x, float y)
    {
        var nearest = float.MaxValue;
        for (var i = 0; i < lines.Length; i += 2)
        {
            var (from, to) = (corner(lines[i]), corner(lines[i + 1]));
            var (line, point) = (to - from, new Vec2(x, y) - from);
            // Clamping keeps the nearest point on the stroke, so its ends are round. The two
            // corners of a stroke must differ, or this divides zero by zero.
            var along = Math.Clamp((point.X * line.X + point.Y * line.Y) / (line.X * line.X + line.Y * line.Y), 0, 1);
            var rest = point - line * along;
            nearest = MathF.Min(nearest, MathF.Sqrt(rest.X * rest.X + rest.Y * rest.Y));
        }
        return nearest - PEN;
    }

    /// <summary>
    /// For '5' this gives 5 % 3 * 8 = 16 and 5 / 3 * 12 = 12, the middle of the right side.
    /// </summary>
    static Vec2 corner(char digit) => new((digit - '0') % 3 * 8, (digit - '0') / 3 * 12);
}
