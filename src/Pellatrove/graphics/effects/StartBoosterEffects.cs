using pellatrove.game;
using pellatrove.game.commands;
using pellatrove.graphics.tweens;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>A start booster flies from the edge of the screen to its stones.</summary>
public abstract class StartBoosterEffect : StoneEffectBase
{
    protected StartBoosterBoneData? booster => _explosion.data as StartBoosterBoneData;

    /// <summary>
    /// Throws a picture from the booster to a stone, which waits for it. The first one lies on top, because it looks like the
    /// booster.
    /// </summary>
    protected void throwTo(Explosion child, string assetId)
    {
        if (booster == null) return;

        var layer = _effectsLayer.overStoneEffects;
        child.addDelaySec(showExplosionClip(child.posX, child.posY, assetId, null, new TweenSquare { startScale = booster.scale },
            pointFrom: layer.globalToLocal(booster.point), container: layer, layer: 0));
    }
}

/// <summary>Stones become bonuses.</summary>
public class EffectSpawnStartBooster : StartBoosterEffect
{
    public override void updateChild(Explosion child, int index)
    {
        if (child.spawnStone != null) throwTo(child, child.spawnStone.stoneType.name);
    }

    public override void postprocessing() => playSound(Sounds.SUPER_STONE);
}

/// <summary>Squares clear stones. The first has the colour that was seen before, the others have any.</summary>
public class EffectSquareStartBooster : StartBoosterEffect
{
    bool _isFirst;

    public override void preprocessing() => _isFirst = true;

    public override void updateChild(Explosion child, int index)
    {
        if (!child.stone.destroyFromSquare) return;

        throwTo(child, _stoneAssets.getName(getStoneType(), StoneEffect.SQUARE, 1));
        _isFirst = false;
    }

    public virtual StoneType getStoneType() =>
        (_isFirst ? booster?.assetType : null) ?? StoneType.getRandomRegular(Random.Shared.NextDouble());
}

/// <summary>A stone has become a bonus.</summary>
public class EffectSpawnStone : StoneEffectBase
{
    public override void postprocessing()
    {
        showExplosionFromExplosion(StoneAssets.SUPER_STONES_EFFECT);
        playSound(EffectStoneExplosion.SINGLE_SOUND);
    }
}
