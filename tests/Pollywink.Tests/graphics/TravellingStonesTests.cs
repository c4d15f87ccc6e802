using pellatrove;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.graphics;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;
using pollywink.graphics.gfx;
using vantex.events;
using Xunit;

namespace Pollywink.Tests.graphics;

public class TravellingStonesTests
{
    /// <summary>Two stones behind each other owe two steps each: the second is not seen to push the first.</summary>
    [Fact]
    public void EachWaitsForTheOneBeforeIt()
    {
        using var level = new ShownLevel("""
            VVRGYB
            BBGYRY
            GRBRYG
            0,0 motionData {"motionType":1,"road":[{"x":1,"y":0},{"x":2,"y":0},{"x":3,"y":0}]}
            1,0 motionData {"motionType":1,"road":[{"x":2,"y":0},{"x":3,"y":0},{"x":4,"y":0}]}
            """);
        var stones = level.all().FindAll(static stone => stone.getStoneType() == StoneType.MOTION);
        foreach (var stone in stones) stone.setLevel(1);

        level.get<IEventDispatcher>().dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION));
        level.events.Clear();
        level.get<CycleEndController>().processCycleEndMechanics(GameField.LEVEL_STATUS_PLAY);
        Assert.StartsWith("RGVVYB ", level.rows);
        level.wait(0.75f);
        Assert.Equal([0, 1], places());
        level.wait(2);
        Assert.Equal([0, 3], places());
        level.wait(0.2f);
        Assert.InRange(places()[0], 0.1f, 0.9f);

        Assert.True(level.waitFor(GameEvent.EXPLOSIONS_COMPLETE));
        Assert.Single(level.events, static found => found.type == GameEvent.MOTION_MOVE_COMLETE);
        level.check();

        List<float> places() => [.. stones.Select(stone => (level.get<StoneLayer>().getPoint(stone).x - 32) / 64)];
    }

    /// <summary>Above the edge of the board nothing else hides a portal of another place.</summary>
    [Fact]
    public void PortalsAreSeenInTheirWindow()
    {
        using var level = new ShownLevel("RGB");
        level.open(FieldBuilderDO.from(MechanicLevels.read("tunnel")));
        var portals = level.get<MotionLayer>().top;
        Assert.Equal((true, false), seen());

        level.field.setCamera(level.get<CameraController>().getCamera(1)!);
        level.get<IEventDispatcher>().dispatchEvent(new GameEvent(GameEvent.CAMERA_MOVE_ANIMATION_COMPLETE));
        Assert.Equal((false, true), seen());

        (bool first, bool second) seen() => (portals.getView(2, 3)!.visible, portals.getView(5, 8)!.visible);
    }

    /// <summary>Whoever waits for a stone hears once when it has done all, even what it can't do.</summary>
    [Fact]
    public void StonesDoOneThingAfterTheOther()
    {
        using var level = new ShownLevel("RGB");
        var mouse = new PollywinkMotionGfx();
        mouse.setLevel(5);
        mouse.beginCreate();
        var ended = 0;
        mouse.addEventListener(quorlin.events.Event.COMPLETE, _ => ended++);
        foreach (var request in (string[])[MotionGfx.MOTION_STONE_COLLECT, "dance", "LEFT", "TOP" + MotionGfx.BLOCKER])
            mouse.playAnimation(new PlayAnimationData(request, 0));
        level.wait(1.2f);
        Assert.Equal(0, ended);
        level.wait(1);
        Assert.Equal(1, ended);
        mouse.dispose();
    }
}
