using pellatrove.game;
using pellatrove.graphics.pools;
using pellatrove.misc;
using rigwell.events;

namespace pellatrove.graphics.gfx;

/// <summary>A coloured stone, with or without a bonus, and every stone that has no picture class of its own.</summary>
public class SimpleStoneGfx : ArmatureGfx
{
    public const string MARK_GRAPHICS = "mark";
    public const string BONUS_GRAPHICS = "effectMagicIdle";

    const string CREATE = "_create";
    const float MIRROR_DURATION = 0.05f;

    protected int _level;

    /// <summary>Explosions that the level doesn't show yet.</summary>
    protected int _destroyQueue;

    /// <summary>Another armature stands in for the stone's own while it plays.</summary>
    protected bool _playedAnimation;

    protected ArmaturePoolObject? _mark;
    protected ArmaturePoolObject? _bonus;
    protected string? _defaultLayer;

    public SimpleStoneGfx()
    {
        touchable = touchGroup = true;
        setAvailableHitByBounds();
    }

    public override int level => _level;
    public override string defaultLayer => _defaultLayer ?? base.defaultLayer;
    public override bool isConstantLayer => false;
    public override bool updateByLevel => true;

    /// <summary>It shows for a moment how it is made, moves or stirs.</summary>
    public bool isPlaying => _playedAnimation;

    public override double explodeDuration => _playedAnimation ? 0 : mirrored ? MIRROR_DURATION : base.explodeDuration;

    public override void setLevel(int level) => _level = Math.Max(level, 1);

    public override void setDefaulLayer(string value) => _defaultLayer = value;

    public override void advanceTime(float time)
    {
        base.advanceTime(time);
        _mark?.armature.advanceTime(time);
        _bonus?.armature.advanceTime(time);
    }

    public override void explode()
    {
        _destroyQueue++;
        if (_level < 1)
            return;
        destroyCallback();
        updateMark(false);
    }

    public override void destroy()
    {
        updateMark(false);
        updateBonus(false);
        base.destroy();
    }

    /// <summary>Counts all explosions that wait.</summary>
    public virtual void destroyCallback()
    {
        do
        {
            _destroyQueue--;
            _level = Math.Max(_level - 1, 0);
        }
        while (_destroyQueue >= 1);
    }

    /// <param name="value">Whether the stone carries the mark of a goal's item.</param>
    public virtual void updateMark(bool value) => _mark = update(_mark, value, MARK_GRAPHICS, playing: false);

    /// <param name="value">Whether the stone sparkles.</param>
    public virtual void updateBonus(bool value) => _bonus = update(_bonus, value, BONUS_GRAPHICS, playing: true);

    public virtual void updateBlocker(StoneEffect effect, bool value) { }

    public override double playEffect()
    {
        if (_mark == null)
            return 0;
        var animation = _mark.armature.animation;
        animation.gotoAndPlay(MARK_GRAPHICS);
        return animation.lastAnimationState.realTotalTime;
    }

    /// <param name="data">Its id is what follows the stone's own in the name of the other armature.</param>
    /// <remarks>Not every stone has every variant: those without keep their picture.</remarks>
    public override double playAnimation(PlayAnimationData data)
    {
        if (_display is not { visible: true } || !ArmaturePool.exists(_id + data.animId))
            return 0;
        updateArmatureObj(_id + data.animId, true, null);
        E.once(_armatureObj!.armature, AnimationEvent.COMPLETE, moveComplete);
        _playedAnimation = true;
        return explodeDuration;
    }

    public override void playOnceAnimation() => playAnimation(new PlayAnimationData(CREATE, 0));

    public override void updateArmatureObj(string id, bool play, string? animationName)
    {
        _playedAnimation = false;
        base.updateArmatureObj(id, play, animationName);
    }

    /// <summary>The stone shows its own armature again.</summary>
    public virtual void moveComplete()
    {
        _updateGfx = true;
        beginCreate();
    }

    public override IStoneGfx? clone()
    {
        var copy = new SimpleStoneGfx();
        if (_id != null)
            copy.setGfx(_id, _play, null);
        copy.setDefaulLayer(defaultLayer);
        copy.updateBonus(_bonus != null);
        copy.updateMark(_mark != null);
        return cloneInto(copy);
    }

    ArmaturePoolObject? update(ArmaturePoolObject? overlay, bool isWanted, string gfxName, bool playing)
    {
        if (isWanted)
            return overlay ?? createArmature(gfxName, null, playing);
        destroyArmature(overlay);
        return null;
    }
}
