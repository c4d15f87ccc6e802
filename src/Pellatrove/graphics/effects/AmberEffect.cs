using pellatrove.game;
using pellatrove.graphics.gfx;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>Amber breaks.</summary>
public class AmberEffect : PrepeareEffectBase
{
    /// <summary>By level.</summary>
    public static readonly string?[] ANIMATIONS =
    [
        null, StoneAssets.AMBER_EXPLOSION_1, StoneAssets.AMBER_EXPLOSION_2, StoneAssets.AMBER_EXPLOSION_3,
        StoneAssets.AMBER_EXPLOSION_4, StoneAssets.AMBER_EXPLOSION_5, StoneAssets.AMBER_EXPLOSION_6,
    ];

    public override void show(Explosion explosion, PrepareEffectData prepareData)
    {
        playSound(Sounds.NET);
        getStoneWrapper(explosion.stone)?.blockerExplode(StoneBlockerGfx.STONE_BLOCKER_AMBER);
        if (!prepareData.hide && ANIMATIONS.ElementAtOrDefault(prepareData.level) is { } animation)
            explosion.addPrepeareDelay(showExplosion(explosion.posX, explosion.posY, animation));
    }
}
