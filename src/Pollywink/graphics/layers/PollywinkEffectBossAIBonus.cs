using pellatrove.domain;
using pellatrove.game;
using pellatrove.graphics.effects;
using vantex.geom;

namespace pollywink.graphics.layers;

/// <summary>Bonuses take the place of the rockets.</summary>
public class PollywinkEffectBossAIBonus : EffectBossAIBonus
{
    /// <summary>In seconds.</summary>
    const float FLIGHT = 1.1f;

    protected override void startFly(GameStone stone)
    {
        var colors = StoneType.regulars;
        var screen = Repository.getInstance();
        var start = new Point(Random.Shared.Next(2) * screen.stageWidth, screen.stageHeight / 2f);
        fly($"{colors[Random.Shared.Next(colors.Count)].name}_effect_square", start, stone, duration: FLIGHT);
    }

    protected override void onFlyComplete(GameStone stone) => land();
}
