using pellatrove.game;
using pellatrove.graphics.gfx;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>Amber breaks.</summary>
public class AmberEffect : PrepeareEffectBase
{
    const int LEVELS = 6;

    public override void show(Explosion explosion, PrepareEffectData prepareData)
    {
        playSound(Sounds.NET);
        getStoneWrapper(explosion.stone)?.blockerExplode(StoneBlockerGfx.STONE_BLOCKER_AMBER);
        if (!prepareData.hide && prepareData.level is > 0 and <= LEVELS)
            explosion.addPrepeareDelay(showExplosion(explosion.posX, explosion.posY, $"iceCubeDestroyLvl{prepareData.level}"));
    }
}
