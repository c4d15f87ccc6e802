using injection;
using pellatrove.assets;
using pellatrove.game;
using pellatrove.graphics.tweens;
using pellatrove.quorlin.animation;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.effects;

/// <summary>Shows the explosion of a stone, and hands on those that it causes: exactly once, or the level stands still.</summary>
/// <param name="delayCell">Seconds between the caused explosions, for those effects that spread.</param>
public abstract class StoneEffectBase(double delayCell = 0) : BaseEffect
{
    [Injected] protected StoneAssets _stoneAssets;

    protected Explosion _explosion;
    protected Action<List<Explosion>> _explode;

    /// <summary>The how manieth match of the move this is.</summary>
    protected int _comboCount;

    public virtual double delayCell { get; set; } = delayCell;

    /// <param name="explode">Takes the explosions that this one causes. Each waits for its own delay then.</param>
    public void start(Explosion explosion, Action<List<Explosion>> explode, int comboCount)
    {
        (_explosion, _explode, _comboCount) = (explosion, explode, comboCount);
        preprocessing();
        for (var i = 0; i < explosion.explosions.Count; i++) updateChild(explosion.explosions[i], i);
        postprocessing();
        applyExplode();
    }

    public virtual void preprocessing()
    {
    }

    /// <summary>Delays a caused explosion, or throws something at its stone.</summary>
    public virtual void updateChild(Explosion child, int index)
    {
    }

    public virtual void postprocessing()
    {
    }

    public virtual void applyExplode() => _explode(_explosion.explosions);

    /// <summary>For effects whose caused explosions all wait.</summary>
    protected void applyExplodeAfter(float seconds) => Delayed.call2(seconds, handOn, _explode, _explosion.explosions);

    // A call to the effect, not to whoever takes them: it ends with the level.
    void handOn(Action<List<Explosion>> explode, List<Explosion> explosions) => explode(explosions);

    /// <summary>Throws an animation from the explosion to a cell, unless it is told other places.</summary>
    /// <returns>The seconds that it flies.</returns>
    public virtual float showExplosionClip(int posX2, int posY2, string bulletId, Action? explosionCallback,
        ITweenFireball? tween = null, object? tweenData = null, Point? pointFrom = null, Point? pointTo = null,
        DisplayObjectContainer? container = null, int layer = -1) =>
        showTweenedClip(pointFrom ?? getExplosionPoint(), pointTo ?? _grid.getPoint(posX2, posY2), bulletId, explosionCallback,
            tween, tweenData, container, layer).duration;

    /// <summary>Plays an animation once, bound to no cell.</summary>
    /// <returns>How long it lasts, in seconds.</returns>
    public virtual float showEffect(string bulletId, Point point, int layer = -1) => show(play(bulletId, point), layer);

    /// <summary>Throws a clip of the common library, which is gone when it has arrived.</summary>
    /// <param name="container">By default over the stones.</param>
    /// <param name="animation">What the clip plays; by default what is called like it.</param>
    /// <returns>The seconds that it flies.</returns>
    public virtual float commonEfect(string skeleton, Point pointFrom, Point pointTo, ClipThrow tween,
        DisplayObjectContainer? container = null, string? animation = null, object? tweenData = null, int layer = -1)
    {
        var clip = AssetManager.common?.createRigwellAnimationClip(skeleton) ?? new RigwellAnimationClip();
        clip.gotoAndPlay(animation ?? skeleton);
        (container ?? _stoneEffects).addChildAt(clip, layer);
        tween.start(clip, pointFrom, pointTo, null, tweenData);
        return tween.duration;
    }

    /// <summary>Plays an animation once where the explosion is.</summary>
    /// <returns>How long it lasts, in seconds.</returns>
    public virtual float showExplosionFromExplosion(string assetId, float rad = 0) =>
        show(play(assetId, getExplosionPoint(), rad));

    float show(EffectAnimation animation, int layer = -1)
    {
        _stoneEffects.addChildAt(animation, layer);
        return animation.totalTime;
    }

    /// <summary>Lets what was seen of a stone burst where it is.</summary>
    protected void burstLook(Explosion explosion, string look, TweenBurst burst)
    {
        var place = _grid.getPoint(explosion.posX, explosion.posY);
        showTweenedClip(place, place, look, null, burst);
    }

    /// <summary>Shows that something thrown has hit a stone.</summary>
    protected void showHit(Explosion child) => showExplosion(child.posX, child.posY, StoneAssets.SUPER_GEM_EXPLOSION);

    /// <summary>The middle of the cell, or of both cells if two stones explode together.</summary>
    public virtual Point getExplosionPoint()
    {
        var point = _grid.getPoint(_explosion.posX, _explosion.posY);
        if (_explosion.mergeStone is not { } other) return point;

        var otherPoint = _grid.getPoint(other.posX, other.posY);
        return new Point((point.x + otherPoint.x) / 2, (point.y + otherPoint.y) / 2);
    }
}
