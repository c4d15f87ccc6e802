/*
 * Pins the rules of GameField on small boards drawn as text: hits, swaps of looks, walks in a
 * direction, neighbours and barriers. A hit takes two steps, removeStone to mark it and
 * applyExplode to carry it out, and several tests check the state between them. Many also compare
 * StoneCounter, which has to agree with the board except while hits are simulated.
 */
using pellatrove.game.directionRules;
using pellatrove.game.selector;
using pellatrove.game.stoneGenerators;
using Xunit;

namespace pellatrove.game;

public class GameFieldTests
{
    [Fact]
    public void Bomb_under_a_net_takes_three_hits()
    {
        var level = new TestLevel("""
            rB
            r effect_bomb, netLevel 1
            """);
        var (field, bomb) = (level.field, level.stone(0, 0));

        // The net takes the first hit: the bomb can't explode yet, and applying the hit lowers
        // netLevel to 0 but keeps level 2.
        Assert.True(field.removeStone(bomb));
        Assert.False(bomb.canExplode());
        bomb.applyExplode();
        Assert.Equal((0, 2), (bomb.netLevel, bomb.level));

        Assert.True(field.removeStone(bomb));
        Assert.True(bomb.canExplode() && bomb.isDelayedExplosion());
        // Hitting the bomb again before the hit is applied is accepted but not added up:
        // explodedCount stays 1, and a single level is lost.
        Assert.True(field.removeStone(bomb));
        Assert.Equal(1, bomb.explodedCount);
        bomb.applyExplode();
        Assert.Equal(1, bomb.level);
        Assert.False(bomb.canMatch());
        Assert.Same(bomb, field.getStone(0, 0));

        // At level 1 the bomb has gone off once and waits in its cell. This hit destroys it,
        // leaves an empty stone marked afterRemove in its place, and makes any further hit on it
        // return false.
        Assert.True(field.removeStone(bomb));
        Assert.True(bomb.isDestroyed());
        Assert.Equal(StoneEffect.BOMB, bomb.counterEffect);
        var empty = field.getStone(0, 0)!;
        Assert.True(empty.stoneType == StoneType.EMPTY && empty.afterRemove);
        Assert.False(field.removeStone(bomb));
    }

    [Fact]
    public void Super_stone_of_a_colour_counts_as_super()
    {
        var level = new TestLevel("""
            rB
            r effect_super
            """);
        var (cell, counter) = (level.table.getCell(0, 0)!, level.get<StoneCounter>());
        // The red super stone passes as a regular stone but not as a red one, while the counter
        // finds it under both RED and SUPER.
        Assert.True(StoneSelector.REGULAR_STONES.check(cell));
        Assert.False(new BY_STONE_TYPE(StoneType.RED, false, -1).check(cell));
        Assert.Equal(1, counter.stoneNumById(StoneType.RED, StoneEffect.SUPER, 1, false));
        Assert.Equal(1, counter.stoneNumById(StoneType.SUPER, StoneEffect.SUPER, 1, false));

        // The snapshot keeps SUPER as the kind and not the red beneath it, so after the pop the
        // stone no longer passes as regular.
        cell.snapshotStashPush("cathand");
        var stone = cell.getStone()!;
        stone.stoneType = StoneType.BLUE;
        stone.effect = StoneEffect.NONE;
        cell.snapshotStashPop("cathand");
        Assert.Equal((StoneType.SUPER, StoneEffect.SUPER), (stone.getStoneType(), stone.effect));
        Assert.False(StoneSelector.REGULAR_STONES.check(cell));
    }

    [Fact]
    public void Shuffle_deals_the_looks_out_as_the_seed_says()
    {
        var level = new TestLevel("RRBR");
        level.field.shuffle(level.all());
        Assert.Equal("RBRR", level.picture);
        // Pins the random state after the shuffle, so a different number of draws is noticed even
        // if the picture stays the same.
        Assert.Equal(781, level.random.nextInt(1000));
    }

    [Fact]
    public void Walk_passes_holes_and_waiting_bombs_and_ends_on_its_last_swirl()
    {
        var level = new TestLevel("""
            ?????????
            ?????????
            ?????????
            ?????????
            RG@r#@B??
            ?????????
            r effect_bomb
            """);
        // Level 1 is that of a bomb which has exploded once and waits for its second explosion;
        // the walk has to step over it.
        level.stone(3, 4).setLevel(1);
        // The walk starts beside column 0, passes the bomb at 3 and the hole at 4, and ends on the
        // second swirl at 5, so the blue stone at 6 is never reached.
        var found = level.field.selectStonesByDirection(Direction.RIGHT, null, 0, 4, 9,
            new RULE_LINE_SELECTOR(2), new RULE_SKIP_DESTRUCTABLE());
        Assert.Equal([1, 2, 5], found.Select(stone => stone.posX));
    }

    [Fact]
    public void Walk_fills_a_list_up_to_its_limit()
    {
        var level = new TestLevel("RGBYO");
        // The limit of 2 includes the stone already in the list, so just one more is added.
        var list = level.field.selectStonesByDirection(Direction.RIGHT, null, 0, 0, 2, new RULE_ANY(), list: [level.stone(4, 0)]);
        Assert.Equal([4, 1], list.Select(stone => stone.posX));
    }

    [Fact]
    public void Neighbours_are_those_in_the_window()
    {
        var level = new TestLevel(Boards.OPEN);
        // Eight columns make column 7 the edge of the window. The stone at (8, 0) exists, but is
        // found only when the whole field is asked.
        level.field.setActiveSize(8, 8);
        Assert.Equal([(7, 1), (6, 0)], level.field.selectAround(level.stone(7, 0)).Select(Boards.place));
        Assert.Null(level.field.getStoneNear(7, 0, Direction.RIGHT, SelectType.ACTIVE_FIELD));
        Assert.NotNull(level.field.getStoneNear(7, 0, Direction.RIGHT, SelectType.ALL_FIELD));
    }

    [Fact]
    public void Simulated_hits_leave_the_counts_alone()
    {
        var level = new TestLevel("RB");
        var (field, red, counter) = (level.field, level.stone(0, 0), level.get<StoneCounter>());
        // While isUnit is set, a hit changes the board and is noted in removed, but the counter
        // still reports the red stone. Once it is off, the opposite holds.
        field.isUnit = true;
        field.removeStone(red);
        Assert.Equal([red], field.removed);
        Assert.Equal(".B", level.picture);
        Assert.Equal(1, counter.stoneNumById(StoneType.RED, null, 1, false));

        field.isUnit = false;
        field.removeStone(level.stone(1, 0));
        Assert.Equal([red], field.removed);
        Assert.Equal(0, counter.stoneNumById(StoneType.BLUE, null, 1, false));
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 1)]
    public void Update_lowers_a_level_only_when_forced(bool force, int expected)
    {
        var level = new TestLevel("""
            X
            X plate 3
            """);
        var (field, standing) = (level.field, level.stone(0, 0));
        // The stone passed in lends its kind and level, not its identity or its place 5, 5: the
        // standing stone is kept. Its level 3 drops to 1 only by force, and the counter must know
        // the resulting level.
        var updated = field.manualStoneUpdate(0, 0, new GameStone(StoneType.PLATE, 5, 5), force);
        Assert.Same(standing, updated);
        Assert.Equal(expected, standing.level);
        Assert.Equal(1, level.get<StoneCounter>().stoneNumById(StoneType.PLATE, null, expected, false));
    }

    [Fact]
    public void Hand_frees_the_board_until_it_puts_the_barriers_back()
    {
        var level = new TestLevel("""
            RXC
            R netLevel 1, mark true
            X plate 2, ice 2
            """, new RedShuffle());
        // Net, mark and ice go, and the plate gives way to a stone from the generator. Each state
        // is saved under "cathand", which is why popping that reason restores the whole row.
        level.field.removeBarriers();
        Assert.Equal("RRC", level.picture);
        Assert.False(level.stone(0, 0).isNet || level.stone(0, 0).mark || level.table.getCell(1, 0)!.hasIce());

        foreach (var cell in level.table.getRow(0)) cell!.snapshotStashPop("cathand");
        Assert.Equal("""
            RXC
            0,0 mark true, netLevel 1
            1,0 plate 2, ice 2
            """, BoardText.print(level.table));
    }

    /// <summary>
    /// Always deals red, so the stone that replaces the plate is known beforehand.
    /// </summary>
    class RedShuffle : GeneratorContainer
    {
        public override GameStone getShuffleStone(int posX, int posY) => new(StoneType.RED, posX, posY);
    }
}
