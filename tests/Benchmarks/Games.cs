using injection;
using pellatrove;
using pellatrove.configurations;
using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.headless;
using pellatrove.game.requirements;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.misc;
using vantex.events;

namespace Benchmarks;

/// <summary>Whole games of 25 moves on a board of 9 by 9 with five colours, by a player who always takes the hint.</summary>
static class Games
{
    const int SECONDS = 5;
    const int MOVES = 25;
    const int GOOD = 1000;

    public static void Run()
    {
        // Until then the code is still being compiled.
        Play(SECONDS);
        var (games, moves, tried) = Play(SECONDS);
        Console.WriteLine(FormattableString.Invariant(
            $"games: {games * 60 / SECONDS} a minute, {moves / games} moves each, {tried / moves} tried for each; good is {GOOD}"));
    }

    static (int games, int moves, int tried) Play(int seconds)
    {
        var (games, moves, tried) = (0, 0, 0);
        for (var start = CpuSeconds(); CpuSeconds() < start + seconds; games++)
        {
            using var level = Create(games + 1);
            while (level.end == 0 && level.findHint() is { } hint)
            {
                tried += level.get<HintsManager>().getCombinations().Count;
                level.swap(hint.stone.posX, hint.stone.posY, hint.direction!);
                moves++;
            }
        }
        return (games, moves, tried);
    }

    static HeadlessLevel Create(int seed)
    {
        var board = Enumerable.Repeat("?????????", 9).Concat(Enumerable.Range(0, 9).Select(x => $"{x},0 dropArrow 1"));
        var source = new FieldBuilderDO
        {
            levelSource = new LevelSource(BoardText.read(string.Join('\n', board))),
            hand = false,
            replaySeed = seed,
            requirements =
            [
                new LevelRequirement(new ValueMap { ["type"] = "moves", ["count"] = (double)MOVES }),
                new LevelRequirement(new ValueMap { ["type"] = "stone", ["stone"] = "red", ["count"] = 1000.0 }),
            ],
        };
        source.balanceData.stones.children.AddRange(StoneType.regulars.Take(5)
            .Select(kind => new ParsedStoneDataSource { type = kind, onStart = true }));

        var application = new Context();
        application.injector.MapOne<IEventDispatcher, EventDispatcher>();
        application.injector.MapOne<IGameConstants, TestConstants>();
        application.injector.MapOne<IGameConfiguration, HeadlessConfiguration>();
        return new HeadlessLevel(application, source);
    }

    static double CpuSeconds() => Environment.CpuUsage.TotalTime.TotalSeconds;
}
