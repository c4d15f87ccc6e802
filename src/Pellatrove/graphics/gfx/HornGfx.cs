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

    public override string? graphicsName => _level >= 0 && _level < GRAPHICS_NAME.Length ? GRAPHICS_NAME[_level] : null;
    public override string? explodeName => $"{ANIMATION_NAME_PREFIX}{_level}{ANIMATION_NAME_POSTFIX}";

    /// <summary>The horn blows.</summary>
    public override void playOnceAnimation()
    {
        if (_armatureObj == null) return;
        E.once(_armatureObj.armature, AnimationEvent.COMPLETE, destroyCallback);
        start($"{ANIMATION_NAME_PREFIX}{_level}{BLOW_NAME_POSTFIX}");
    }

    public override IStoneGfx? clone() => cloneInto(new HornGfx());
}
