/*
 * Pins the behaviour of a single GameCell without a table around it. The tests cover the order in
 * which hits strip its layers, the stack of states saved under a reason, and the conditions for a
 * ghost to appear.
 */
using pellatrove.game.stonesComponents;
using Xunit;

namespace pellatrove.game;

public class GameCellTests
{
    [Fact]
    public void Hits_go_through_the_layers_from_the_top()
    {
        var cell = new GameCell(0, 0)
        {
            inkLevel = 1,
            inkCounter = 4,
            puddleLevel = 2,
            iceLevel = 5,
            motionData = new MotionData { keyCount = 1 },
        };
        // The query is lazy: the hits happen while the assertion below walks it, so inkCounter may
        // be read only afterwards. Ice of level 5 takes three hits, the last one named
        // ice_destroyed; the eighth hit finds nothing and gives null.
        var effects = Enumerable.Range(0, 8).Select(_ => cell.explode()?.name);
        Assert.Equal(["ink", "puddle", "puddle", "ice", "ice", "ice_destroyed", "portal_in", null], effects);
        Assert.Equal(0, cell.inkCounter);
    }

    [Fact]
    public void Saved_states_come_back_newest_first_by_their_reason()
    {
        var cell = new GameCell(0, 0) { iceLevel = 2 };
        cell.setClinch(ClinchData.CLINCH_LEFT);
        cell.putStone(new GameStone(StoneType.RED, 0, 0, StoneEffect.SUPER) { netLevel = 2 });
        cell.snapshotStashPush("cathand");
        cell.iceLevel = 1;
        cell.snapshotStashPush("cathand");

        // Everything saved is overwritten, so the values checked below can come only from the
        // stash.
        cell.iceLevel = 0;
        cell.setClinch(0);
        cell.putStone(new GameStone(StoneType.BLUE, 0, 0));

        // A reason that was never pushed restores nothing and leaves the stash as it is.
        Assert.False(cell.snapshotStashPop("other"));
        Assert.True(cell.snapshotStashPop("cathand"));
        Assert.Equal((1, 3), (cell.iceLevel, cell.clinchId));
        Assert.True(cell.snapshotStashPop("cathand"));
        Assert.Equal(2, cell.iceLevel);
        Assert.False(cell.isSnapshotStashExist(null));

        // The stone was red and counted as super: the colour is not kept.
        var stone = cell.stone!;
        Assert.Equal((StoneType.SUPER, StoneEffect.SUPER, 2), (stone.getStoneType(), stone.effect, stone.netLevel));
    }

    /// <summary>
    /// A null kind stands for a cell without a stone. The last assertion shows that without a
    /// ghostSpawn none of these cells is available.
    /// </summary>
    [Theory]
    [InlineData("red", 0, true)]
    [InlineData("red", 1, false)]
    [InlineData("lock", 0, false)]
    [InlineData("rune_eye", 0, false)]
    [InlineData(null, 0, true)]
    public void Ghosts_appear_on_free_cells_and_plain_stones(string? kind, int net, bool available)
    {
        var cell = new GameCell(0, 0) { ghostSpawn = 1 };
        if (kind != null)
            cell.putStone(new GameStone(StoneType.getStoneType(kind), 0, 0) { netLevel = net });
        Assert.Equal(available, cell.isAvailableForGhost());
        cell.ghostSpawn = 0;
        Assert.False(cell.isAvailableForGhost());
    }
}
