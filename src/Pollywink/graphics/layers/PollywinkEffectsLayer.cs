using pellatrove.game;
using pellatrove.graphics.effects;
using pellatrove.graphics.layers;

namespace pollywink.graphics.layers;

/// <summary>Adds the effects of this game's bonuses.</summary>
public class PollywinkEffectsLayer : EffectsLayer
{
    public override void buildEffects()
    {
        base.buildEffects();
        addEffect(ExplosionEffect.SQUARE, new EffectSquare());
        addEffect(ExplosionEffect.SUPER, new EffectSuper());
        addEffect(ExplosionEffect.SUPER_SUPER, new EffectSuperSuper());
        addEffect(ExplosionEffect.SUPER_LINE, new EffectSuperLine());
        addEffect(ExplosionEffect.SUPER_DIAGONAL, new EffectSuperDiagonal());
        addEffect(ExplosionEffect.SUPER_SQUARE, new EffectSuperSquare());
        addEffect(ExplosionEffect.SUPER_BOMB, new EffectSuperBomb());
        addEffect(ConcreteEffect.WAND, new EffectWand());
    }
}
