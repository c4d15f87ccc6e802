using pellatrove.game;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>Two super stones clear the board, from where they met to its edges.</summary>
public class EffectSuperSuper() : StoneEffectBase(DELAY_FACTOR)
{
    public const double DELAY_FACTOR = 0.1;

    public override void updateChild(Explosion child, int index) =>
        child.addDelaySec((float)(delayCell * _explosion.getDistance(child)));

    public override void postprocessing()
    {
        showExplosionFromExplosion(StoneAssets.DOUBLE_SUPER_GEM_EXPLOSION);
        playSound(Sounds.SUPER_STONE);
    }
}
