using System.Collections.Generic;
using injection;
using pellatrove.game;
using pellatrove.game.data;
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

/// <summary>Shows what has come onto a cell, perhaps when something else has ended there.</summary>
/// <param name="delay">In seconds.</param>
public class EffectUpdateCell(float delay = 0) : ConcreteEffectBase
{
    public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction)
    {
        if (delay > 0) Delayed.call2(delay, update, pX, pY);
        else update(pX, pY);
    }

    protected void update(int pX, int pY) =>
        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_CELLS, new List<Position> { new(pX, pY) }));

    /// <summary>The bus outlives the level.</summary>
    [BeforeTeardown]
    public virtual void dispose() => Delayed.killCallsTo2(update);
}

/// <summary>Shows which way a rune has to fall.</summary>
public class RuneArrowEffect : ConcreteEffectBase
{
    public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction) =>
        showExplosion(pX, pY, StoneAssets.RUNE_ARROW, (float)(direction?.rotation ?? 0));
}

/// <summary>The wand strikes a stone.</summary>
public class EffectWand : ConcreteEffectBase
{
    public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction)
    {
        showExplosionOnCell(pX, pY, StoneAssets.BOOSTER_WAND_ANIMATION);
        playSound(Sounds.BOMB_STONE);
    }
}
