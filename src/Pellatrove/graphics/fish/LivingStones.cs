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
public class WaterAnimations : FieldAnimations
{
    public const int DELAY = 7;

    protected override IStoneSelector condition => StoneSelector.WATER_ACTIVE_IDLE;
    public override float getDelay() => DELAY;
}

/// <summary>Lets flowers nod.</summary>
public class FlowerAnimations : FieldAnimations
{
    public const int DELAY = 5;

    protected override IStoneSelector condition => StoneSelector.FLOWER_STONES;
    public override float getDelay() => DELAY;
    public override bool availablePlay(GameStone stone, StoneWrapper wrapper) => stone.flowerColors is { created: true };
}

/// <summary>Lets runes glow.</summary>
public class RuneAnimations : FieldAnimations
{
    public const int DELAY = 5;

    protected override IStoneSelector condition => StoneSelector.RUNE;
    public override float getDelay() => DELAY;
}

/// <summary>Lets what grows from level to level stir.</summary>
public class CraftAnimations : FieldAnimations
{
    public const int DELAY_CRAFT = 4;

    protected override IStoneSelector condition => StoneSelector.CRAFT;
    public override float getDelay() => DELAY_CRAFT;
}

/// <summary>Lets stones with energy crackle.</summary>
public class EnergyAnimations : FieldAnimations
{
    public const int DELAY_CRAFT = 4;

    protected override IStoneSelector condition => StoneSelector.ENERGY_STONES;
    public override float getDelay() => DELAY_CRAFT;
    public override void playView(StoneWrapper wrapper) => play(wrapper, "_idle");
}

/// <summary>Lets climbing stones stretch.</summary>
public class ClimbAnimations : FieldAnimations
{
    public const int DELAY_CRAFT = 4;

    protected override IStoneSelector condition => StoneSelector.CLIMB_STONE;
    public override float getDelay() => DELAY_CRAFT;
    public override void playView(StoneWrapper wrapper) => play(wrapper, "_active");
}

/// <summary>Lets swirls look around.</summary>
public class SwirlAnimations : FieldAnimations
{
    public const int DELAY_START = 10;

    protected override IStoneSelector condition => StoneSelector.SWIRL_STONE;
    public override float getDelay() => DELAY_START;

    public override bool availablePlay(GameStone stone, StoneWrapper wrapper) =>
        stone.getBlockersLevel() == 0 && wrapper.stoneType == StoneType.SWIRL;

    public override void playView(StoneWrapper wrapper) => play(wrapper, SwirlGfx.ACTIVE_ANIM_NAME);
}

/// <summary>Lets square stones move while no hint points at them.</summary>
public class SquareAnimations : FieldAnimations
{
    public const int DELAY = 4;

    [Injected] protected HintsLayer _hintsLayer;

    protected override IStoneSelector condition => StoneSelector.SQUARE_STONE;
    public override float getDelay() => DELAY;
    public override bool availablePlay(GameStone stone, StoneWrapper wrapper) => _field.active && !_hintsLayer.isShowed(stone);
    public override void playView(StoneWrapper wrapper) => play(wrapper, "_active");
}

/// <summary>Lets super stones move while no hint points at them.</summary>
public class SuperStoneAnimations : FieldAnimations
{
    public const int DELAY = 3;

    [Injected] protected HintsLayer _hintsLayer;

    protected override IStoneSelector condition => StoneSelector.SUPER_STONE;
    public override float getDelay() => DELAY;
    public override bool availablePlay(GameStone stone, StoneWrapper wrapper) => !_hintsLayer.isShowed(stone);
    public override void playView(StoneWrapper wrapper) => play(wrapper, "Active");
}

/// <summary>Lets sand trickle.</summary>
public class SandAnimations : FieldAnimations
{
    public const int DELAY = 5;

    protected override IStoneSelector condition => StoneSelector.SAND_ACTIVE_IDLE;
    public override float getDelay() => DELAY;
    public override void playView(StoneWrapper wrapper) => wrapper.playBlockersActiveAnimation(StoneBlockerGfx.STONE_BLOCKER_SAND);
}

/// <summary>Lets the exits of climbing stones swing.</summary>
public class ClimbOutAnimations : FieldAnimations
{
    [Injected] protected ClimbOutLayer _climbOutLayer;

    protected override IStoneSelector condition => StoneSelector.CLIMB_OUT_VISISIBLE;

    public override void playEffect()
    {
        foreach (var stone in _selected)
        {
            _climbOutLayer.play(stone.posX, stone.posY);
            _stonesUses.Add(stone);
        }
    }
}
