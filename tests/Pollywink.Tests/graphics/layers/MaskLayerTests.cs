using Platform;
using Xunit;

namespace Pollywink.Tests.graphics.layers;

public class MaskLayerTests
{
    /// <summary>The background is cut into tiles. Together with the cells, they leave no gap: not at holes, teleports and platforms, and not at the sides.</summary>
    [DrawnFact]
    public void NothingIsSeenBehindTheBackground()
    {
        using var level = new ShownLevel("""
            BG#PG
            #YPB#
            YP#GP
            BGYPG
            RRBRY
            2,0 teleportIn 1
            2,2 teleportOut 1
            0,3 platformData {"typeActivation":1,"speed":1,"typeMove":2,"path":[{"x":0,"y":1}],"period":[1]}
            """, mode: HostMode.OffScreen, size: 0.5f);
        level.wait(1);
        var picture = level.picture;
        Eye.Back = new Rgba(1, 0, 0, 1);
        Renderer.DrawFrame();
        Assert.Equal(picture, level.picture);
        Assert.Empty(Host.Faults);
    }
}
