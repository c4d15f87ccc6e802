namespace pellatrove.graphics.effects;

/// <summary>A bomb, whose blast spreads slowly.</summary>
public class EffectBomb() : EffectBaseStones(0.5)
{
    public override void postprocessing()
    {
        burst(StoneAssets.BOMB_EXPLOSION);
        playSound(BOMB_SOUND);
    }
}

/// <summary>Two bombs in one.</summary>
public class EffectBigBomb : EffectBaseStones
{
    public override void postprocessing()
    {
        burst(StoneAssets.SUPER_BOMB_EXPLOSION);
        playSound(BOMB_SOUND);
    }
}

/// <summary>A rune has arrived: it shows its end by itself.</summary>
public class EffectRune() : EffectBaseStones(0)
{
    public override void postprocessing() => playSound(BOMB_SOUND);
}
