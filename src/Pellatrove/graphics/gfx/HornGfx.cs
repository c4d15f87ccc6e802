using corvant;
using corvant.data;
using pellatrove.misc;
using rigwell.events;

namespace pellatrove.graphics.gfx;

/// <summary>A horn, which blows bonus stones away.</summary>
public class HornGfx() : BlockerGfx("horn")
{
    /// <summary>By level.</summary>
    public static readonly string?[] GRAPHICS_NAME = [null, "ruporLvl1", "ruporLvl2", "ruporLvl3"];

    public const string ANIMATION_NAME_PREFIX = "ruporLvl";
    public const string ANIMATION_NAME_POSTFIX = "Destroy";
    public const string BLOW_NAME_POSTFIX = "Blow";
    public const string BREATH_NAME_POSTFIX = "Breath";

    /// <summary>Seconds in which it turns round.</summary>
    const float TURN = 0.25f;

    public override string? graphicsName => _level >= 0 && _level < GRAPHICS_NAME.Length ? GRAPHICS_NAME[_level] : null;
    public override string? explodeName => $"{ANIMATION_NAME_PREFIX}{_level}{ANIMATION_NAME_POSTFIX}";

    /// <summary>The horn blows.</summary>
    public override void playOnceAnimation()
    {
        if (_armatureObj == null) return;
        E.once(_armatureObj.armature, AnimationEvent.COMPLETE, destroyCallback);
        start($"{ANIMATION_NAME_PREFIX}{_level}{BLOW_NAME_POSTFIX}");
    }

    /// <summary>Its picture looks to the left.</summary>
    public bool looksRight { get; private set; }

    /// <summary>It will blow soon.</summary>
    public void takeBreath(int side)
    {
        face(side);
        start($"{ANIMATION_NAME_PREFIX}{_level}{BREATH_NAME_POSTFIX}");
    }

    /// <summary>It doesn't blow, or not yet.</summary>
    public void rest()
    {
        if (_level > 0) updateCurrentFrame();
    }

    /// <param name="side">Below 0 for the left, above 0 for the right; it needn't turn for what is right above or below it.</param>
    public void face(int side)
    {
        if (side == 0 || side > 0 == looksRight || _display == null) return;

        looksRight = !looksRight;
        TweenLite.to(_display, TURN, new TweenLiteVars().prop("scaleX", looksRight ? -1 : 1));
    }

    /// <remarks>Its picture goes back to the pool as it came.</remarks>
    public override void destroy()
    {
        if (_display != null)
        {
            TweenLite.killTweensOf(_display);
            _display.scaleX = 1;
        }
        base.destroy();
    }

    public override IStoneGfx? clone() => cloneInto(new HornGfx());
}
