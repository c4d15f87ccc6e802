/*
 * Checks stones on a TestBoard down to their single fields: how a bomb under a net uses up its
 * hits, how a red SUPER stone is matched, counted and restored, and how the health of a poster
 * follows the ice on its cells. The test runner makes a new instance for each test, so _board
 * isn't shared between them. In the bomb test removeStone registers a hit and applyExplode puts it
 * into effect, and each step builds on the one before.
 */
using pellatrove.game.data;
using pellatrove.game.selector;
using Xunit;

namespace pellatrove.game;

public class StonesOnBoardTests
{
    readonly TestBoard _board = new();

    [Fact]
    public void Bomb_under_a_net_leaves_the_board_on_the_third_hit()
    {
        var bomb = _board.put(4, 4, StoneType.RED);
        bomb.effect = StoneEffect.BOMB;
        bomb.netLevel = 1;

        Assert.True(_board.field.removeStone(bomb));
        Assert.False(bomb.canExplode());
        bomb.applyExplode();
        // The net takes the first hit and falls from 1 to 0, while the bomb keeps both of its
        // levels.
        Assert.Equal((0, 2), (bomb.netLevel, bomb.level));

        Assert.True(_board.field.removeStone(bomb));
        Assert.True(bomb.canExplode() && bomb.isDelayedExplosion());
        Assert.True(_board.field.removeStone(bomb));
        Assert.Equal(1, bomb.explodedCount); // a fired bomb takes no hit until this one is applied
        bomb.applyExplode();
        // One level is gone. The bomb has fired and can't match any more, but it still holds its
        // cell until the third hit.
        Assert.Equal((1, false), (bomb.level, bomb.canMatch()));
        Assert.Same(bomb, _board.field.getStone(4, 4));

        Assert.True(_board.field.removeStone(bomb));
        Assert.Equal((true, StoneEffect.BOMB), (bomb.isDestroyed(), bomb.counterEffect));
        // The cell isn't left without a stone: an EMPTY one marked afterRemove takes the place of
        // the bomb, and a further hit on the bomb itself is refused.
        var left = _board.field.getStone(4, 4)!;
        Assert.Equal((StoneType.EMPTY, true), (left.stoneType, left.afterRemove));
        Assert.False(_board.field.removeStone(bomb));
    }

    [Fact]
    public void Red_super_stone_counts_as_super_and_loses_its_colour_in_a_snapshot()
    {
        var cell = _board.table.getCell(2, 3)!;
        var stone = _board.put(2, 3, StoneType.RED, StoneEffect.SUPER);
        var counter = _board.get<StoneCounter>();
        counter.update();

        Assert.True(StoneSelector.REGULAR_STONES.check(cell));
        Assert.False(new BY_STONE_TYPE(StoneType.RED, false, -1).check(cell));
        // The same stone is found under both RED and SUPER, although the selector for RED passes
        // it by.
        Assert.Equal(1, counter.stoneNumById(StoneType.RED, StoneEffect.SUPER, 1, false));
        Assert.Equal(1, counter.stoneNumById(StoneType.SUPER, StoneEffect.SUPER, 1, false));

        cell.snapshotStashPush("cathand");
        stone.stoneType = StoneType.BLUE;
        stone.effect = StoneEffect.NONE;
        cell.snapshotStashPop("cathand");
        // The stone was RED when it was pushed but comes back with SUPER as its type. That is why
        // REGULAR_STONES, which took this cell at first, now refuses it.
        Assert.Equal((StoneType.SUPER, StoneEffect.SUPER), (stone.getStoneType(), stone.effect));
        Assert.False(StoneSelector.REGULAR_STONES.check(cell));
    }

    [Fact]
    public void Poster_is_as_healthy_as_it_has_iced_cells()
    {
        foreach (var (x, y) in new[] { (2, 2), (3, 2), (4, 3) })
            _board.table.getCell(x, y)!.iceLevel = 1;
        // The poster spans the six cells from 2,2 to 4,3. Three have ice, but a null cell doesn't
        // count, so the health below is 2 and not 3.
        _board.table.getCell(4, 3)!.isNull = true;

        var poster = new Poster(_board.table.getCell(2, 2)!, _board.table.getCell(4, 3)!);
        Assert.Equal((2, 0.5, false), (poster.indexSize, Poster.getScaleBySize(poster.size), poster.hasOpenedCell()));
        poster.updateHealthAreas(_board.field);
        Assert.Equal((2, true), (poster.health, poster.hasOpenedCell()));

        var iced = _board.table.getCell(3, 2)!;
        Assert.True(iced.getActivePoster() && poster.hit(iced));
        // A cell takes one hit only, and a cell outside the poster none. The health has gone from
        // 2 to 1, and addHealth brings it back to 2.
        Assert.False(poster.hit(iced));
        Assert.False(poster.hit(_board.table.getCell(0, 0)!));
        poster.addHealth(iced);
        Assert.Equal(2, poster.health);
    }
}
