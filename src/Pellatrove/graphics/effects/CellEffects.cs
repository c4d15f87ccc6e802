using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.game;
using pellatrove.game.data;
using pellatrove.graphics.layers;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>Plays an animation on the ground of a cell, with a sound.</summary>
/// <param name="movable">It goes where the cell goes.</param>
public class EffectOnGround(string assetId, string sound, bool movable = false) : ConcreteEffectBase
{
    public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction)
    {
        showUnderStone(pX, pY, assetId, movable);
        playSound(sound);
    }
}

/// <summary>A puddle dries up.</summary>
public class EffectPuddle() : EffectOnGround(StoneAssets.PUDDLE_DESTROY_1, Sounds.BREAK_ICE);

/// <summary>Shows what has come onto a cell.</summary>
public abstract class EffectUpdateCell : ConcreteEffectBase
{
    protected void update(int pX, int pY) =>
        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_CELLS, new List<Position> { new(pX, pY) }));
}

/// <summary>What was in a broken glass runs out over the ground.</summary>
public class EffectPuddleCreate : EffectUpdateCell
{
    // In seconds.
    const float BREAKING = 0.2f, GROWING = 0.4f;

    [Injected] protected PuddleLayer _puddles;

    public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction) =>
        Delayed.call2(BREAKING, showPaddle, pX, pY);

    protected virtual void showPaddle(int pX, int pY)
    {
        var isNew = _puddles.getView(pX, pY) == null;
        update(pX, pY);
        if (!isNew || _puddles.getView(pX, pY) is not { } puddle) return;

        puddle.scaleX = puddle.scaleY = 0.1f;
        TweenLite.to(puddle, GROWING, new TweenLiteVars().scale(1).ease(Power1.easeOut));
    }
}

/// <summary>Paint runs over a cell. The level of the effect is the number of the colour.</summary>
public class EffectColorChange : ConcreteEffectBase
{
    /// <summary>Seconds for which the paint that runs and the paint that stays are both there.</summary>
    const float OVERLAP = 0.1f;

    public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction)
    {
        var seconds = showUnderStone(pX, pY, $"{StoneAssets.COLOR_CELL_EXPLOSION}{level}", movable: true);
        Delayed.call1(seconds - OVERLAP, updateCellGFX, gameField.getCell(pX, pY)!);
    }

    protected virtual void updateCellGFX(GameCell cell)
    {
        _grid.updateCellGfx(cell);
        _effectsLayer.updateCounters();
    }
}

/// <summary>Shows which way a rune has to fall.</summary>
public class RuneArrowEffect : ConcreteEffectBase
{
    public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction) =>
        showExplosion(pX, pY, StoneAssets.RUNE_ARROW, (float)(direction?.rotation ?? 0));
}

/// <summary>A key has come to a portal, which shows it by itself.</summary>
public class EffectPortalIn : ConcreteEffectBase;

/// <summary>A flower has lost a colour, which is seen to fly to its goal.</summary>
public class EffectFlowerToPanel : ConcreteEffectBase;

/// <summary>A platform's button or lever was hit, which shows it by itself.</summary>
public class EffectTriger : PrepeareEffectBase;

/// <summary>The wand strikes a stone.</summary>
public class EffectWand : ConcreteEffectBase
{
    public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction)
    {
        showExplosionOnCell(pX, pY, StoneAssets.BOOSTER_WAND_ANIMATION);
        playSound(Sounds.BOMB_STONE);
    }
}
