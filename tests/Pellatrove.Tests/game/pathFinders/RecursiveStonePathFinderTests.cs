using pellatrove.dataSourcesObjs;
using pellatrove.game.stoneGenerators;
using pellatrove.graphics;
using Xunit;

namespace pellatrove.game.pathFinders;

public class RecursiveStonePathFinderTests
{
    [Fact]
    public void Stones_take_every_exit_and_come_in_over_several_frames()
    {
        var finder = new RecursiveStonePathFinder();
        var level = new TestLevel("""
            R...
            G...
            XXX.
            """ + string.Concat(Enumerable.Repeat("\nXXX.", 40)) + """

            0,1 teleportIn 1
            1,1 teleportOut 1
            2,1 teleportOut 1
            3,0 dropArrow 1
            """, finder, Drops.source(new ParsedStoneDataSource { type = StoneType.BLUE, count = 3 }));
        var ended = false;
        finder.addEventListener(GameEvent.PATH_FOUND, _ => ended = true);

        finder.findStonesPaths();
        finder.advanceTime(0);
        Assert.False(ended);
        finder.advanceTime(0);
        Assert.True(ended);

        var rows = level.picture.Split('\n');
        Assert.Equal(["....", ".GR.", "XXX."], rows[..3]);
        Assert.Equal(["XXX.", "XXXB", "XXXB", "XXXB"], rows[^4..]);
        Assert.Empty(finder.getSpawnTempCells());
    }
}
