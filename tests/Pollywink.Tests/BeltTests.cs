/*
 * Plays a small board whose match triggers a conveyor, then checks when the next match comes and
 * where the belt has left a stone and a sheet of ice.
 */
using pellatrove.game;
using pellatrove.graphics;
using Platform;
using Xunit;

namespace Pollywink.Tests;

public class BeltTests
{
    const string BUTTON = """{"id":7,"stoneTypes":[{"stoneType":"red","count":1}]}""";

    /// <summary>A match sets off two buttons, whose belt of five cells then runs twice by three.</summary>
    [Fact]
    public void ABeltCarriesStonesThroughItsPortals()
    {
        using var level = new ShownLevel($$"""
            GYBGY
            _RPR_
            BYRGB
            YPGBP
            RBGYX
            _ platformTriggerData {{BUTTON}}
            X plate 2
            0,4 ice 2, conveyorData {"id":7,"typeActivation":2,"speed":3,"path":[{"x":1,"y":4},{"x":2,"y":4},{"x":3,"y":4},{"x":4,"y":4}],"portals":[{"x":0,"y":4},{"x":4,"y":4}]}
            """, "50, red 50");
        level.drag(2, 2, Direction.TOP);
        Assert.True(level.waitFor(GameEvent.CONVEYOR_MOVE));
        var start = level.events[^1].time;
        // Empties the list so that index 0 is the first event after the belt's start.
        level.events.Clear();
        Assert.True(level.waitFor(Exploder.STONES_EXPLODED));
        // Two runs of three are six steps of 0.448 s, so 2.688 s.
        Assert.Equal(6 * 0.448, level.events[0].time - start, 0.05);
        level.check();
        Assert.EndsWith(" XRBGY", level.rows);
        // Six steps on a ring of five cells: the ice goes from 0 to 6 mod 5 = 1, the X above from
        // 4 to 10 mod 5 = 0.
        Assert.Equal([1], Enumerable.Range(0, 5).Where(x => level.field.getCell(x, 4)!.iceLevel == 2));
        Assert.Empty(Host.Faults);
    }
}
