using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>Two super stones clear the board, from where they met to its edges.</summary>
public class EffectSuperSuper : EffectBaseStones
{
    public override void postprocessing()
    {
        showExplosionFromExplosion(StoneAssets.DOUBLE_SUPER_GEM_EXPLOSION);
        shake(0, 10);
        playSound(Sounds.SUPER_STONE);
        playSound(Sounds.SUPER_2X);
    }
}
