using pellatrove.graphics.pools;
using quorlin;
using quorlin.display;
using rigwell.core;

namespace pellatrove.graphics.gfx;

/// <summary>The picture of a stone that is one armature from the pool.</summary>
public class ArmatureGfx : BaseStoneGfx, IAnimatable
{
    const float FIRST_FRAME = 0.001f;
    const float EXPLODE_OVERLAP = 0.05f;

    protected ArmaturePoolObject? _armatureObj;
    protected Sprite? _display;

    /// <summary>A small copy of a mirrored stone.</summary>
    protected Sprite? _mirror;

    protected bool _hitByBounds;

    /// <summary>The asset id, by which the pool knows the armature.</summary>
    protected string? _id;

    /// <summary>What it shows at first; none for the armature's own choice.</summary>
    protected string? _animation;

    protected bool _updateGfx;

    /// <summary>Whether the first animation runs; otherwise its first frame is seen.</summary>
    protected bool _play;

    protected bool _mirrored;
    protected bool _gfxVisible = true;

    public ArmatureGfx() => Quorlin.current?.juggler.add(this);

    public override double explodeDuration =>
        hasExplodeAnimation() && _armatureObj != null
            ? _armatureObj.armature.animation.lastAnimationState.realTotalTime - EXPLODE_OVERLAP
            : 0;

    public virtual IArmature? armature => _armatureObj?.armature;

    /// <summary>The asset id of what it shows.</summary>
    public string? id => _id;

    public override bool mirrored => _mirrored;

    /// <summary>Chooses the armature. It is seen after <see cref="beginCreate"/>.</summary>
    public void setGfx(string pId, bool play, string? animationName)
    {
        _updateGfx = pId != _id || animationName != _animation;
        (_id, _play, _animation) = (pId, play, animationName);
    }

    public override void beginCreate()
    {
        if (!_updateGfx)
            return;
        updateArmatureObj(_id!, _play, _animation);
        _updateGfx = false;
    }

    public override void destroy()
    {
        Quorlin.current?.juggler.remove(this);
        destroyArmature(_armatureObj);
        _armatureObj = null;
        _display = null;
        destroyMirror();
    }

    public override void dispose()
    {
        destroy();
        base.dispose();
    }

    public override void updateMirrored(bool value, bool immediately)
    {
        if (value == _mirrored && !immediately)
            return;
        if (!value || immediately)
            destroyMirror();
        if (value && _mirror == null)
            addMirror();
        _mirrored = value;
    }

    public override void setGfxVisible(bool visible)
    {
        _gfxVisible = visible;
        updateGfxVisible();
    }

    public virtual void advanceTime(float time) => _armatureObj?.armature.advanceTime(time);

    public virtual void updateArmatureObj(string id, bool play, string? animationName)
    {
        destroyArmature(_armatureObj);
        _armatureObj = createArmature(id, animationName, play);
        _display = displayOf(_armatureObj);
        setChildIndex(_display, 0);
        updateGfxVisible();
    }

    public virtual void setAvailableHitByBounds() => _hitByBounds = true;

    /// <summary>Puts an armature on top of all others.</summary>
    /// <param name="animationName">None for the armature's own choice.</param>
    /// <param name="playing">Otherwise its first frame is seen.</param>
    public virtual ArmaturePoolObject createArmature(string gfxName, string? animationName = null, bool playing = false)
    {
        var pooled = ArmaturePool.getFromPool(gfxName);
        var animation = pooled.armature.animation;
        animation.gotoAndPlay(animationName ?? pooled.defaultAnimation, 0);
        if (!playing)
        {
            pooled.armature.advanceTime(FIRST_FRAME);
            animation.stop();
        }
        addChild(displayOf(pooled));
        return pooled;
    }

    public virtual void updateGfxVisible()
    {
        if (_display != null)
            _display.visible = _gfxVisible;
    }

    /// <summary>Gives an armature back to the pool.</summary>
    public virtual void destroyArmature(ArmaturePoolObject? armatureObj) => armatureObj?.returnToPool();

    /// <summary>Lets a clone of this picture go on where this one is.</summary>
    public virtual void copyArmatuteState(ArmatureGfx gfx)
    {
        if (_armatureObj == null || gfx._armatureObj == null)
            return;
        var (mine, other) = (_armatureObj.armature.animation, gfx._armatureObj.armature.animation);
        if (mine.lastAnimationName is { } name && name != other.lastAnimationName)
            other.gotoAndPlay(name, 0);
        other.lastAnimationState.setCurrentTime(mine.lastAnimationState.currentTime);
        // Some turn round by themselves.
        gfx._display!.scaleX = _display!.scaleX;
    }

    public virtual void destroyMirror()
    {
        if (_mirror != null)
            removeChild(_mirror, dispose: true);
        _mirror = null;
    }

    public virtual void gotoAndPlay(string animationName) => _armatureObj?.armature.animation.gotoAndPlay(animationName, 0);

    /// <summary>Plays an animation of the armature as the animation itself says. An unknown one changes nothing.</summary>
    protected void start(string? animationName)
    {
        if (animationName != null)
            _armatureObj?.armature.animation.gotoAndPlay(animationName);
    }

    /// <summary>Brings a new picture of the same class into the state of this one.</summary>
    protected IStoneGfx cloneInto(ArmatureGfx copy)
    {
        copy.setLevel(level);
        copy.beginCreate();
        copyArmatuteState(copy);
        return copy;
    }

    void addMirror()
    {
        _mirror = clone() as Sprite;
        if (_mirror == null)
            return;
        _mirror.scaleX = _mirror.scaleY = 0.75f;
        _mirror.x = _mirror.y = 10;
        _mirror.rotation = 0.11666666666666667f * MathF.PI;
        addChild(_mirror);
    }

    static Sprite displayOf(ArmaturePoolObject pooled) => (Sprite)pooled.armature.display;
}
