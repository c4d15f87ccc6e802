using injection;
using pellatrove.game;
using pellatrove.ui.accrualsEffect;
using pellatrove.ui.field.interfaces;
using vantex.geom;

namespace pellatrove.graphics.effects;

/// <summary>Rockets come flying from beside the board. Their stones go off when the last one has arrived.</summary>
public class EffectBossAIBonus : StoneEffectBase
{
    /// <summary>Seconds until they start.</summary>
    public const float DELAY_FLY = 0.6f;

    const double SPEED = 0.7;

    [Injected] protected IGameFieldUI _ui;

    /// <summary>Those that are still under way.</summary>
    protected int flyCount;

    public override void preprocessing() => flyCount = 0;

    public override void updateChild(Explosion child, int index)
    {
        if (!child.stone.destroyFromSquare) return;

        if (flyCount++ == 0) Delayed.call0(DELAY_FLY, _effectsLayer.removeIdleForBonusSpawn);
        Delayed.call1(DELAY_FLY, startFly, child.stone);
    }

    /// <summary>From the hand of whoever fights here.</summary>
    protected virtual void startFly(GameStone stone)
    {
        var hand = _ui.balcony.quorlinStonesContainer() is { visible: true } ? _ui.balcony.getHandPoint() : _ui.comboPoint.getProtagonistPoint();
        var start = hand ?? _ui.heroContainer.quorlinStonesContainer()?.localToGlobal(new Point(0, 0)) ?? new Point(0, 0);
        fly(AccrualsEffect.ROCKET_FLY_EFFECT, start, stone, autoRotate: true);
    }

    /// <param name="start">On the screen.</param>
    /// <param name="duration">In seconds; 0 to choose it by the distance.</param>
    protected void fly(string effect, Point start, GameStone stone, bool autoRotate = false, double duration = 0) =>
        _effectsLayer.createStarTween(start, _grid.localToGlobal(_grid.getPoint(stone.posX, stone.posY)), SPEED, () => onFlyComplete(stone),
            effect: AccrualsEffect.getEffect(effect), autoRotate: autoRotate, duration: duration);

    protected virtual void onFlyComplete(GameStone stone)
    {
        showExplosion(stone.posX, stone.posY, StoneAssets.ROCKET_EXPLOSION);
        land();
    }

    protected void land()
    {
        if (--flyCount == 0) base.applyExplode();
    }

    public override void applyExplode()
    {
        if (flyCount == 0) base.applyExplode();
    }
}
