using System.Runtime.CompilerServices;
using corvant;
using corvant.data;
using injection;
using pellatrove.game;
using pellatrove.graphics;
using Platform;
using vantex.events;
using Xunit;

namespace Pollywink.Tests;

public class LeavingTests
{
    const string BOARD = "BGYPG\nGYPBY\nYPBGP\nRRBRY\nPGYPB";

    /// <summary>All levels share a bus and a clock: whatever a level leaves behind would act on the next one.</summary>
    /// <remarks>
    /// When (3, 3) has gone left, reds match. Then the board is shuffled, or the level is won; or a line and a bomb blast; or a
    /// platform moves; or an inkwell spills, a horn blows, sand and water spread.
    /// </remarks>
    [Theory]
    [InlineData("#####/BGYPB/OKBOK/RRGRY", "50, red 60")]
    [InlineData(BOARD, "50")]
    [InlineData("BGYPG/GYPXY/YnBGP/RrBRb/PGYPB/X plate 2/n green 1, netLevel 1/b effect_bomb", "50, red 60")]
    [InlineData(
        "BGYPG/GYPBY/YPBGP/RRBRY/PGYP#/3,4 platformData {\"typeActivation\":1,\"typeMove\":2,\"speed\":1,\"path\":[{\"x\":4,\"y\":4}]}",
        "50, red 60")]
    [InlineData("BGYPI/GYPBH/YPBGP/RRBRY/PGwWB/w effect_bomb/4,2 ink 1, sandLevel 1", "50, red 60")]
    public void NothingOfALevelOutlivesIt(string board, string goals)
    {
        board = board.Replace('/', '\n');
        using var level = new ShownLevel(board, goals);
        for (var time = 0f; time <= 3; time += time < 1.5f ? 0.05f : 0.15f)
        {
            level.drag(3, 3, Direction.LEFT);
            Assert.Contains(level.events, static found => found.type == SwapEvent.SWAP);
            level.wait(time);
            level.open(board, goals);
            level.events.Clear();
            level.wait(2);
            Assert.True(level.events.Count == 0, $"Left after {time} s: {string.Join(' ', level.events)}");
            Assert.Empty(Host.Faults);
        }
    }

    [Fact]
    public void LevelsThatWereLeftAreForgotten()
    {
        using var level = new ShownLevel(BOARD);
        var listeners = level.listeners;
        var left = new List<WeakReference>();
        for (var i = 0; i < 6; i++) playAndLeave(level, left);
        // The stage remembers what was touched last.
        level.click(1, 1);

        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.DoesNotContain(left, static found => found.IsAlive);
        Assert.Equal(listeners, level.listeners);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static void playAndLeave(ShownLevel level, List<WeakReference> left)
    {
        left.AddRange([new(level.field), new(level.screen.injector)]);
        level.drag(3, 3, Direction.LEFT);
        level.wait(0.5f);
        level.open(BOARD);
    }

    [Fact]
    public void NobodyWaitsForThePicturesOfALevelThatWasLeft()
    {
        using var level = new ShownLevel(BOARD);
        var isShown = false;
        var showing = new Showing(level.get<FieldWrapper>(), "a test's picture", () => isShown = true);
        showing.play(0, static _ => { });
        showing.begun();
        level.open(BOARD);
        level.wait(3);
        Assert.False(isShown);
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void WhatAMechanicHasBegunEndsWithItsLevel()
    {
        using var level = new ShownLevel(BOARD);
        var mechanic = level.screen.injector.instantiateUnmapped<CarelessMechanic>();
        level.step();
        Assert.True(mechanic is { calls: 1, heard: 1, x: > 0 });

        level.open(BOARD);
        var (calls, heard, x) = (mechanic.calls, mechanic.heard, mechanic.x);
        level.events.Clear();
        mechanic.begin();
        level.wait(1);
        Assert.Equal((calls, heard, x), (mechanic.calls, mechanic.heard, mechanic.x));
        Assert.DoesNotContain(level.events, static found => found.type == CarelessMechanic.NEWS);
    }

    /// <summary>Takes nothing back.</summary>
    sealed class CarelessMechanic
    {
        public const string NEWS = "news";

        [Injected] IEventDispatcher _ed;
        public int calls, heard;

        public float x { get; set; }

        [AfterInjection]
        public void begin()
        {
            _ed.addEventListener(NEWS, hear);
            _ed.dispatchEvent(new Event(NEWS));
        }

        void hear(Event @event)
        {
            heard++;
            Delayed.call0(0, call);
            TweenLite.to(this, 1, new TweenLiteVars().prop(nameof(x), 1));
        }

        void call()
        {
            calls++;
            Delayed.call0(0.1f, call);
        }
    }
}
