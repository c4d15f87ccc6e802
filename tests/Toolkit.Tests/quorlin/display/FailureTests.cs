/*
 * Makes frame handlers, touch handlers and redraws throw, then checks that later touches and
 * redraws still get through and that one fault is reported. A sprite that counts its redraws and
 * can be told to throw serves as the probe. A second kind disturbs the redraw pass from within, by
 * starting a nested rendering and disposing a sprite.
 */
using Platform;
using quorlin.display;
using quorlin.events;
using Xunit;

namespace Toolkit.Tests.quorlin.display;

/// <summary>Whatever fails, the player must still be able to read the error dialog and press its button.</summary>
public class FailureTests : StageTestBase
{
    sealed class Text : Sprite
    {
        public int redraws;
        public bool broken;

        public override void redraw()
        {
            base.redraw();
            // Counted before the throw, so a failed redraw shows as one attempt.
            redraws++;
            if (broken)
                throw new InvalidOperationException("broken on purpose");
        }
    }

    Text addText(bool broken = false)
    {
        var text = new Text { broken = broken };
        _root.addChild(text);
        // Asks for a redraw in the next frame; the tests count whether it comes exactly once.
        text.invalidate();
        return text;
    }

    /// <summary>
    /// Used as a listener for both frame and touch events; being a named method, it can be removed
    /// again.
    /// </summary>
    static void fail(Event @event) => throw new InvalidOperationException("broken on purpose");

    [Theory]
    [InlineData("frame")]
    [InlineData("touch")]
    [InlineData("redraw")]
    public void AFailureLeavesTouchesAndRedrawsAlive(string what)
    {
        add(_root, "picture");
        if (what == "frame")
            _stage.addEventListener(Event.ENTER_FRAME, fail);
        if (what == "touch")
            _stage.addEventListener(TouchEvent.TOUCH, fail);
        var broken = addText(what == "redraw");
        var waiting = addText();
        Host.Point(50, 50, true);
        Host.Step();
        Host.Step();
        Assert.Single(Host.Faults);
        // The broken sprite is not tried a second time in the second step, and the one behind it
        // in line still gets its redraw.
        Assert.Equal((1, 1), (broken.redraws, waiting.redraws));

        // In the frame case the failing listener stays registered, yet no second fault may follow.
        _stage.removeEventListener(TouchEvent.TOUCH, fail);
        var touches = 0;
        _stage.addEventListener(TouchEvent.TOUCH, _ => touches++);
        var later = addText();
        Host.Point(50, 50, false);
        Host.Step();

        Assert.Equal((1, 1), (touches, later.redraws));
        Assert.Single(Host.Faults);
    }

    /// <summary>
    /// From within its own redraw it asks the stage for another rendering and disposes a sprite
    /// that was invalidated before it.
    /// </summary>
    sealed class Nosy(Text other) : Sprite
    {
        public override void redraw()
        {
            base.redraw();
            stage!.onLateUpdate();
            other.dispose();
        }
    }

    [Fact]
    public void ARedrawMayDisposeOthersAndAskForARendering()
    {
        var gone = addText();
        var nosy = new Nosy(gone);
        _root.addChild(nosy);
        nosy.invalidate();
        var next = addText();
        // Redraws at once, and the step must not do it again: that is the single redraw counted
        // for it below.
        gone.forceRedraw();

        Host.Step();
        next.invalidate();
        Host.Step();

        // One redraw for each invalidation of "next": the nested rendering neither repeats nor
        // loses it.
        Assert.Equal((1, 2), (gone.redraws, next.redraws));
        Assert.Empty(Host.Faults);
    }
}
