using pellatrove.game;
using pellatrove.game.data;
using pellatrove.graphics.gfx;
using pellatrove.graphics.tweens;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>A chest throws what it holds.</summary>
public class EffectChest : StoneEffectBase
{
    public override void updateChild(Explosion child, int index)
    {
        child.addDelaySec(TweenChest.DURATION);
        var (place, thrown) = ((ChestExplostionData)child.data!, child.spawnStone!);
        if (ChestGfx.getGfxName(thrown) is not { } picture) return;

        var flight = new TweenChest();
        var start = getExplosionPoint().add(ChestGfx.getPosition(place.index, place.total));
        showExplosionClip(child.posX, child.posY, picture, completeCallback(child), flight, ChestGfx.getAnimationName(thrown), start);
    }

    public virtual Action completeCallback(Explosion child) => () => showHit(child);

    public override void postprocessing() => playSound(Sounds.SUPER_STONE);
}
