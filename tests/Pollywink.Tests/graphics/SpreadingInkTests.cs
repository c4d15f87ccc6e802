using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.graphics;
using pellatrove.graphics.effects;
using pellatrove.graphics.layers;
using Xunit;

namespace Pollywink.Tests.graphics;

public class SpreadingInkTests
{
    /// <summary>Ink comes out of an inkwell and onto a stone, also when neither can be seen.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void PlayGoesOnWhenInkHasCome(bool isBroken)
    {
        using var level = new ShownLevel("""
            BGYPI
            GYPBY
            YPBGP
            RRBRY
            PGYPB
            4,2 ink 1
            """, "50, red 60");
        if (isBroken)
            foreach (var effect in (ConcreteEffect[])
                [ConcreteEffect.INKWELL_SPREAD, ConcreteEffect.INK_CREATE_FROM_SPOT, ConcreteEffect.INK_ELEMENT_CREATE])
                level.get<EffectsLayer>().addEffect(effect, new Broken());
        var cell = level.field.getCell(4, 2)!;
        cell.inkCounter = InkController.MOVES_BEFORE_INK_ELEMENT;

        level.drag(3, 3, Direction.LEFT);
        Assert.True(level.waitFor(GameEvent.ACTIVATE_INTERACTION));
        Assert.Equal((1, false), (level.field.getStone(4, 2)!.inkElementLevel, cell.hasInk()));
        level.wait(1);
        level.check();
    }

    class Broken : ConcreteEffectBase
    {
        public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction) =>
            throw new InvalidOperationException("It has no picture.");
    }
}
