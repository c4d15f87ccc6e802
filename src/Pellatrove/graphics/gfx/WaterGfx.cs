using pellatrove.domain;
using pellatrove.misc;
using pellatrove.sound;
using rigwell.events;

namespace pellatrove.graphics.gfx;

/// <summary>Water, which pours in, rises and ripples.</summary>
public class WaterGfx : ArmatureMultilevelGfx
{
    // By level.
    public static readonly string?[] GRAPHICS_NAME = [null, "waterIdle", "waterIdleLvl2"];
    public static readonly string?[] EXPLODE_NAME = [null, "waterDestroy", "waterDestroyLvl2"];
    public static readonly string?[] CREATE_NAME = [null, "waterCreate", "waterCreateLvl2"];
    public static readonly string?[] ACTIVE_IDLE = [null, "waterIdleActive", "waterIdleActiveLvl2"];

    const string ASSET = "water";

    /// <summary>It is there at once. So are doubles.</summary>
    public bool silentCreate;

    protected bool _isCreated;

    public override bool updateByLevel => true;
    public override string? graphicsName => byLevel(GRAPHICS_NAME, _level);
    public override string? explodeName => byLevel(EXPLODE_NAME, Math.Max(_level, 1));
    public virtual string? createName => byLevel(CREATE_NAME, _level);

    public override void beginCreate()
    {
        setGfx(ASSET, true, null);
        base.beginCreate();
        if (silentCreate) return;

        // It pours in at first and rises later; what is deep from the beginning, or falls, does neither.
        var isNews = _isCreated ? _level > 1 : _level == 1;
        _isCreated = true;
        if (isNews) playOnce(createName);
    }

    public override void updateCurrentFrame() => start(graphicsName);

    public override void explode()
    {
        base.explode();
        Repository.getInstance().soundManager.playSound(Sounds.WATER);
    }

    public override double playEffect()
    {
        playOnce(byLevel(ACTIVE_IDLE, _level));
        return _armatureObj?.armature.animation.lastAnimationState.realTotalTime ?? 0;
    }

    public override IStoneGfx? clone() => cloneInto(new WaterGfx { silentCreate = true });

    void playOnce(string? animationName)
    {
        if (_armatureObj == null) return;
        E.once(_armatureObj.armature, AnimationEvent.COMPLETE, updateCurrentFrame);
        start(animationName);
    }

    static string? byLevel(string?[] names, int level) => level >= 0 && level < names.Length ? names[level] : null;
}
