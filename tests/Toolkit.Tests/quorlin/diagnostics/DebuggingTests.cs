/*
 * Checks the diagnostic aids against a stepped headless stage: the debugger component on a display
 * object's node, the frame counter, the black quads beside the stage, and place measurements. Most
 * of the tests change the scene, step the host or call a resize, and read back fields, texts or
 * the host's drawing list.
 */
using Platform;
using quorlin;
using quorlin.diagnostics;
using quorlin.display;
using quorlin.platform;
using quorlin.text;
using Toolkit.Tests.quorlin.display;
using Xunit;

namespace Toolkit.Tests.quorlin.diagnostics;

public sealed class DebuggingTests : StageTestBase
{
    [Fact]
    public void ANodeTellsTheStateOfItsDisplay()
    {
        // A static switch, turned back off in the finally block so that other tests do not run
        // with it.
        DisplayObject.DEBUG = true;
        try
        {
            var group = new Sprite { x = 100, alpha = 0.5f };
            _root.addChild(group);
            var quad = add(group, "quad", 10, 20, 30, 40);
            (quad.alpha, quad.touchable) = (0.5f, false);
            var state = quad.sceneNode.Get<DisplayObjectDebugger>()!;
            Host.Step();
            // The quad's own 0.5 times the group's 0.5 gives the real alpha of 0.25.
            Assert.Equal((quad.drawIndex, 0.5f, 0.25f, false), (state.drawIndex, state.alpha, state.realAlpha, state.touchable));
            Assert.Equal("Rectangle(10,20 30x40)", state.bounds.toString());

            // Bounds are in the parent's space until now; stage space adds the group's x of 100.
            state.stageBounds = true;
            Host.Step();
            Assert.Equal("Rectangle(110,20 30x40)", state.bounds.toString());
            // The quad's own space wins although stageBounds is still set, so x falls to 0.
            state.thisBounds = true;
            Host.Step();
            Assert.Equal((30, 40, 0), (state.bounds.width, state.bounds.height, state.bounds.x));
        }
        finally
        {
            DisplayObject.DEBUG = false;
        }
    }

    [Fact]
    public void FramesPerSecondAreShownWhileWanted()
    {
        var node = new Node("fps");
        node.Add<FPSDisplay>();
        for (var i = 0; i < 100; i++)
            Host.Step(0.05f);
        // Frames of 0.05 s make 20 a second. Index -1 is the last child, where the counter was
        // added.
        Assert.Equal("20", ((TextField)_stage.getChildAt(-1)).text);

        node.Remove();
        Assert.Equal(1, _stage.numChildren);
    }

    [Fact]
    public void BlackCoversWhatLiesBesideTheStage()
    {
        (_stage.stageWidth, _stage.stageHeight) = (800, 600);
        Quorlin.current!.initBlackQuads();
        // With the stage at 800 by 600 there is nothing beside it, so nothing is drawn.
        Assert.StartsWith("0 ", Host.Listing());

        (_stage.stageWidth, _stage.stageHeight) = (400, 300);
        Quorlin.current.resizeClipQuads();
        var black = Host.Listing().Split('\n').Where(static line => line.StartsWith("clip ")).Select(static line => line.Split(" | ")[^1]);
        // The first quad covers everything right of x = 400 and starts one stage height above the
        // top. The second covers what is left below y = 300.
        Assert.Equal(["400,-300 800,-300 800,600 400,600", "0,300 400,300 400,600 0,600"], black);
    }

    [Fact]
    public void PlacesAreMeasured()
    {
        Node parent = new("parent") { Place = new Vec3(10, 0) }, child = new("child") { Place = new Vec3(0, 5) };
        child.Attach(parent);
        // The expected (22, 9) is the sum of two results: the point placed by the child within its
        // parent, (11, 7), and the same point placed by the parent alone, (11, 2).
        Assert.Equal(new Vec2(10 + 1 + 10 + 1, 5 + 2 + 2), child.LocalTransformPoint(new Vec2(1, 2)));
        Assert.Equal("Rectangle(0,0 800x600)", GetSaveBounds.GetSafeArea().toString());
    }
}
