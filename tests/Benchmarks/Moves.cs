using pellatrove;
using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.selector;

namespace Benchmarks;

/// <summary>Whole moves on a board of 9 by 9 with five colours: choice, explosions, cascades and refill.</summary>
static class Moves
{
    const int SECONDS = 2;
    const int GOOD = 10_000;

    public static void Run()
    {
        var source = new FieldBuilderDO();
        source.balanceData.stones.children.AddRange(StoneType.regulars.Take(5)
            .Select(kind => new ParsedStoneDataSource { type = kind, onStart = true }));
        var board = Enumerable.Repeat(".........", 9).Concat(Enumerable.Range(0, 9).Select(x => $"{x},0 dropArrow 1"));
        var level = new TestLevel(string.Join('\n', board), source);
        level.get<LevelCounter>().setCounterValue(LevelCounter.HAS_MOVES, int.MaxValue);
        var play = new HeadlessPlay(level);
        play.fall();
        play.settle();
        level.get<BonusCollector>().enabled = true;

        var choice = new Random(1);
        Play(play, level, choice);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var (moves, shuffles) = Play(play, level, choice);
        allocated = (GC.GetAllocatedBytesForCurrentThread() - allocated) / moves;
        Console.WriteLine(FormattableString.Invariant(
            $"moves: {moves / SECONDS} a second, {allocated} bytes each, {shuffles} shuffles; good is {GOOD}"));
    }

    static (int moves, int shuffles) Play(HeadlessPlay play, TestLevel level, Random choice)
    {
        var (moves, shuffles) = (0, 0);
        for (var start = CpuSeconds(); CpuSeconds() < start + SECONDS;)
        {
            var possible = play.moves();
            if (possible.Count == 0)
            {
                level.field.shuffle(level.field.selectStones(StoneSelector.SHUFFLE_STONES, SelectType.ACTIVE_FIELD));
                play.settle();
                shuffles++;
                continue;
            }
            var move = possible[choice.Next(possible.Count)];
            if (play.move(move.stone, move.direction!)) moves++;
        }
        return (moves, shuffles);
    }

    /// <summary>Other programs may be busy, too.</summary>
    static double CpuSeconds() => Environment.CpuUsage.TotalTime.TotalSeconds;
}
