using Xunit;

namespace pellatrove.game.superBonuses;

public class SuperBonusesTests
{
    const string BOARD = """
        GYGYGYGYG
        OPOPOPOPO
        YGYRYGYGY
        POPOPOPOP
        GYGrbYGYG
        OPOPOPOPO
        YGYGYBYGY
        POPOPOPOP
        GYGRBYGYG
        """;

    /// <summary>The red stone is moved onto the blue one.</summary>
    [Theory]
    [InlineData("bomb", "bomb", "BIG_BOMB bombBomb", 24)]
    [InlineData("bomb", "diagonal_cross", "BIG_CROSS bombDiagonal", 45)]
    [InlineData("diagonal_cross", "diagonal_cross", "CROSS_DIAGONAL diagonalDiagonal", 33)]
    [InlineData("bomb", "vertical", "BIG_CROSS lineBomb", 45)]
    [InlineData("horizontal", "diagonal_cross", "CROSS_DIAGONAL lineDiagonal", 33)]
    [InlineData("horizontal", "vertical", "CROSS lineLine", 17)]
    [InlineData("square", "bomb", "INVISIBLE, SQUARE bombSquare", 11)]
    [InlineData("diagonal_cross", "square", "INVISIBLE, SQUARE squareDiagonal", 13)]
    [InlineData("square", "horizontal", "INVISIBLE, SQUARE lineSquare", 11)]
    [InlineData("square", "square", "INVISIBLE, SQUARE squareSquare", 5)]
    [InlineData("square", "super", "INVISIBLE, SUPER_SQUARE squareSuper", 6)]
    [InlineData("super", "bomb", "INVISIBLE, SUPER_BOMB bombSuper", 13)]
    [InlineData("diagonal_cross", "super", "INVISIBLE, SUPER_DIAGONAL superDiagonal", 22)]
    [InlineData("super", "super", "INVISIBLE, SUPER_SUPER superSuper", 81)]
    [InlineData("ice_cream", "bomb", "ICE_CREAM_ROLL_BONUS", 16)]
    [InlineData("horizontal", "ice_cream", "ICE_CREAM_ROLL_BONUS", 41)]
    [InlineData("super", "ice_cream", "INVISIBLE, ICE_CREAM_SUPER iceCreamSuper", 81)]
    [InlineData("ice_cream", "ice_cream", "INVISIBLE, ICE_CREAM_SUPER iceCreamSuper", 81)]
    public void Pair(string moved, string partner, string combinations, int destroyed)
    {
        var level = new TestLevel($"{BOARD}\nr effect_{moved}\nb effect_{partner}");
        level.random.initSeed(1);
        var found = level.swap((3, 4), (4, 4));
        Assert.Equal(combinations, string.Join(", ", found.Select(each => $"{each.effect.name} {each.subType}".Trim())));

        level.explode(found);
        Assert.Equal(-destroyed, level.get<LevelCounter>().getValue(LevelCounter.STONE_COUNT));
    }

    [Fact]
    public void Line_with_bomb_hits_twice_where_rows_and_columns_cross()
    {
        var level = new TestLevel("""
            GYPGO
            XXOYP
            YgpOB
            OGYXP
            PGXYB
            p effect_bomb
            X plate 2
            """);
        level.explode(level.swap((1, 2), (2, 2)));
        Assert.Equal("G...O\nX....\n.....\n.....\nP.X.B", BoardText.print(level.table));
    }

    [Fact]
    public void Super_with_line_turns_the_colour_into_lines()
    {
        var level = new TestLevel("""
            PYGrGP
            OGYrsR
            PGOBRO
            GPGPGO
            BRYGGG
            3,0 effect_vertical
            """);
        level.random.initSeed(1);
        level.explode(level.swap((4, 1), (3, 1)));
        Assert.Equal("PYG...\nOGY...\nPGO...\nGPG...\n......", level.picture);
        Assert.Equal(3, level.drawsSince(1));
    }

    [Theory]
    [InlineData("RRRsR/GBGBG/BGBGR", "...r./GBGBG/BGBG.")]
    [InlineData("GRRsR/GBGBG/BGBGR", "G..../GBGBG/BGBG.")]
    public void Super_leaves_the_stones_of_a_match_that_makes_a_bonus(string board, string expected)
    {
        var level = new TestLevel(board.Replace('/', '\n'));
        level.explode(level.swap((3, 0), (4, 0)));
        Assert.Equal(expected, level.picture.Replace('\n', '/'));
    }

    [Fact]
    public void Ice_cream_rolls_the_way_it_is_moved()
    {
        const string board = "GYGYG\nOiPOP\nYGYGY";
        var level = new TestLevel(board);
        level.explode(level.swap((1, 1), (2, 1)));
        Assert.Equal("GY...\nO....\nYG...", level.picture);

        Assert.Empty(new TestLevel(board).swap((2, 1), (1, 1)));
    }

    [Theory]
    [InlineData("ssF", "2,0 fish 6", "..F", "2,0 fish 3")]
    [InlineData("ssR", "2,0 amberLevel 5", "..R", "2,0 amberLevel 3")]
    [InlineData("siR", "2,0 ice 3", "...", "2,0 ice 1")]
    [InlineData("siX", "2,0 plate 3", "..X", "")]
    public void Whole_board_is_hit_more_than_once(string board, string legend, string expected, string left)
    {
        var level = new TestLevel($"{board}\n{legend}");
        level.explode(level.swap((0, 0), (1, 0)));
        Assert.Equal($"{expected}\n{left}".Trim(), BoardText.print(level.table));
    }

    [Fact]
    public void Two_bombs_blast_a_large_block_twice()
    {
        var level = new TestLevel($"{BOARD}\nr effect_bomb\nb effect_bomb");
        var play = new HeadlessPlay(level);
        play.explode(level.swap((3, 4), (4, 4)));
        play.fall();
        play.explode(level.field.explodeDelayed());
        Assert.Equal("""
            .........
            O.......O
            YG.....GY
            POG...GOP
            GY.....YG
            OP.....PO
            YG.....GY
            PO.....OP
            GY.....YG
            """, level.picture);
        Assert.Empty(level.field.explodeDelayed());
    }
}
