using pellatrove.game.stonesComponents;

namespace pellatrove.graphics.gfx;

/// <summary>A chest that drops stones when it opens.</summary>
[NotBuiltYet]
public class ChestGfx : ArmatureMultilevelGfx
{
    public virtual void setChestData(ChestData? chestData)
    {
    }
}
