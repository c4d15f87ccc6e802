using pellatrove.game.headless;
using pellatrove.game.requirements;
using pellatrove.misc;
using Xunit;

namespace pellatrove.game.controllers;

public class PosterControllerTests
{
    /// <summary>A level names places for posters, and draws which of them count.</summary>
    /// <param name="limit">The number of 2x1 posters that may hang; 0 for no limit.</param>
    [Theory]
    [InlineData("0,0 1,0 3,0", 0, 2, "2 of 2")]
    [InlineData("0,0 1,0 3,0", 0, 3, "2 of 2")]
    [InlineData("0,0 2,0 4,0", 0, 2, "2 of 2")]
    [InlineData("0,0 2,0 4,0", 1, 2, "1 of 1")]
    [InlineData("", 0, 2, "0 of 2")]
    public void Posters_hang_side_by_side(string places, int limit, int wanted, string expected)
    {
        var goal = new LevelRequirement(new ValueMap { ["type"] = "poster", ["count"] = (double)wanted });
        var source = new FieldBuilderDO { requirements = [goal] };
        if (limit > 0) source.postersLimit["poster2x1"] = limit;
        var lines = places.Split(' ', System.StringSplitOptions.RemoveEmptyEntries).Select(static place => $"{place} poster \"poster2x1\"");
        var level = new TestLevel(string.Join('\n', ["RGBRGB", .. Enumerable.Range(0, 6).Select(static x => $"{x},0 ice 1"), .. lines]), source);

        var posters = level.get<PosterController>();
        posters.setupSource();
        Assert.Equal(expected, $"{posters.allPosters.Count} of {goal.getCount()}");
        Assert.All(posters.allPosters, poster => Assert.False(PosterController.isObjectOverlappingObjectsInVector(poster, posters.allPosters)));
    }

    /// <summary>The last ice frees a poster, which takes the stones on it along; they fall only then.</summary>
    [Fact]
    public void A_free_poster_counts_and_blows_its_stones_away()
    {
        using var played = new PlayedLevel("""
            BGYGB
            YBPYG
            RRGPB
            GYRPB
            2,2 ice 1, poster "poster2x1"
            """, "5, red 9", static level => level.requirements.Add(new(new ValueMap { ["type"] = "poster", ["count"] = 1.0 })));
        played.swap("2,3", Direction.TOP);
        Assert.Equal("1 ....B BG.GG YBYYB GYGPB", $"{played.counts("poster")} {played.rows}");
    }

    /// <summary>Ice may ride away from a poster on a belt: then nobody has to clear it any more, and it counts once.</summary>
    [Fact]
    public void A_poster_whose_ice_has_left_counts_once()
    {
        var source = new FieldBuilderDO { requirements = [new(new ValueMap { ["type"] = "poster", ["count"] = 1.0 })] };
        var level = new TestLevel("RGB\n0,0 ice 1, poster \"poster2x1\"", source);
        var posters = level.get<PosterController>();
        posters.setupSource();
        level.table.getCell(0, 0)!.iceLevel = 0;
        for (var move = 0; move < 2; move++)
        {
            posters.setPostersToField();
            posters.executeCycleEndMechanic();
        }
        level.table.getCell(0, 0)!.iceLevel = 1;
        posters.setPostersToField();
        Assert.Equal((0, 1), (posters.getCountDirtyPosters(), level.get<LevelCounter>().getValue("poster")));
    }
}
