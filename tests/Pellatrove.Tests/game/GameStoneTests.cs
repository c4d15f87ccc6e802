/*
 * Pins GameStone on its own, without a field. A hit is marked with markExplode and takes effect in
 * applyExplode, one layer at a time.
 */
using Xunit;

namespace pellatrove.game;

public class GameStoneTests
{
    [Fact]
    public void Hits_take_the_coverings_in_their_order_before_the_stone()
    {
        var stone = new GameStone(StoneType.RED, 0, 0) { sandLevel = 1, netLevel = 1, inkElementLevel = 1, amberLevel = 1 };
        // Each hit removes one digit, from the left: amber, ink element, net, sand, and the stone
        // itself last. The query is lazy, so the hits run during the assertion.
        var layers = Enumerable.Range(0, 5).Select(_ =>
        {
            stone.markExplode();
            stone.applyExplode();
            return $"{stone.amberLevel}{stone.inkElementLevel}{stone.netLevel}{stone.sandLevel}{stone.level}";
        });
        Assert.Equal(["01111", "00111", "00011", "00001", "00000"], layers);
    }

    [Fact]
    public void Hit_that_finds_nothing_to_take_is_forgotten()
    {
        // The mark is dropped when applied, so it can't add to a later hit.
        var swipe = new GameStone(StoneType.SWIPE, 0, 0);
        swipe.markExplode();
        swipe.applyExplode();
        Assert.Equal((0, 1), (swipe.explodedCount, swipe.level));
    }

    [Fact]
    public void Last_move_points_back_and_is_none_after_a_diagonal()
    {
        var stone = new GameStone(StoneType.RED, 3, 4);
        // Rows grow downwards: from 4 to 7 the stone moves down, and TOP points back.
        stone.setPosition(3, 7);
        Assert.Equal(Direction.TOP, stone.lastMove);
        stone.setPosition(4, 8);
        Assert.Null(stone.lastMove);
    }

    [Fact]
    public void Simulated_move_leaves_no_trace()
    {
        var stone = new GameStone(StoneType.RED, 0, 0, StoneEffect.SUPER) { netLevel = 1 };
        stone.setLevel(1);

        stone.stoneType = StoneType.BLUE;
        stone.effect = StoneEffect.BOMB;
        stone.markExplode();
        stone.saveCounterEffect();
        // Restores the values given here and clears the marks of the hit. The colour stays red
        // underneath, though stoneType reads SUPER because of the effect.
        stone.unitTest(StoneType.RED, StoneEffect.SUPER, false, 1, 1, 0, 0, 0, false, false, null);

        Assert.Equal((StoneType.RED, StoneType.SUPER), (stone.getStoneType(), stone.stoneType));
        Assert.Equal((1, 1, 0, false), (stone.level, stone.netLevel, stone.explodedCount, stone.exploded));
        Assert.Null(stone.counterEffect);
    }
}
