using pellatrove.game;

namespace pellatrove.graphics.effects;

/// <summary>A paw strikes one stone after another, never quite the same way.</summary>
public class EffectPaw() : StoneEffectBase(DELAY_FACTOR)
{
    public const double DELAY_FACTOR = 0.2;

    /// <summary>In degrees.</summary>
    const float TILT = 22;

    public override void updateChild(Explosion child, int index)
    {
        Delayed.call3((float)(index * delayCell), onDelayedTemp, child.posX, child.posY, Utils.gradToRad(Utils.randRange(-TILT, TILT)));
        child.addDelaySec((float)((index + 1) * delayCell));
    }

    /// <summary>Strikes.</summary>
    public virtual void onDelayedTemp(int posX, int posY, float rad) => showExplosion(posX, posY, StoneAssets.BOOSTER_PAW_ANIMATION, rad);
}
