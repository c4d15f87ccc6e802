using pellatrove.game.stonesComponents;

namespace pellatrove.graphics.gfx;

/// <summary>The button that sets a platform going.</summary>
[NotBuiltYet]
public class PlatformBtnGfx : ArmatureGfx
{
    public virtual PlatformTriggerData? platformTrigger { get; set; }
}
