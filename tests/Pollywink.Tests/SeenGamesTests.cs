using System.IO;
using System.IO.Compression;
using pellatrove;
using pellatrove.game;
using pellatrove.game.headless;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using Platform;
using vantex.events;
using Xunit;

namespace Pollywink.Tests;

/// <summary>The screen shows the game and changes nothing of it.</summary>
public class SeenGamesTests
{
    /// <summary>The length of the digest that stands before the text of a level.</summary>
    const int DIGEST = 32;

    static readonly string BOARD = $"""
        ?????????
        ?????????
        ?X?????X?
        ?????????
        ???XXX???
        ?????????
        ?????????
        ?????????
        ?????????
        X plate 2
        {string.Join('\n', Enumerable.Range(0, 9).Select(x => $"{x},0 dropArrow 1"))}
        {string.Join('\n', Enumerable.Range(0, 9).Select(x => $"{x},6 amberLevel {x % 6 + 1}, ice 2"))}
        {string.Join('\n', Enumerable.Range(0, 9).Select(x => $"{x},8 netLevel {x % 2 + 1}, ice 1"))}
        """;

    /// <summary>Whole levels, played by whoever always takes the hint, first unseen and then on the screen.</summary>
    /// <param name="longestFrame">In milliseconds. No frame is as long as the one before.</param>
    [Theory]
    [InlineData(1, "25, red 500", 20, GameEvent.FAIL)]
    [InlineData(2, "25, red 500", 50, GameEvent.FAIL)]
    [InlineData(3, "25, red 500", 250, GameEvent.FAIL)]
    [InlineData(4, "25, red 12", 100, GameEvent.COMPLETE)]
    public void ALevelIsTheSameSeenAndUnseen(int seed, string goals, int longestFrame, string end)
    {
        using var level = new ShownLevel("RGB");
        var random = new Random(seed);
        level.nextFrame = () => random.Next(5, longestFrame) / 1000f;
        Assert.Equal(end, play(level, () => PlayedLevel.source(BOARD, goals), seed));
    }

    /// <summary>All that they use is there: pictures, movements and what flies to the goals.</summary>
    [Theory]
    [InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(7)]
    public void ShippedLevelsAreTheSameSeenAndUnseen(int location)
    {
        using var level = new ShownLevel("RGB");
        using var levels = new ZipArchive(new MemoryStream(Host.Shipped.Bytes($"Embed/locations_zip/location_{location}")!));
        foreach (var file in levels.Entries.Where(static entry => entry.Name.StartsWith("level_")))
        {
            using var reader = new StreamReader(file.Open());
            var data = new DataSources();
            data.parseData(reader.ReadToEnd()[DIGEST..]);
            play(level, () => FieldBuilderDO.from(data), seed: 1);
        }
    }

    /// <summary>Small levels, each for one mechanic: what it does on the board doesn't wait for its pictures.</summary>
    [Theory]
    [MemberData(nameof(mechanics))]
    public void MechanicsAreTheSameSeenAndUnseen(string name)
    {
        using var level = new ShownLevel("RGB");
        play(level, () => FieldBuilderDO.from(MechanicLevels.read(name)), seed: 1);
    }

    public static TheoryData<string> mechanics => [.. MechanicLevels.names];

    /// <summary>Gives the event that ends the level.</summary>
    static string play(ShownLevel level, Func<FieldBuilderDO> source, int seed)
    {
        var (moves, boards, isWon) = playUnseen(open());
        level.open(open());
        for (var i = 0; i < moves.Count; i++)
        {
            Assert.True(level.waitFor(GameEvent.ACTIVATE_INTERACTION, 60));
            level.check();
            Assert.Equal(boards[i], print(level.field));
            level.events.Clear();
            var (x, y, direction) = moves[i];
            level.get<IEventDispatcher>().dispatchEvent(new SwapEvent(SwapEvent.SWAP, level.field.getStone(x, y)!, direction));
        }
        var end = isWon ? GameEvent.COMPLETE : GameEvent.FAIL;
        Assert.True(level.waitFor(end, 120));
        Assert.Equal(boards[^1], print(level.field));
        level.step();
        Assert.False(level.get<FieldWrapper>().glowShowed);
        level.wait(2);
        Assert.All(level.get<StoneLayer>().topLayer.children,
            static view => Assert.Equal(LayersSortOrder.LAYER_FIELD_STONE_TOP, ((StoneWrapper)view).defaultLayer));
        Assert.Empty(Host.Faults);
        return end;

        FieldBuilderDO open()
        {
            var level = source();
            level.replaySeed = seed;
            return level;
        }
    }

    static (List<(int x, int y, Direction direction)> moves, List<string> boards, bool isWon) playUnseen(FieldBuilderDO source)
    {
        using var level = new HeadlessLevel(LevelScreen.createApplication(), source);
        List<(int, int, Direction)> moves = [];
        List<string> boards = [print(level.field)];
        while (level.end == 0 && level.findHint() is { stone: var stone, direction: { } direction })
        {
            moves.Add((stone.posX, stone.posY, direction));
            level.swap(stone.posX, stone.posY, direction);
            boards.Add(print(level.field));
        }
        return (moves, boards, level.end == GameField.LEVEL_STATUS_WON);
    }

    static string print(GameField field) =>
        $"{BoardText.print(field.fieldTable)}\n{field.getCounter().getValue(LevelCounter.SCORES)} points";
}
