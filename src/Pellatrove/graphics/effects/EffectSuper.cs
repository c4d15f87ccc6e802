using System;
using pellatrove.game;

namespace pellatrove.graphics.effects;

/// <summary>A super stone throws something at every stone that it takes.</summary>
public class EffectSuper : StoneEffectBase
{
    /// <summary>What super stones throw, and how it bursts.</summary>
    public const string LEAF = "stoneSuperLeaf";
    public const string BURST = "superGemExplosion";

    public override void updateChild(Explosion child, int index) =>
        child.addDelaySec(showExplosionClip(child.posX, child.posY, LEAF, createExplosionCallback(child)));

    public virtual Action createExplosionCallback(Explosion child) => () => showExplosion(child.posX, child.posY, BURST);

    public override void postprocessing()
    {
        showExplosionFromExplosion(BURST);
        playSound("super_gem");
    }
}
