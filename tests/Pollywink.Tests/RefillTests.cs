using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using Platform;
using SkiaSharp;
using Xunit;

namespace Pollywink.Tests;

public class RefillTests
{
    /// <summary>New stones come from above the board, where nobody may see them.</summary>
    [DrawnFact]
    public void NewStonesAppearFromBehindTheFrame()
    {
        using var level = new ShownLevel("""
            BGYPG
            GYPBY
            YPBGP
            BGYPG
            RRBRY
            0,0 dropArrow 1
            1,0 dropArrow 1
            2,0 dropArrow 1
            3,0 dropArrow 1
            4,0 dropArrow 1
            """, mode: HostMode.OffScreen, size: 0.5f);
        var rest = above(level);
        level.drag(3, 4, Direction.LEFT);
        for (var frame = 0; !level.events.Exists(static found => found.type == GameEvent.MOVE_END); frame++)
        {
            Assert.True(frame < 2000);
            level.step();
            if (frame % 3 == 0) Assert.True(rest.AsSpan().SequenceEqual(above(level)), $"Changed in frame {frame}");
        }
        Assert.Empty(Host.Faults);
        Assert.DoesNotContain('.', level.rows);
        foreach (var stone in level.all())
        {
            var view = level.get<StoneLayer>().getStoneWrapper(stone)!;
            var (x, y) = CellsLayer.center(stone.posX, stone.posY);
            Assert.Equal(x, view.x, 0.01);
            Assert.Equal(y, view.y, 0.01);
        }
    }

    /// <summary>The pixels of a row of cells above the board.</summary>
    static byte[] above(ShownLevel level)
    {
        var (left, top) = level.at(0, -1);
        var (right, _) = level.at(4, 0);
        using var picture = SKBitmap.Decode(level.picture);
        using var strip = new SKBitmap();
        Assert.True(picture.ExtractSubset(strip, new SKRectI((int)left - 16, (int)top - 16, (int)right + 16, (int)top + 16)));
        using var copy = strip.Copy();
        return copy.Bytes;
    }
}
