using pellatrove.game;
using pellatrove.game.stonesComponents;
using pellatrove.graphics;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers.motion;
using pollywink.graphics.gfx;
using pollywink.graphics.layers;

namespace pollywink.graphics;

/// <summary>What draws the stones of this game.</summary>
public class PollywinkStoneViewClassMap : StoneViewClassMap
{
    public override Dictionary<StoneType, Type> classMap { get; } = new()
    {
        [StoneType.RED] = typeof(SimpleStoneGfx),
        [StoneType.BLUE] = typeof(SimpleStoneGfx),
        [StoneType.GREEN] = typeof(SimpleStoneGfx),
        [StoneType.YELLOW] = typeof(SimpleStoneGfx),
        [StoneType.ORANGE] = typeof(SimpleStoneGfx),
        [StoneType.PURPLE] = typeof(SimpleStoneGfx),
        [StoneType.PINK] = typeof(SimpleStoneGfx),
        [StoneType.WATER] = typeof(WaterGfx),
        [StoneType.PLATE] = typeof(PlateGfx),
        [StoneType.SUPER] = typeof(SuperGfx),
        [StoneType.ICE_CREAM] = typeof(IceCreamGfx),
        [StoneType.SWIRL] = typeof(SwirlGfx),
        [StoneType.MILK] = typeof(MilkGfx),
        [StoneType.RUNE_BALL] = typeof(RuneGfx),
        [StoneType.RUNE_CLAW] = typeof(RuneGfx),
        [StoneType.RUNE_PAW] = typeof(RuneGfx),
        [StoneType.RUNE_EYE] = typeof(RuneGfx),
        [StoneType.FISH] = typeof(FishGfx),
        [StoneType.CHEST] = typeof(ChestGfx),
        [StoneType.SWIPE] = typeof(SwipeGfx),
        [StoneType.HORN] = typeof(HornGfx),
        [StoneType.LOCK] = typeof(LockGfx),
        [StoneType.CRAFT] = typeof(CraftGfx),
        [StoneType.BLOCKER_MOVED] = typeof(CraftGfx),
        [StoneType.GLASS] = typeof(GlassGfx),
        [StoneType.EMPTY_NET] = typeof(EmptyNetGfx),
        [StoneType.INKWELL] = typeof(InkwellGfx),
        [StoneType.MOTION] = typeof(PollywinkMotionGfx),
        [StoneType.GHOST] = typeof(GhostGfx),
        [StoneType.FLOWER] = typeof(FlowerGfx),
        [StoneType.PLATFORM_BTN] = typeof(PlatformBtnGfx),
        [StoneType.PLATFORM_LEVER] = typeof(PlatformLeverGfx),
        [StoneType.EMPTY_COLUMN] = typeof(EmptyColumnGfx),
    };

    public override Dictionary<int, Type> classMotionMap { get; } = new()
    {
        [MotionData.TYPE_FINISH] = typeof(PollywinkMotionFinishView),
        [MotionData.TYPE_PORTAL_IN] = typeof(PollywinkMotionPortalInView),
        [MotionData.TYPE_PORTAL_OUT] = typeof(MotionPortalOutView),
    };
}
