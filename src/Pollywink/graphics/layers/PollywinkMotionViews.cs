using pellatrove.game;
using pellatrove.graphics.layers.motion;

namespace pollywink.graphics.layers;

/// <summary>A mouse hole; while it is closed, the number of its keys hangs at its lock.</summary>
public class PollywinkMotionPortalInView : MotionPortalInView
{
    protected override void createTextFied() => addNumber(20, 0xFFFFFF, 24, 26);
}

/// <summary>A piece of cheese, at which mice arrive from all sides.</summary>
public class PollywinkMotionFinishView : MotionFinishView
{
    public override float finishEffect(Direction direction) =>
        createView($"motion_finish_{direction.name.ToLowerInvariant()}_effect{_typePostfix}", loop: false);
}
