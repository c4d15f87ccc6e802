using pellatrove.game;
using pellatrove.graphics.gfx;
using pellatrove.graphics.tweens;
using pellatrove.misc;
using pellatrove.sound;
using quorlin.events;
using vantex.geom;

namespace pellatrove.graphics.effects;

/// <summary>A stone sends what it carries to those that need it.</summary>
public abstract class MessengerEffect(StoneEffect carried) : StoneEffectBase
{
    public override void preprocessing() => showExplosionFromExplosion(StoneAssets.SUPER_STONES_EFFECT);

    /// <summary>The picture of the stone, or of the bonus that it has become, with what it carries. Of a super stone, its colour.</summary>
    public virtual string clipName(Explosion child)
    {
        var kind = (_explosion.createdBonus ?? _explosion.stone).getStoneType();
        return _stoneAssets.getName(kind.regular ? kind : _explosion.stone.getStoneType(), carried, _explosion.stone.getLevel());
    }

    public override void postprocessing() => playSound(Sounds.KEY_FLY);
}

/// <summary>A key flies to locks, ghosts and portals.</summary>
public class EffectKey() : MessengerEffect(StoneEffect.KEY)
{
    public override void updateChild(Explosion child, int index)
    {
        if (!needsKey(child)) return;

        var target = _grid.getPoint2(gameField.getCell(child.posX, child.posY)!);
        child.addDelaySec(showExplosionClip(child.posX, child.posY, clipName(child), completeCallback(child), new TweenSquare(), pointTo: target));
    }

    static bool needsKey(Explosion child) => child.existSubEffect(ConcreteEffect.PORTAL_IN)
        || child.effect != ExplosionEffect.BARRIER && (child.stone.stoneType == StoneType.LOCK || child.stone.stoneType == StoneType.GHOST);

    public virtual Action completeCallback(Explosion child) => () =>
    {
        if (child.stone.stoneType == StoneType.LOCK) showHit(child);
    };
}

/// <summary>Energy flies to the stones that travel, which feel it a little early.</summary>
public class EffectEnergy() : MessengerEffect(StoneEffect.ENERGY)
{
    public const double PRESTART = 0.4;

    /// <summary>The key that winds them up, from the middle of their picture.</summary>
    static readonly Point _key = new(-8, -20);

    public override void updateChild(Explosion child, int index)
    {
        if (child.stone.stoneType != StoneType.MOTION) return;

        var target = _stoneLayer.getPoint(child.stone).add(_key);
        var flight = showExplosionClip(child.posX, child.posY, clipName(child), () => showHit(child), new TweenEnergy(), pointTo: target);
        child.addDelaySec(flight - (float)PRESTART);
    }
}

/// <summary>Energy that flies like a square, and is felt when it has arrived.</summary>
public class PennockEffectEnergy() : MessengerEffect(StoneEffect.ENERGY)
{
    public override void updateChild(Explosion child, int index)
    {
        if (child.stone.stoneType == StoneType.MOTION)
            child.addDelaySec(showExplosionClip(
                child.posX, child.posY, clipName(child), null, new TweenSquare(), pointTo: _stoneLayer.getPoint(child.stone)));
    }
}

/// <summary>A travelling stone gets energy. What that causes waits until the stone has taken it in.</summary>
public class EffectEnergyChildExplosion : StoneEffectBase
{
    /// <summary>In seconds.</summary>
    const float LONGEST = 2;

    public override void postprocessing()
    {
        var (explode, explosions) = (_explode, _explosion.explosions);
        var showing = new Showing(this, "A travelling stone that gets energy", () => explode(explosions));
        Delayed.call1((float)EffectEnergy.PRESTART, playSound, Sounds.STONE_EXPLOSION);
        if (_explosion.stone.stoneType == StoneType.MOTION && _stoneLayer.getStoneWrapper(_explosion.stone)?.view is { } view)
            showing.play(LONGEST, ended => collect(view, _explosion.blocked, ended));
        showing.begun();
    }

    static void collect(BaseStoneGfx view, Direction? blocked, Action onComplete)
    {
        E.once(view, Event.COMPLETE, onComplete);
        view.playAnimation(new PlayAnimationData(MotionGfx.MOTION_STONE_COLLECT, 0, single: true));
        if (blocked != null) view.playAnimation(new PlayAnimationData(blocked.name + MotionGfx.BLOCKER, 0));
    }

    public override void applyExplode()
    {
    }
}
