namespace pellatrove.graphics.effects;

/// <summary>A stone that goes without a picture, because it slides into a bonus or because nobody is to notice.</summary>
public class EffectInvisible : StoneEffectBase
{
    public override void postprocessing()
    {
        if (_explosion.soundToPlay != null) playSound(_explosion.soundToPlay);
        else if (_comboCount == 0) playSound(EffectStoneExplosion.SINGLE_SOUND);
    }
}
