using pellatrove.game;

namespace pellatrove.graphics.effects;

/// <summary>The stones of a chain pop in their order.</summary>
public class EffectSwipeExplosion() : StoneEffectBase(0.1)
{
    public override void updateChild(Explosion child, int index) => child.addDelaySec((float)(index * delayCell));
}
