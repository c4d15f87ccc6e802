using Xunit;

namespace pellatrove.game.data;

public class PosterTests
{
    [Fact]
    public void Poster_is_as_healthy_as_it_has_iced_cells()
    {
        var level = new TestLevel("""
            ?????
            ?RG#?
            ?????
            R ice 1
            G ice 1
            """);
        var (iced, hole) = (level.table.getCell(1, 1)!, level.table.getCell(3, 1)!);
        hole.iceLevel = 1;

        var poster = new Poster(iced, level.table.getCell(3, 2)!);
        Assert.Equal((2, 0.5, false), (poster.indexSize, Poster.getScaleBySize(poster.size), poster.hasOpenedCell()));
        poster.updateHealthAreas(level.field);
        Assert.Equal((2, true), (poster.health, poster.hasOpenedCell()));

        Assert.True(iced.getActivePoster() && poster.hit(iced));
        Assert.False(poster.hit(iced) || poster.hit(hole) || poster.hit(level.table.getCell(0, 0)!));
        poster.addHealth(iced);
        Assert.Equal(2, poster.health);
    }
}
