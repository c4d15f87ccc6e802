using pellatrove.game;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>A horn sends a wave of sound to each of its stones.</summary>
public class EffectHorn : StoneEffectBase
{
    public override void updateChild(Explosion child, int index) =>
        child.addDelaySec(showExplosionClip(child.posX, child.posY, StoneAssets.RUPOR_WAVE, () => showHit(child)));

    public override void postprocessing()
    {
        showExplosionFromExplosion(StoneAssets.SUPER_GEM_EXPLOSION);
        playSound(Sounds.HORN_GEM_ATTACK);
    }
}
