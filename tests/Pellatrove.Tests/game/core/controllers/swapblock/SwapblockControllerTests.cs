using pellatrove.game.core.controllers.platform;
using pellatrove.game.headless;
using Xunit;

namespace pellatrove.game.core.controllers.swapblock;

public class SwapblockControllerTests
{
    const string CELLS = "RGBYP";

    /// <summary>In which column the fence stands after each of the first moves.</summary>
    [Theory]
    [InlineData("'typeMove':1,'period':[2]", "1 2 3", "01122333333")]
    [InlineData("'typeMove':3,'distance':2", "1 2", "210210")]
    [InlineData("'typeMove':2,'backwardPeriod':[3]", "1 2", "1222111012")]
    [InlineData("'typeMove':2,'period':[1,2]", "1 2", "1121101")]
    [InlineData("'typeMove':3,'movable':false", "1 2", "00")]
    [InlineData("'typeMove':1", "1 8", "1111")]
    public void Fences_wander(string words, string path, string expected)
    {
        var level = new TestLevel($"{CELLS}\n0,0 {fence(words, path.Split(' ').Select(static x => $"{{'x':{x},'y':0}}"))}");
        var rules = level.get<SwapblockController>();
        rules.setupSource();
        var seen = "";
        for (var move = 1; move <= expected.Length; move++)
        {
            level.get<LevelCounter>().setCounterValue(LevelCounter.MOVE_COUNT, move);
            rules.reset();
            rules.executeCycleEndMechanic();
            seen += Enumerable.Range(0, CELLS.Length).Single(x => level.table.getCell(x, 0)!.swapBlocked(Direction.RIGHT));
        }
        Assert.Equal(expected, seen);
    }

    /// <summary>It goes on from where the platform has brought it.</summary>
    [Fact]
    public void A_platform_carries_the_fence_on_its_cell()
    {
        var level = new TestLevel($$"""
            RGB
            Y#P
            0,0 {{fence("'typeMove':1", ["{'x':1,'y':0}", "{'x':2,'y':0}"])}}
            1,0 platformData {"typeActivation":1,"speed":1,"typeMove":1,"period":[0],"path":[{"x":1,"y":1}]}
            """);
        var (fences, platforms) = (level.get<SwapblockController>(), level.get<PlatformController>());
        fences.setupSource();
        platforms.setupSource();
        List<string> seen = [];
        for (var move = 1; move <= 2; move++)
        {
            level.get<LevelCounter>().setCounterValue(LevelCounter.MOVE_COUNT, move);
            fences.reset();
            fences.executeCycleEndMechanic();
            platforms.executeCycleEndMechanic();
            var cell = fences.getSwapblocks()[0].currentCell;
            Assert.True(level.table.getCell(cell.posX, cell.posY)!.swapBlocked(Direction.RIGHT));
            seen.Add($"{cell.posX},{cell.posY}");
        }
        Assert.Equal(["1,1", "2,0"], seen);
    }

    /// <summary>Nobody gets over a fence, from either side, and trying costs no move.</summary>
    [Fact]
    public void A_fence_stops_swaps_until_it_has_gone()
    {
        using var played = new PlayedLevel(
            $"""
            BPYGR
            RYPYR
            RBBPB
            GYRBG
            RGGRR
            2,2 {fence("'typeMove':1", ["{'x':4,'y':0}"])}
            """, "5, red 9");
        played.swap("2,2", Direction.RIGHT);
        played.swap("3,2", Direction.LEFT);
        Assert.Equal("0", played.counts("move_count"));
        Assert.DoesNotContain("moveBegin", played.events);

        played.swap("2,3", Direction.BOTTOM);
        Assert.Equal("1", played.counts("move_count"));
        Assert.Single(played.events, "swapblockMove");
        Assert.Equal([(4, 0)], from x in Enumerable.Range(0, 5)
                               from y in Enumerable.Range(0, 5)
                               where played.field.getCell(x, y)!.hasSwapblocks()
                               select (x, y));
    }

    static string fence(string words, IEnumerable<string> path) =>
        ("swapblocksData {'swapblocks':[{'movable':true,'typeActivation':1,'distance':1,'speedTime':65,'period':[1],'conformation':['RIGHT'],"
            + $"'path':[{string.Join(',', path)}],{words}}}]}}").Replace('\'', '"');
}
