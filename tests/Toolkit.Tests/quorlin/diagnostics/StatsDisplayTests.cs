/*
 * Shows the statistics panel in a corner of the stage and takes it away again, checking its text,
 * its position and that it leaves neither a child nor a juggler entry behind.
 */
using Platform;
using quorlin;
using quorlin.display;
using quorlin.text;
using SkiaSharp;
using Toolkit.Tests.quorlin.display;
using Toolkit.Tests.quorlin.text;
using Xunit;

namespace Toolkit.Tests.quorlin.diagnostics;

public sealed class StatsDisplayTests : StageTestBase
{
    [Fact]
    public void ShowsFramesInItsCorner()
    {
        var files = new MemoryShippedFiles();
        files.Add("Embed/quorlinLibs/fonts/mini.fnt", TestFont.describe(""));
        using var picture = new SKBitmap(160, 40);
        files.Add("Embed/quorlinLibs/fonts/mini.png", picture.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        // The panel's font and its picture must be in place before showStatsAt is called.
        Host.Shipped = files;

        (_stage.stageWidth, _stage.stageHeight) = (800, 600);
        Quorlin.current!.showStatsAt("right", "bottom", 2);
        // At 60 frames a second, 31 steps are just over half a second.
        for (var i = 0; i < 31; i++)
            Host.Step();
        var stats = (DisplayObjectContainer)_stage.getChildAt(-1);
        Assert.StartsWith("FPS: 60\nHEAP: ", ((TextField)stats.getChildAt(1)).text);
        // At scale 2 the panel takes 100 by 66, so these coordinates put it flush with the right
        // and bottom edges.
        Assert.Equal((800 - 100, 600 - 66), (stats.x, stats.y));

        Quorlin.current.showStats = false;
        Assert.Equal((1, 0), (_stage.numChildren, Quorlin.current.juggler.activeCount));
        Assert.Empty(Host.Faults);
    }
}
