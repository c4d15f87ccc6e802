using pellatrove.graphics.layers;
using Xunit;

namespace Pollywink.Tests.graphics.layers;

public class PollywinkFieldBorderTests
{
    const float THICKNESS = 24;

    /// <summary>Lines are counted by what corners leave of them.</summary>
    [Theory]
    [InlineData("###/#?#/###", 4, 0, "16 16 16 16")]
    [InlineData("####/#??#/#?##/####", 5, 1, "8 8 16 16 40 40 40 40")]
    [InlineData("#####/#???#/#?#?#/#???#/#####", 4, 4, "0 0 0 0 40 40 40 40 40 40 40 40 64 64 64 64")]
    [InlineData("####/#?##/##?#/####", 6, 2, "8 8 8 8 16 16 16 16")]
    public void CornersTakeTheirPartOfTheLines(string board, int outer, int inner, string lines)
    {
        using var level = new ShownLevel(board.Replace('/', '\n'));
        var pieces = level.get<FieldBorder>().drawConfig;

        Assert.Equal(outer, pieces.Count(piece => piece.key == FieldBorder.OUT));
        Assert.Equal(inner, pieces.Count(piece => piece.key == FieldBorder.IN));
        Assert.Equal(lines, string.Join(' ', pieces.Where(piece => piece.key == FieldBorder.LINE)
            .Select(piece => MathF.Round(piece.clippedDrawRect.width * piece.clippedDrawRect.height / THICKNESS)).Order()));
    }

    /// <summary>The window passes most rows in the middle of a frame, and some by a hair.</summary>
    [Fact]
    public void TheWindowsFrameStaysAtItsEdgeWhereARowBegins()
    {
        using var level = new ShownLevel(string.Join('\n', Enumerable.Repeat("???", 11)));
        level.field.activeArea.setTo(0, 2, 3, 10);
        Assert.Equal(heightAt(2), heightAt(2.0000005f), 0.1f);

        float heightAt(float row)
        {
            var border = level.get<FieldBorder>();
            border.layerFront.y = -row * CellsLayer.CELL_SIZE;
            border.populate();
            var drawn = border.layerFront.getChildAt(0)!;
            return drawn.getBounds(drawn).height;
        }
    }
}
