using pellatrove.game;
using pellatrove.graphics.gfx;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>Ink is washed off a cell.</summary>
public class EffectInk() : EffectOnGround(StoneAssets.INK_DESTROY, Sounds.INK_DESTROY);

/// <summary>A broken inkwell pours its ink into its cell.</summary>
public class EffectInkCreate : EffectUpdateCell
{
    public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction) => update(pX, pY);
}

/// <summary>A drop of ink has landed on a cell.</summary>
public class EffectInkCreateFromSpot() : EffectOnGround(StoneAssets.INK_CREATE_FROM_SPOT, Sounds.INK_CREATE, movable: true);

/// <summary>An inkwell spreads its ink.</summary>
public class EffectInkwellSpread : ConcreteEffectBase
{
    public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction)
    {
        if (_stoneLayer.getWrapperFast(pX, pY) is not { } wrapper) return;

        wrapper.playOnceAnimation();
        playSound(InkElementClips.SOUND);
    }
}

/// <summary>Ink covers a stone.</summary>
public class EffectInkElementCreate : ConcreteEffectBase
{
    float _duration;

    public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction)
    {
        var clip = InkElementClips.choose(_stoneLayer.getWrapperFast(pX, pY)?.stone, level,
            StoneAssets.INK_ELEMENT_CREATE, StoneAssets.INK_ELEMENT_MARK_CREATE, StoneAssets.INK_ELEMENT_CRAFT_CREATE);
        _duration = showExplosion(pX, pY, clip);
        playSound(InkElementClips.SOUND);
    }

    public override float duration() => _duration;
}

/// <summary>Ink is washed off a stone.</summary>
public class EffectInkElement : PrepeareEffectBase
{
    public override void show(Explosion explosion, PrepareEffectData prepareData)
    {
        var (x, y) = (explosion.posX, explosion.posY);
        var clip = InkElementClips.choose(_stoneLayer.getWrapperFast(x, y)?.stone, prepareData.level,
            StoneAssets.INK_ELEMENT_DESTROY, StoneAssets.INK_ELEMENT_MARK_DESTROY, StoneAssets.INK_ELEMENT_CRAFT_DESTROY);
        explosion.addPrepeareDelay(showExplosion(x, y, clip));
        getStoneWrapper(explosion.stone)?.blockerExplode(StoneBlockerGfx.STONE_BLOCKER_INK);
        playSound(InkElementClips.SOUND);
    }
}

/// <summary>Thin ink lets show through what is special about a stone.</summary>
static class InkElementClips
{
    public const string SOUND = Sounds.INK_DESTROY;

    public static string choose(GameStone? stone, int level, string byLevel, string marked, string craft)
    {
        if (level == 1 && stone?.mark == true) return marked;
        if (level == 1 && stone?.stoneType == StoneType.CRAFT && stone.getLevel() >= 2) return craft;
        return $"{byLevel}{level}";
    }
}
