using System;
using System.Collections.Generic;
using System.Linq;
using injection;
using pellatrove;
using pellatrove.configurations;
using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.headless;
using pellatrove.graphics;
using pollywink.configurations;
using vantex.events;
using Xunit;

namespace pollywink.game;

public class PollywinkScoreControllerTests
{
    const string BOARD = "BPYGR RYPYR RBBPB GYRBG RGGRR";

    /// <summary>The score whenever it changes.</summary>
    [Theory]
    [InlineData(BOARD, 5, "red 6", "2,3 BOTTOM", "60")]
    // Four in a row earn the line that they leave, too.
    [InlineData(BOARD, 5, "red 6", "3,3 TOP", "180")]
    // Three matches, one after the other.
    [InlineData("BGRRP YBBRY BGRPR BPPYR GYPRG", 5, "red 9", "3,2 BOTTOM", "60 240 540")]
    [InlineData(BOARD, 2, "scores 60", "2,3 BOTTOM, 3,2 TOP", "60 120")]
    public void movesEarn(string board, int moves, string goal, string swaps, string expected) =>
        Assert.Equal(expected, play(board, moves, goal, swaps, GameEvent.SCORES_CHANGE));

    /// <summary>Each of the seven moves that are left earns as much; the last of the six stars takes two.</summary>
    [Fact]
    public void movesThatAreLeftEarn() =>
        Assert.Equal("1060 1560 2060 2560 3060 3560", play(BOARD, 8, "red 3", "2,3 BOTTOM", GameEvent.EXPLOSION));

    static string play(string board, int moves, string goal, string swaps, string type)
    {
        var bus = new EventDispatcher();
        var application = new Context();
        application.injector.MapValue<IEventDispatcher>(bus);
        application.injector.MapValue<IGameConstants>(new PollywinkGameConstants());
        application.injector.MapValue<IGameConfiguration>(new HeadlessConfiguration());
        application.injector.MapNew<ScoreController, PollywinkScoreController>();

        using var level = new HeadlessLevel(application, describe(board, moves, goal));
        var scores = new List<int>();
        bus.addEventListener(type, _ => scores.Add(level.counter.getValue(LevelCounter.SCORES)));
        foreach (var swap in swaps.Split(", "))
            level.swap(swap[0] - '0', swap[2] - '0', Direction.getDirectionByName(swap[4..])!);
        return string.Join(' ', scores);
    }

    static FieldBuilderDO describe(string board, int moves, string goal)
    {
        var (name, count) = (goal.Split(' ')[0], int.Parse(goal.Split(' ')[1]));
        var level = new FieldBuilderDO
        {
            levelSource = new LevelSource(BoardText.read(board.Replace(' ', '\n'))),
            saveColor = true,
            hand = false,
            replaySeed = 917,
            requirements =
            [
                new() { type = "moves", count = moves },
                name == "scores" ? new() { type = name, count = count } : new() { type = "stone", stone = name, count = count },
            ],
        };
        level.balanceData.stones.children.AddRange(
            StoneType.regulars.Where(kind => kind != StoneType.ORANGE && kind != StoneType.PINK)
                .Select(kind => new ParsedStoneDataSource { type = kind, onStart = true }));
        return level;
    }
}
