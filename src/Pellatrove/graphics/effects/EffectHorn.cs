using pellatrove.game;
using pellatrove.graphics.gfx;
using pellatrove.graphics.tweens;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>A horn sends a wave of sound to each of its stones, and blows it away.</summary>
public class EffectHorn : StoneEffectBase
{
    public override void updateChild(Explosion child, int index) =>
        child.addDelaySec(showExplosionClip(child.posX, child.posY, StoneAssets.RUPOR_WAVE, createExplosionCallback(child)));

    public virtual Action createExplosionCallback(Explosion child)
    {
        var look = (_stoneLayer.getStoneWrapper(child.stone)?.view as ArmatureGfx)?.id;
        return () =>
        {
            if (look != null) burstLook(child, look, new TweenBurst(0.15f, 1, 1.15f, 0.2f));
            showHit(child);
        };
    }

    public override void postprocessing()
    {
        var horn = _stoneLayer.getStoneWrapper(_explosion.stone);
        if (_explosion.explosions is [var first, ..]) (horn?.view as HornGfx)?.face(first.posX - _explosion.posX);
        horn?.playOnceAnimation();
        playSound(Sounds.HORN_GEM_ATTACK);
    }
}
