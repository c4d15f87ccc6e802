/*
 * Plays a thousand moves on a seeded board and compares the final board, the stone count and the
 * next random number with a fixed text. The same game is repeated under several cultures, since
 * parsing, formatting or casing that follows the culture would change its course.
 */
using System.Globalization;
using pellatrove.dataSourcesObjs;
using Xunit;

namespace pellatrove.game;

public class HeadlessPlayTests
{
    /// <summary>
    /// Whoever plays the same moves on the same seed gets the same board: on any computer, in any language, in any build.
    /// A change of this end breaks the replays of players; when the rules were meant to change, take over the new one.
    /// </summary>
    const string END = """
        GGOYRYBBs
        YRYBORBYY
        GyRYBOGYG
        BROBGBOBO
        OOGOGBGGB
        RbBYYOOBO
        OyYOROyOB
        YOGGRGRGG
        wYwRwBBoO
        81 286
        """;

    /// <summary>
    /// The cultures differ in ways that disturb text handling: Czech and Lithuanian write a decimal
    /// comma, and Turkish has its own casing of the letter i.
    /// </summary>
    [Theory]
    [InlineData("en")]
    [InlineData("cs")]
    [InlineData("lt")]
    [InlineData("tr")]
    [InlineData("ar")]
    public void Thousand_moves_end_alike_everywhere(string culture)
    {
        var usual = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        try
        {
            Assert.Equal(END, playThousandMoves());
        }
        finally
        {
            // Restored even after a failure, so that later tests on this thread don't inherit the
            // culture.
            CultureInfo.CurrentCulture = usual;
        }
    }

    static string playThousandMoves()
    {
        var level = new TestLevel(string.Join('\n', Enumerable.Repeat(".........", 9)
            .Concat(Enumerable.Range(0, 9).Select(x => $"{x},0 dropArrow 1"))), rules());
        var counter = level.get<LevelCounter>();
        // Keeps the game from running out of moves before the loop ends.
        counter.setCounterValue(LevelCounter.HAS_MOVES, int.MaxValue);
        var play = new HeadlessPlay(level);
        // The board starts empty, so it has to be filled and come to rest before moves can be
        // searched.
        play.fall();
        play.settle();

        for (var i = 0; i < 1000; i++)
        {
            var moves = play.moves();
            // The running index varies the choice without drawing a random number. It needs at
            // least one possible move; an empty list would end in a division by zero.
            var move = moves[i % moves.Count];
            Assert.True(play.move(move.stone, move.direction!));
        }
        return $"{level.picture}\n{counter.getValue(LevelCounter.STONE_COUNT)} {level.random.nextInt(1000)}";
    }

    /// <summary>
    /// Five colours, with bonus and special stones at small shares, so that a long game meets many
    /// rules.
    /// </summary>
    static FieldBuilderDO rules()
    {
        var stones = new BalanceStonesDataSource { weighted = true };
        foreach (var kind in StoneType.regulars.Take(5)) stones.children.Add(new() { type = kind });
        foreach (var effect in new[] { StoneEffect.VIRTUAL_LINE, StoneEffect.BOMB, StoneEffect.SQUARE, StoneEffect.DIAGONAL })
            stones.children.Add(new() { type = StoneType.RANDOM, rndColors = "yellow;red", effect = effect, percent = 0.05 });
        foreach (var kind in new[] { StoneType.SUPER, StoneType.ICE_CREAM, StoneType.SWIPE })
            stones.children.Add(new() { type = kind, percent = 0.02, onField = 3 });
        return new FieldBuilderDO { balanceData = new() { stones = stones } };
    }
}
