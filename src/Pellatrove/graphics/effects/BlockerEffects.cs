using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>Glass breaks, and only then goes on what it held up.</summary>
public class EffectGlassExplosion : EffectStoneExplosion
{
    public override void applyExplode() => applyExplodeAfter(0.55f);
}

/// <summary>An inkwell breaks.</summary>
public class EffectInkwellExplosion : EffectStoneExplosion
{
    public override void applyExplode() => applyExplodeAfter(0.2f);
}

/// <summary>Milk is drunk, step by step.</summary>
public class EffectMilk : StoneEffectBase
{
    public override void postprocessing()
    {
        if (_explosion.stone.getLevel() == 0) showHit(_explosion);
        playSound(Sounds.FRIENDS_SAVE);
    }
}
