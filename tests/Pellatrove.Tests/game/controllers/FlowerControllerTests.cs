using pellatrove.game.requirements;
using pellatrove.misc;
using Xunit;

namespace pellatrove.game.controllers;

public class FlowerControllerTests
{
    /// <summary>What explodes on a mirror counts twice for its goal, and takes two blossoms of the flower beside it.</summary>
    [Fact]
    public void A_mirror_counts_twice()
    {
        var level = open("GYGR\n*RRB\nYGBG\n* effect_flower_2, flowerColorsData {\"stoneTypes\":[\"red\",\"red\"]}\n1,1 mirror true",
            goal("stone", 4, "red"), goal("flower_levels", 2));
        Assert.True(level.stone(1, 1).mirrored);

        Assert.True(new HeadlessPlay(level).move(level.stone(3, 0), Direction.BOTTOM));
        var counter = level.get<LevelCounter>();
        Assert.Equal((4, 2), (counter.getValue("red"), counter.getValue(LevelCounter.FLOWER_DECREMENT)));
        Assert.Equal(LevelCompleteController.WON, level.get<LevelCompleteController>().getStatus());
    }

    /// <summary>Red stones explode beside a flower, or send a blast to it. Only blossoms of their colour go.</summary>
    [Theory]
    [InlineData("GYGR/*RRB/YGBG", "blue,red", "1", 1)]
    [InlineData("GYGR/*RRB/YGBG", "blue,green", "", 2)]
    [InlineData("GYGR/*RRB/YGBG", "random_type,red", "0", 1)]
    [InlineData("GYGR/*RRB/YGBG/0,1 netLevel 1", "red", "", 1)]
    [InlineData("GYGBR/*GRrB/YGBGY", "red,red", "0", 1)]
    [InlineData("GYGBR/*GRrB/YGBGY", "yellow,blue", "", 2)]
    public void Who_takes_a_blossom(string board, string colours, string taken, int left)
    {
        var wanted = colours.Split(',');
        var level = open($"{board.Replace('/', '\n')}\n* effect_flower_{wanted.Length}, "
            + $"flowerColorsData {{\"stoneTypes\":[\"{string.Join("\",\"", wanted)}\"]}}");
        var flower = level.stone(0, 1);
        Assert.True(new HeadlessPlay(level).move(level.stone(level.table.width - 1, 0), Direction.BOTTOM));
        Assert.Equal((taken, left, 0), (string.Join(',', flower.removedColorIndexes!.Keys), flower.level, flower.netLevel));
    }

    /// <summary>A colour that is chosen when the level begins is none that the flower wants already; without any left, all do.</summary>
    [Fact]
    public void Colours_are_chosen()
    {
        var level = open("*GG\n* effect_flower_3, flowerColorsData {\"stoneTypes\":[\"regular_any\",\"red\",\"regular_any\"]}");
        Assert.Equal([StoneType.RANDOM, StoneType.RED, StoneType.RANDOM], level.stone(0, 0).flowerColors!.stoneTypes);
        Assert.Equal([StoneType.RANDOM, StoneType.RANDOM], open("*GG\n* effect_flower_2").stone(0, 0).flowerColors!.stoneTypes);
    }

    static TestLevel open(string board, params LevelRequirement[] goals)
    {
        var level = new TestLevel(board, new FieldBuilderDO { requirements = [.. goals] });
        level.get<LevelCounter>().setCounterValue(LevelCounter.HAS_MOVES, 9);
        level.get<FlowerController>().setupSource();
        level.get<MirrorController>().setupSource();
        level.get<MirrorController>().updateAllStones();
        return level;
    }

    static LevelRequirement goal(string type, int count, string? stone = null) =>
        new(new ValueMap { ["type"] = type, ["count"] = (double)count, ["stone"] = stone });
}
