/*
 * Checks a whole explosion step: matches are found, their stones and neighbouring blockers are
 * hit, bonuses appear, counters change and events announce the result. Most tests let a helper
 * find and explode the matches, then compare the printed board and the counters; some pass
 * combinations made by hand. Events matter for the order: the board is complete before the views
 * are told, and the step ends when they report back. With isUnit set, the step is only simulated.
 */
using pellatrove.game.events;
using pellatrove.game.pathFinders;
using pellatrove.game.selector;
using pellatrove.graphics;
using vantex.events;
using Xunit;

namespace pellatrove.game;

public class ExploderTests
{
    [Fact]
    public void Strongest_match_wins_and_leaves_its_bonus()
    {
        var level = new TestLevel("""
            RRRRR
            BBGBB
            BBYYY
            """);
        var found = explodeMatches(level);

        Assert.Equal(
            [(1, 0, StoneEffect.SUPER), (1, 2, StoneEffect.SQUARE), (4, 2, StoneEffect.NONE)],
            found.Select(match => (match.stone.posX, match.stone.posY, match.effectTemp)));
        Assert.Equal("""
            .s...
            ..GBB
            .b...
            1,0 effect_super
            1,2 effect_square
            """, BoardText.print(level.table));
        Assert.Equal(
            new() { ["red"] = 5, ["blue"] = 3, ["yellow"] = 3, ["random_type"] = 1, ["stone_count"] = -10, ["scores"] = 780 },
            level.get<LevelCounter>().data);
    }

    [Fact]
    public void Blocker_beside_two_matches_is_hit_by_both()
    {
        var level = new TestLevel("""
            RRRG
            RXBY
            RPPP
            X plate 3
            """);
        explodeMatches(level);

        Assert.Equal("""
            r..G
            .XBY
            ....
            0,0 effect_bomb
            """, BoardText.print(level.table));
        // X starts with 3 plates and loses one for each match, not one for each neighbour: two of
        // the red stones touch it, but together they take a single plate. The new bomb is at level
        // 2.
        Assert.Equal((1, 2), (level.stone(1, 1).level, level.stone(0, 0).level));

        level.get<AbstractStonePathfinder>().findStonesPaths();
        Assert.Equal("....\n.X.G\nr.BY", level.picture);
        // The new bomb has fallen to 0,2 but must not be among those waiting to go off, as it
        // hasn't been set off yet.
        Assert.Empty(level.field.explodeDelayed());
    }

    [Theory]
    [InlineData("R amberLevel 1, netLevel 1", "R netLevel 1", "destroyAmber 3")]
    [InlineData("R netLevel 2", "R netLevel 1", "")]
    [InlineData("R netLevel 1, ice 1", "R ice 1", "destroyNet 3")]
    [InlineData("R ice 2", ". ice 1", "red 3, stone_count -3")]
    [InlineData("R ink 1, ice 1", ". ice 1", "ink_element 0, ink_element_destroy 3, red 3, stone_count -3")]
    [InlineData("R mark true, ice 1", ". mark false", "ice 3, mark 3, red 3, stone_count -3")]
    public void Match_takes_the_outermost_layer(string before, string after, string counters)
    {
        // Stones under amber match nothing themselves, but a blast reaches them.
        var level = new TestLevel("RRR\n" + before);
        level.get<Exploder>().explodeCombinations([new(level.stone(0, 0), null, [level.stone(1, 0), level.stone(2, 0)])]);

        // The first character of the expected text fills the row and also opens the legend, so ".
        // ice 1" means three empty cells with one layer of ice each.
        var expected = new TestLevel($"{after[0]}{after[0]}{after[0]}\n{after}");
        Assert.Equal(BoardText.print(expected.table), BoardText.print(level.table));
        Assert.Equal(counters, countersOf(level));
    }

    [Theory]
    [InlineData(false, false, "...")]
    [InlineData(true, false, "R..")]
    [InlineData(true, true, "...")]
    public void Main_stone_may_stay(bool skip, bool process, string expected)
    {
        var level = new TestLevel("RRR");
        level.get<Exploder>().explodeCombinations(
        [
            new Combination(level.stone(0, 0), null, [level.stone(1, 0), level.stone(2, 0)])
            {
                // Skipping alone keeps the stone at 0,0. When processing is requested as well,
                // that wins and the stone goes.
                skipMainStoneExplosion = skip,
                processMainStoneExplosion = process,
            },
        ]);
        Assert.Equal(expected, level.picture);
    }

    [Fact]
    public void Mark_of_a_new_bonus_counts_once_and_costs_no_second_layer()
    {
        var level = new TestLevel("""
            RRRR
            R mark true, ice 2
            """);
        explodeMatches(level);
        Assert.Equal("""
            ..r.
            0,0 ice 1
            1,0 ice 1
            2,0 effect_vertical, ice 1
            3,0 ice 1
            """, BoardText.print(level.table));
        // All four marks count, including the one under the new bonus at 2,0, which is reported
        // separately. That extra report must not hit the cell again: its ice is down from 2 to 1
        // like the rest.
        Assert.Equal("mark 4, random_type 1, red 3, stone_count -3", countersOf(level));
    }

    [Fact]
    public void Water_is_counted_out()
    {
        var level = new TestLevel("""
            RRR
            W.X
            """);
        explodeMatches(level);
        Assert.Equal("...\n...", level.picture);
        // The counter water holds what is left, 0, and water_destroy what went. Three red stones,
        // the W and the X make up the -5.
        Assert.Equal("plate 1, red 3, stone_count -5, water 0, water_destroy 1", countersOf(level));
    }

    [Fact]
    public void Views_get_a_complete_board_and_end_the_step()
    {
        var level = new TestLevel("RRRR.X");
        var (bus, target) = (level.get<IEventDispatcher>(), level.stone(5, 0));
        var log = new List<string>();
        // The picture and the flag are taken at the moment of each event, which shows what a
        // listener would see. At the first one the matched stones are already gone and the bonus
        // is in place, but destroyFromSquare still holds.
        bus.addEventListener(ExploderEvent.EXPLOSION_VIEW, _ => log.Add($"show {level.picture} {target.destroyFromSquare}"));
        bus.addEventListener(Exploder.STONES_EXPLODED, _ => log.Add($"fall {target.destroyFromSquare}"));

        target.destroyFromSquare = true;
        explodeMatches(level);
        Assert.Equal(["show ..r..X True"], log);
        // Until the views report that they are done, STONES_EXPLODED isn't sent. The flag is
        // cleared before that event goes out, so its listeners see False.
        bus.dispatchEvent(new GameEvent(GameEvent.EXPLOSION_VIEW_COMPLETE));
        Assert.Equal(["show ..r..X True", "fall False"], log);

        log.Clear();
        // With nothing to explode there is nothing to show, so the step ends at once without
        // waiting for the views.
        level.get<Exploder>().explodeCombinations([]);
        Assert.Equal(["fall False"], log);
    }

    [Fact]
    public void Simulated_step_leaves_layers_levels_and_counters()
    {
        var level = new TestLevel("""
            RRR
            BXB
            R ice 2
            X plate 2
            """);
        // Must be set before the search and the explosion, as it makes the step leave the lasting
        // state alone.
        level.field.isUnit = true;
        var matches = level.field.findCombinations(level.all(), findSuper: false);
        var explosions = level.get<Exploder>().doExplodeCombinations(matches);

        // Except also drops repeats, so this says that BARRIER occurs somewhere in the trees and
        // no other effect besides NONE. The blocker is reported as hit, yet its plates, the ice
        // and the counters below stay as they were.
        Assert.Equal([ExplosionEffect.BARRIER], explosions.SelectMany(all).Select(each => each.effect).Except([ExplosionEffect.NONE]));
        Assert.Equal((2, 2), (level.stone(1, 1).level, level.table.getCell(0, 0)!.iceLevel));
        Assert.Equal("", countersOf(level));
    }

    /// <summary>Explodes what matches on the board, as a cascade does.</summary>
    static List<Combination> explodeMatches(TestLevel level)
    {
        // Without this switch the collector leaves no bonus behind. The matches are returned as
        // found, so their order can be checked after the explosion.
        level.get<BonusCollector>().enabled = true;
        var matches = level.field.findCombinations(
            level.field.selectStones(StoneSelector.MOVABLE, SelectType.ACTIVE_FIELD), findSuper: false);
        level.get<Exploder>().explodeCombinations(matches);
        return matches;
    }

    /// <summary>
    /// Walks the whole tree, each explosion before its children.
    /// </summary>
    static IEnumerable<Explosion> all(Explosion explosion) => explosion.explosions.SelectMany(all).Prepend(explosion);

    /// <summary>All counters but the score.</summary>
    static string countersOf(TestLevel level) => string.Join(", ",
        level.get<LevelCounter>().data.Where(entry => entry.Key != LevelCounter.SCORES)
            .OrderBy(entry => entry.Key, System.StringComparer.Ordinal).Select(entry => $"{entry.Key} {entry.Value}"));
}
