using pellatrove.game;
using pellatrove.graphics.tweens;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>A bomb, whose blast spreads slowly.</summary>
public class EffectBomb() : EffectBaseStones(DELAY_FACTOR)
{
    public new const double DELAY_FACTOR = 0.5;

    /// <summary>Seconds for which the picture's shell swells before it bursts.</summary>
    const float FUSE = 0.42f;

    public override void postprocessing()
    {
        burst(StoneAssets.BOMB_EXPLOSION);
        burstBomb(new TweenBurst(FUSE, 1, 0.86f, 1.14f, 0.86f, 1.3f));
        playSound(Sounds.BOMB_FUSE);
        Delayed.call0(FUSE, playBang);
        shake(FUSE, 4);
    }

    public virtual void playBang() => playSound(BOMB_SOUND);
}

/// <summary>Two bombs in one.</summary>
public class EffectBigBomb : EffectBaseStones
{
    /// <summary>This picture bursts sooner.</summary>
    const float FUSE = 0.12f;

    public override void postprocessing()
    {
        burst(StoneAssets.SUPER_BOMB_EXPLOSION);
        burstBomb(new TweenBurst(FUSE, 1, 0.84f, 1.4f));
        playSound(BOMB_SOUND);
        shake(FUSE, 7);
    }
}

/// <summary>A rune has arrived: it shows its end by itself.</summary>
public class EffectRune() : EffectBaseStones(0)
{
    public override void postprocessing() => playSound(BOMB_SOUND);
}
