using injection;
using pellatrove.game;
using pellatrove.game.selector;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;

namespace pellatrove.graphics.fish;

// Each kind with its stones, the seconds from one time to the next, and its way to move.

/// <summary>Lets the marks of a goal's items swing.</summary>
public class MarkAnimations : FieldAnimations
{
    public override bool availablePlay(GameStone stone, StoneWrapper wrapper) => !stone.isAmber;
}

/// <summary>Lets water ripple.</summary>
public class WaterAnimations() : FieldAnimations(StoneSelector.WATER_ACTIVE_IDLE, DELAY)
{
    public const int DELAY = 7;
}

/// <summary>Lets flowers nod.</summary>
public class FlowerAnimations() : FieldAnimations(StoneSelector.FLOWER_STONES, DELAY)
{
    public const int DELAY = 5;

    public override bool availablePlay(GameStone stone, StoneWrapper wrapper) => stone.flowerColors is { created: true };
}

/// <summary>Lets runes glow.</summary>
public class RuneAnimations() : FieldAnimations(StoneSelector.RUNE, DELAY)
{
    public const int DELAY = 5;
}

/// <summary>Lets what grows from level to level stir.</summary>
public class CraftAnimations() : FieldAnimations(StoneSelector.CRAFT, DELAY_CRAFT)
{
    public const int DELAY_CRAFT = 4;
}

/// <summary>Lets stones with energy crackle.</summary>
public class EnergyAnimations() : FieldAnimations(StoneSelector.ENERGY_STONES, DELAY_CRAFT)
{
    public const int DELAY_CRAFT = 4;

    public override void playView(StoneWrapper wrapper) => play(wrapper, "_idle");
}

/// <summary>Lets climbing stones stretch.</summary>
public class ClimbAnimations() : FieldAnimations(StoneSelector.CLIMB_STONE, DELAY_CRAFT)
{
    public const int DELAY_CRAFT = 4;

    public override void playView(StoneWrapper wrapper) => play(wrapper, "_active");
}

/// <summary>Lets swirls look around.</summary>
public class SwirlAnimations() : FieldAnimations(StoneSelector.SWIRL_STONE, DELAY_START)
{
    public const int DELAY_START = 10;

    public override bool availablePlay(GameStone stone, StoneWrapper wrapper) =>
        stone.getBlockersLevel() == 0 && wrapper.stoneType == StoneType.SWIRL;

    public override void playView(StoneWrapper wrapper) => play(wrapper, SwirlGfx.ACTIVE_ANIM_NAME);
}

/// <summary>Lets square stones move while no hint points at them.</summary>
public class SquareAnimations() : FieldAnimations(StoneSelector.SQUARE_STONE, DELAY)
{
    public const int DELAY = 4;

    [Injected] protected HintsLayer _hintsLayer;

    public override bool availablePlay(GameStone stone, StoneWrapper wrapper) => _field.active && !_hintsLayer.isShowed(stone);
    public override void playView(StoneWrapper wrapper) => play(wrapper, "_active");
}

/// <summary>Lets super stones move while no hint points at them.</summary>
public class SuperStoneAnimations() : FieldAnimations(StoneSelector.SUPER_STONE, DELAY)
{
    public const int DELAY = 3;

    [Injected] protected HintsLayer _hintsLayer;

    public override bool availablePlay(GameStone stone, StoneWrapper wrapper) => !_hintsLayer.isShowed(stone);
    public override void playView(StoneWrapper wrapper) => play(wrapper, "Active");
}

/// <summary>Lets sand trickle.</summary>
public class SandAnimations() : FieldAnimations(StoneSelector.SAND_ACTIVE_IDLE, DELAY)
{
    public const int DELAY = 5;

    public override void playView(StoneWrapper wrapper) => wrapper.playBlockersActiveAnimation(StoneBlockerGfx.STONE_BLOCKER_SAND);
}

/// <summary>Lets the exits of climbing stones swing.</summary>
public class ClimbOutAnimations() : FieldAnimations(StoneSelector.CLIMB_OUT_VISISIBLE)
{
    [Injected] protected ClimbOutLayer _climbOutLayer;

    public override void playEffect()
    {
        foreach (var stone in _selected)
        {
            _climbOutLayer.play(stone.posX, stone.posY);
            _stonesUses.Add(stone);
        }
    }
}
