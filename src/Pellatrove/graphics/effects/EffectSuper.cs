using pellatrove.game;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>A super stone throws something at every stone that it takes.</summary>
public class EffectSuper : StoneEffectBase
{
    public override void updateChild(Explosion child, int index) =>
        child.addDelaySec(showExplosionClip(child.posX, child.posY, StoneAssets.STONE_SUPER_LEAF, createExplosionCallback(child)));

    public virtual Action createExplosionCallback(Explosion child) => () => showHit(child);

    public override void postprocessing()
    {
        showExplosionFromExplosion(StoneAssets.SUPER_GEM_EXPLOSION);
        playSound(Sounds.SUPER_STONE);
    }
}
