using pellatrove.game;

namespace pellatrove.graphics.gfx;

/// <summary>The picture of a stone that takes several hits, and shows how many are left.</summary>
public class ArmatureMultilevelGfx : ArmatureGfx
{
    protected int _level;

    public override int level => _level;

    /// <summary>The animation of the present level.</summary>
    public virtual string? graphicsName => null;

    /// <summary>The animation of a hit at the present level.</summary>
    public virtual string? explodeName => null;

    public override bool hasExplodeAnimation() => true;

    public override void setLevel(int level) => _level = level;

    public override void beginCreate()
    {
        base.beginCreate();
        updateCurrentFrame();
    }

    public override void explode()
    {
        if (explodeName is { } name)
            gotoAndPlay(name);
        Delayed.call0((float)Math.Max(0, explodeDuration), destroyCallback);
    }

    /// <remarks>The stone may leave the board while it shows a hit.</remarks>
    public override void destroy()
    {
        Delayed.killCallsTo(destroyCallback);
        base.destroy();
    }

    /// <param name="time">In seconds.</param>
    public virtual void gotoAndStop(string animationName, double time) =>
        _armatureObj?.armature.animation.gotoAndStop(animationName, (float)time);

    /// <summary>A hit has been seen: what is left of the stone shows its new level.</summary>
    public virtual void destroyCallback()
    {
        if (_level > 0 && _armatureObj != null)
            updateCurrentFrame();
    }

    public virtual void updateCurrentFrame()
    {
        if (graphicsName is { } name)
            gotoAndStop(name, 0);
    }
}
