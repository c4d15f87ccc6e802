using System;
using System.Threading;
using dorrel.console;
using pellatrove;
using pellatrove.domain;
using pellatrove.domain.singleton;
using pellatrove.localProgress;
using pellatrove.misc;
using pellatrove.preloader;
using pellatrove.state;
using Platform;
using pollywink;
using pollywink.state;
using quorlin;
using quorlin.events;
using quorlin.utils;
using Xunit;

namespace Pollywink.Tests;

/// <summary>The program as the player starts it, without a network.</summary>
public sealed class StartTests : IDisposable
{
    const float FRAME = 1 / 60f;

    public StartTests() => begin(HostMode.Headless);

    [Fact]
    public void TheGameStartsWithoutAServerAndAsOftenAsOneLikes()
    {
        begin(HostMode.OffScreen);
        MenuToCome.seed = 7;
        var (nodes, moved) = (0, 0);
        byte[] picture = [];
        for (var start = 0; start < 4; start++)
        {
            waitUntil(() => Repository.getInstance().gameStarted);
            step(60);
            if (start == 0) picture = Renderer.FrameAsPng();
            else Assert.Equal(picture, Renderer.FrameAsPng());
            Assert.Equal(GameState.LEVEL_STATE, Repository.getInstance().stateManager.currentState!.stateName);
            Assert.Equal(1, Quorlin.current!.root.numChildren);
            Assert.Same(ApplicationLayers.getInstance(), Quorlin.current.root.getChildAt(0));
            Assert.Empty(Host.Faults);

            var now = (count(Node.Root), Quorlin.current.juggler.activeCount);
            if (start > 1) Assert.Equal((nodes, moved), now);
            (nodes, moved) = now;
            _ = new Stubborn();
            Repository.getInstance().reloadPage();
            step(10);
        }

        static int count(Node? node) => node == null ? 0 : 1 + count(node.FirstChild) + count(node.NextSibling);
    }

    [Fact]
    public void TheBarCreepsOnWhileNothingComes()
    {
        step(1);
        RoutineScheduler.instance!.Enabled = false;
        waitUntil(() => BasePreloader.getInstance()!.application != null);
        var seen = new int[3];
        foreach (var (i, seconds) in new[] { (0, 4), (1, 6), (2, 10) })
        {
            step(seconds * 60);
            seen[i] = (int)BasePreloader.getInstance()!.currentProgress;
        }
        Assert.Equal([16, 34, 52], seen);
    }

    /// <summary>An error leaves the player one way, which leads back into the game.</summary>
    [Fact]
    public void AfterAnErrorTheGameBeginsAnew()
    {
        var alert = (MemoryAlert)Host.Alert;
        alert.Answer = true;
        waitUntil(() => Repository.getInstance().gameStarted);
        var broken = Repository.getInstance();
        broken.dialogManager.lockAddDialogs();
        Quorlin.current!.stage.addEventListener(Event.ENTER_FRAME, static _ => throw new InvalidOperationException("broken"));
        step(2);
        Assert.Single(alert.Told);
        waitUntil(() => Repository.getInstance() != broken && Repository.getInstance().gameStarted);
        Assert.Single(alert.Told);
    }

    static void begin(HostMode mode)
    {
        SingletonManager.getInstance().destroyAllSingletons();
        Host.Start(mode);
        Program.defineScenes();
        Scenes.Load(1);
    }

    static void step(int frames)
    {
        for (; frames > 0; frames--) Host.Step(FRAME);
    }

    /// <summary>Files are read meanwhile.</summary>
    static void waitUntil(Func<bool> condition)
    {
        for (var left = 60 * 60; !condition(); left--)
        {
            if (left == 0) throw new TimeoutException(string.Join('\n', Host.Faults));
            Host.Step(FRAME);
            Thread.Sleep(1);
        }
    }

    public void Dispose()
    {
        Quorlin.current?.dispose();
        NativeAppHelper.restartGame();
        Host.Reset();

        // Others look into the host's log.
        Cc.file = null;
        LocalDataProcessor.enabled = false;
        MenuToCome.seed = GameStateData.NO_SEED;
    }

    sealed class Stubborn : ISingleton
    {
        public Stubborn() => SingletonManager.getInstance().addSingleton(this);

        public void destroy() => throw new InvalidOperationException("stubborn");
    }
}
