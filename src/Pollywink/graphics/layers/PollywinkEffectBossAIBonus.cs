using System;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.graphics.effects;
using pellatrove.ui.accrualsEffect;
using vantex.geom;

namespace pollywink.graphics.layers;

/// <summary>Bonuses come flying from beside the board. They go off when the last one has arrived.</summary>
public class PollywinkEffectBossAIBonus : StoneEffectBase
{
    // In seconds.
    public const float DELAY_FLY = 0.6f;
    const float FLIGHT = 1.1f;

    /// <summary>Those that are still under way.</summary>
    protected int flyCount;

    public override void preprocessing() => flyCount = 0;

    public override void updateChild(Explosion child, int index)
    {
        if (!child.stone.destroyFromSquare) return;

        flyCount++;
        Delayed.call1(DELAY_FLY, startFly, child.stone);
    }

    protected virtual void startFly(GameStone stone)
    {
        var colors = StoneType.regulars;
        var effect = AccrualsEffect.getEffect($"{colors[Random.Shared.Next(colors.Count)].name}_effect_square");
        var screen = Repository.getInstance();
        var start = new Point(Random.Shared.Next(2) * screen.stageWidth, screen.stageHeight / 2f);
        var target = _grid.localToGlobal(_grid.getPoint(stone.posX, stone.posY));
        _effectsLayer.createStarTween(start, target, 0.7, onFlyComplete, effect: effect, duration: FLIGHT);
    }

    protected virtual void onFlyComplete()
    {
        if (--flyCount == 0) base.applyExplode();
    }

    public override void applyExplode()
    {
        if (flyCount == 0) base.applyExplode();
    }
}
