/*
 * Checks what bonus stones do when they go off: the cells each blast reaches, chains from one
 * bonus to the next, and the targets that squares, keys and supers choose. Most tests write a
 * board as text, explode a match or one stone and compare the picture that is left. Where chance
 * takes part, a seed is set first, and some tests also count the draws, so that a change in the
 * use of random numbers shows up. Target choice is also tested alone, through squareArray.
 */
using pellatrove.dataSourcesObjs;
using pellatrove.game.controllers;
using pellatrove.game.stoneGenerators;
using Xunit;

namespace pellatrove.game;

public class BonusProcessorTests
{
    [Fact]
    public void Bomb_blasts_now_and_again_after_the_fall()
    {
        var level = new TestLevel("""
            PYYP
            GOBG
            RrRO
            BOPG
            r effect_bomb
            """);
        var play = new HeadlessPlay(level);
        play.explode(play.matches());
        play.fall();
        // The first blast clears rows 1 to 3 of columns 0 to 2 except the bomb itself. The stones
        // above then fall, and the P of the last column slides sideways on top of the Y in column
        // 2.
        Assert.Equal("....\n...G\n.YPO\nPrYG", level.picture);

        // The bomb goes off again from the cell it fell to, 1,3, so this call must come after the
        // fall. Afterwards none is left waiting.
        play.explode(level.field.explodeDelayed());
        play.fall();
        Assert.Equal("....\n....\n...G\n..OG", level.picture);
        Assert.Empty(level.field.explodeDelayed());
    }

    [Fact]
    public void Square_flies_to_a_target_that_the_match_leaves()
    {
        var level = new TestLevel("""
            XGYBX
            GYBOG
            BXGYO
            RrRPX
            r effect_square
            """);
        level.random.initSeed(3);
        level.explodeMatches();
        // The X at 1,2 touches the match and goes with it, so spending the square on it would be a
        // waste. With seed 3 it flies to the X at 4,0; the other two corners keep theirs.
        Assert.Equal("XGYB.\nGYBOG\nB.GYO\n...PX", level.picture);
        // Exactly three draws may be used; one more or less would shift every later random choice.
        Assert.Equal(3, level.drawsSince(3));
    }

    /// <summary>The stone in the middle of the second row goes off.</summary>
    [Theory]
    [InlineData("OPOPO/G@rGG/OPOPO", "", "OPOPO/G..../OPOPO")]
    [InlineData("OPOPO/G@rGG/OPOPO", "1,1 amberLevel 1", "OPOPO/.@.../OPOPO")]
    [InlineData("OPOPO/G@rGG/OPOPO", "r effect_diagonal_cross", "O.O.O/G@.GG/O.O.O")]
    [InlineData("OPOPO/G@rGG/OPOPO", "r effect_vertical", "OP.PO/G@.GG/OP.PO")]
    [InlineData("OPOPO/GGrGG/OPOPO", "r effect_bomb", "O...O/G.r.G/O...O")]
    public void Blast(string board, string legend, string expected)
    {
        // Slashes stand for line breaks, in the board as in the legend. Without a legend the r
        // clears its row: a plain @ stops the blast and is lost, which saves the G behind it. An @
        // under amber stays, and the blast goes on to that G.
        var level = new TestLevel($"{board}/{legend}".Replace('/', '\n'));
        level.explode(2, 1);
        Assert.Equal(expected, level.picture.Replace('\n', '/'));
    }

    [Fact]
    public void Chain_goes_to_the_end_of_each_blast_before_the_next()
    {
        var level = new TestLevel("""
            GOG
            RRr
            GOb
            OGY
            r effect_vertical
            b effect_horizontal
            """);
        var match = new Combination(level.stone(0, 1), null, [level.stone(1, 1), level.stone(2, 1)]) { userMarch = true };
        // Each entry reads place, own effect, effect of the parent, then its children in brackets.
        // The vertical blast from 2,1 reaches 2,2, whose row is finished inside the brackets
        // before 2,3 follows.
        Assert.Equal(
            "0,1 NONE<NONE (1,1 NONE<NONE 2,1 VERTICAL<NONE (2,0 NONE<VERTICAL"
            + " 2,2 HORIZONTAL<HORIZONTAL (1,2 NONE<HORIZONTAL 0,2 NONE<HORIZONTAL) 2,3 NONE<VERTICAL))",
            describe(level.get<Exploder>().doExplodeCombinations([match])));
    }

    [Fact]
    public void New_bonus_survives_the_blasts_of_its_own_match()
    {
        // The old bonus at 2 sweeps the whole row, including both G, while the four matched stones
        // leave a new bonus at 3. That one must not be caught by the sweep.
        var level = new TestLevel("GRrRRG");
        level.explodeMatches();
        Assert.Equal("...r..", level.picture);
    }

    [Theory]
    [InlineData("pink", 13, "RG.GR")]
    [InlineData("green", 1, "R...R")]
    public void Super_that_a_blast_sets_off_draws_colours_until_one_is_there(string colour, int draws, string expected)
    {
        // The source offers a single colour. Pink isn't on the board, so the super gives up after
        // 13 draws and only it disappears; green is found with the first draw and both G go.
        var level = new TestLevel("RGsGR", Drops.source(
            new ParsedStoneDataSource { type = StoneType.getStoneType(colour), onStart = true }));
        level.random.initStonesSeed(1);
        level.explode(2, 0);
        Assert.Equal(expected, level.picture);
        Assert.Equal(draws, level.stoneDrawsSince(1));
    }

    [Fact]
    public void Keys_of_one_step_take_different_locks()
    {
        // Three keys meet two locks. If two keys chose the same lock, an L could remain.
        var level = new TestLevel("rrrGLL\nr effect_key");
        level.explodeMatches();
        Assert.Equal("...G..", level.picture);
    }

    [Fact]
    public void Ice_cream_rolls_across_the_way_of_the_one_that_set_it_off()
    {
        var level = new TestLevel("""
            GYGYGYG
            OPOPOPO
            YGYGYGY
            iPOPiPO
            GYGYGYG
            OPOPOPO
            YGYGYGY
            """);
        // The swap sends the first ice cream to 1,3, from where it clears rows 2 to 4 to the
        // right. It meets the second at 4,3, which rolls upwards and clears columns 3 to 5. Had
        // that one kept to the row, rows 0 and 1 would be whole.
        level.explode(level.swap((0, 3), (1, 3)));
        Assert.Equal("""
            GYG...G
            OPO...O
            Y......
            .......
            G......
            OPOPOPO
            YGYGYGY
            """, level.picture);
    }

    /// <summary>A square without a partner looks for one target.</summary>
    [Theory]
    [InlineData("rGGFG", "", 3)]
    [InlineData("rGGFG", "2,0 ice 1", 3)]
    [InlineData("rGGGG", "2,0 ice 1/4,0 ice 3", 4)]
    [InlineData("rGGXX", "3,0 plate 2", 3)]
    [InlineData("rGGbG", "", 3)]
    [InlineData("rG123", "", 1)]
    public void Square_takes_what_is_wanted_most(string board, string legend, int target)
    {
        var level = new TestLevel($"{board}/{legend}".Replace('/', '\n'));
        level.random.initSeed(1);
        // The dictionary names stones already taken, here the square itself, so it can't be its
        // own target. The rows rank the rest: F goes before ice, thick ice before thin, an X with
        // more plates before one with fewer, and a bonus before a plain stone.
        var chosen = level.get<BonusProcessor>().squareArray(level.stone(0, 0), 1, new() { [level.stone(0, 0)] = true });
        Assert.Equal([target], chosen.Select(stone => stone.posX));
    }

    [Fact]
    public void Square_that_paints_looks_for_bare_cells_first()
    {
        var level = new TestLevel("rFWGF", new AllGoals());
        level.random.initSeed(1);
        var square = level.stone(0, 0);
        var chosen = level.get<BonusProcessor>().squareArray(
            square, 1, new() { [square] = true }, cellColor: CellColor.LIGHT);
        // Stones F are preferred in the test above, but a square that brings a cell colour passes
        // over both of them and takes the G at 3.
        Assert.Equal([3], chosen.Select(stone => stone.posX));
    }

    /// <summary>
    /// Answers yes for whatever is asked, so every kind of stone or cell counts as a goal of the
    /// level.
    /// </summary>
    class AllGoals() : LevelCompleteController([], new GameField())
    {
        public override bool hasRequirment(string type, string? subType = null) => true;
    }

    static string describe(IEnumerable<Explosion> explosions) => string.Join(" ", explosions.Select(describe));

    /// <summary>
    /// Calls itself for the children, so the text keeps both the order and the nesting of the tree.
    /// </summary>
    static string describe(Explosion explosion)
    {
        var own = $"{explosion.posX},{explosion.posY} {explosion.effect.name}<{explosion.parentEffect.name}";
        return explosion.explosions.Count == 0 ? own : $"{own} ({describe(explosion.explosions)})";
    }
}
