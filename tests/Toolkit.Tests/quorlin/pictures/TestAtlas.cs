/*
 * Builds a texture atlas from a drawing in letters and an XML description, so that tests need no
 * picture file. make has draw turn DRAWING into pixels, wraps them as a texture and lets
 * TextureAtlas cut it up by DESCRIPTION. The two constants belong together: a change to the
 * drawing's layout or to DOT needs new coordinates in the description.
 */
using Platform;
using quorlin.textures;

namespace Toolkit.Tests.quorlin.pictures;

/// <summary>A small atlas: a letter whose sides can't be mistaken, the same letter stored turned, and a panel.</summary>
static class TestAtlas
{
    /// <summary>Pixels for each letter of the drawing.</summary>
    const int DOT = 4;

    const string DRAWING = """
        oooooooo oooooooo
        o####ooo oo#####o
        o#oooooo oooo#o#o
        o###oooo oooo#o#o
        o#oooooo oooooo#o
        o#oooooo oooooooo
        oooooooo oooooooo
        oooooooo oooooooo
        ........ ........
        rrkkkkgg oooooooo
        rrkkkkgg o######o
        kkwwwwkk o#....#o
        kkwwwwkk o#....#o
        kkwwwwkk o#....#o
        kkwwwwkk o#....#o
        bbkkkkyy o######o
        bbkkkkyy oooooooo
        """;

    /// <summary>
    /// The second column and row start at 9 letters * 4 = 36. The frame of "ring" is 40 by 50
    /// around 32 by 32 pixels, which leaves 2 at the left, 4 at the top, 6 at the right and 14 at
    /// the bottom.
    /// </summary>
    const string DESCRIPTION = """
        <?xml version="1.0"?>
        <!DOCTYPE TextureAtlas SYSTEM "nowhere.dtd">
        <TextureAtlas imagePath="test.png">
          <!-- Four pixels for each letter of the drawing. -->
          <SubTexture name="letter" x="0" y="0" width="32" height="32"/>
          <SubTexture name="turned" x="36" y="0" width="32" height="32" rotated="true"/>
          <SubTexture name="panel" x="0" y="36" width="32" height="32" frameWidth="0"/>
          <SubTexture name="ring" x="36" y="36" width="32" height="32" frameX="-2" frameY="-4" frameWidth="40" frameHeight="50"/>
        </TextureAtlas>
        """;

    /// <summary>
    /// Each letter of the drawing needs an entry, or draw throws KeyNotFoundException.
    /// </summary>
    static readonly Dictionary<char, Rgba8> _colours = new()
    {
        ['.'] = default,
        [' '] = default,
        ['o'] = new(255, 160, 40),
        ['#'] = new(90, 30, 10),
        ['k'] = new(60, 60, 70),
        ['w'] = new(230, 230, 220),
        ['r'] = new(220, 40, 40),
        ['g'] = new(40, 180, 60),
        ['b'] = new(50, 80, 230),
        ['y'] = new(250, 220, 40),
    };

    public static TextureAtlas make() =>
        new(QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(draw(DRAWING))), DESCRIPTION);

    static Picture draw(string drawing)
    {
        // Trimming drops the carriage return that a checkout may add to each line; it would also
        // eat a blank at either end of a row, so transparent ends are drawn as dots.
        var rows = drawing.Split('\n', StringSplitOptions.TrimEntries);
        var (width, height) = (rows[0].Length * DOT, rows.Length * DOT);
        var pixels = new Rgba8[width * height];
        // The first pixels come from the last row, since the picture is filled from the bottom up.
        // With a width of 68, i = 272 gives 272 / 68 / 4 = 1 and so rows[^2], the second row from
        // below.
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = _colours[rows[^(i / width / DOT + 1)][i % width / DOT]];
        return Picture.FromPixels(width, height, pixels);
    }
}
