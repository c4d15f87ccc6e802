using System.Linq;
using Xunit;

namespace pellatrove.game.stoneGenerators;

public class StoneGeneratorTests
{
    readonly FieldBuilderDO _source = new();

    [Fact]
    public void weights_and_the_seed_of_the_stones_decide_what_falls()
    {
        _source.balanceData.stones.weighted = true;
        _source.balanceData.stones.random = 25;
        _source.balanceData.stones.children =
        [
            new() { type = StoneType.RED, percent = 0.3 },
            new() { type = StoneType.BLUE, percent = 0.3 },
            new() { type = StoneType.GREEN, percent = 0.4 },
        ];

        Assert.Equal("blue blue red red", fall(new TestLevel(".", _source), 4));
    }

    [Fact]
    public void analysis_leaves_no_trace_in_what_falls()
    {
        _source.balanceData.stones.children = [new() { type = StoneType.RANDOM, rndColors = "red;green;blue", onStart = true }];
        var level = new TestLevel(".", _source);
        level.random.initSeed(1);
        level.get<StoneGenerator>().initialize(1);

        Assert.Equal("green", fall(level, 1));
        level.random.startHintMode(7);
        level.field.generateShuffleStone(0, 0);
        level.field.generateShuffleStone(0, 0);
        level.random.stopHintMode();
        Assert.Equal("blue red blue red green", fall(level, 5));
    }

    static string fall(TestLevel level, int number) => string.Join(' ', Enumerable.Range(0, number)
        .Select(_ => level.get<StoneGenerator>().nextFallStone(0, 0, ignoreAllRestrictions: false, updatePeriod: true).stoneType));
}
