/*
 * Explodes the stones in line with the one that the base class stored on the player's click, as a
 * single combination, and then tells the controller that the booster's use has ended.
 */
using injection;
using pellatrove.game;
using pellatrove.graphics;

namespace pellatrove.booster;

/// <summary>Cuts through a whole row and column.</summary>
public class BonusExcaliburHandler : BonusAimHandler
{
    /// <summary>Farther than any board.</summary>
    const int REACH = 9999;

    [Injected] protected BonusProcessor _bonusProcessor;

    public override string? cursor => CursorManager.EXCALIBUR_CURSOR;

    public override void handle()
    {
        base.handle();
        usePaw();
        _controller?.useEnd();
    }

    public virtual void usePaw()
    {
        // Without a chosen stone nothing is cut, yet handle still calls useEnd.
        if (_controller == null || _stone is not { } stone) return;

        _fieldWrapper.field.startMove();
        // Has to happen before the explosion, in which this stone is included.
        if (stone.stoneType == StoneType.SWIPE) makeDestructible(stone);
        List<GameStone> stones = [.. _bonusProcessor.lineWithLineArray(stone, REACH), stone];
        explode(stones, new Combination(centreAt(stone), horizontal: stones, effect: ExplosionEffect.EXCALIBUR, fromBooster: true));
    }
}
