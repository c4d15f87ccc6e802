using pellatrove;
using pellatrove.domain;
using pellatrove.domain.singleton;
using pellatrove.graphics;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.preloader;
using pellatrove.state;
using pellatrove.windows;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using Platform;
using pollywink;
using quorlin;
using quorlin.display;
using quorlin.platform;
using quorlin.utils;
using vantex.geom;
using Xunit;
using Event = quorlin.events.Event;

namespace Pollywink.Tests;

/// <summary>The program as the player starts it.</summary>
public sealed class StartTests : IDisposable
{
    const float FRAME = 1 / 60f;

    public StartTests() => begin(HostMode.Headless);

    [DrawnFact]
    public void TheGameStartsWithoutAServerAndAsOftenAsOneLikes()
    {
        begin(HostMode.OffScreen);
        var (nodes, moved) = (0, 0);
        byte[] picture = [];
        List<WeakReference> games = [];
        for (var start = 0; start < 4; start++)
        {
            (StartOptions.level, StartOptions.seed) = (1, 7);
            Frames.until(() => Repository.getInstance().gameStarted);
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
            games.Add(new WeakReference(Repository.getInstance()));
            _ = new Stubborn();
            if (start == 0) leaveByError();
            else Repository.getInstance().reloadPage();
            step(10);
        }
        // Nothing holds the games of before, but what the last frames have used may.
        GC.Collect();
        Assert.Equal([false, false], games.Take(2).Select(static game => game.IsAlive));

        static int count(Node? node) => node == null ? 0 : 1 + count(node.FirstChild) + count(node.NextSibling);
    }

    [Fact]
    public void TheBarCreepsOnWhileNothingComes()
    {
        step(1);
        RoutineScheduler.instance!.Enabled = false;
        Frames.until(() => BasePreloader.getInstance()!.application != null);
        var seen = new int[3];
        foreach (var (i, seconds) in new[] { (0, 4), (1, 6), (2, 10) })
        {
            step(seconds * 60);
            seen[i] = (int)BasePreloader.getInstance()!.currentProgress;
        }
        Assert.Equal([16, 34, 52], seen);
    }

    [Fact]
    public void TheWholeBarIsSeenInNarrowWindows()
    {
        step(1);
        Host.Resize(360, 900);
        step(1);
        var bar = Quorlin.current!.root.withAllInside().OfType<BaseQuorlinProgressBar>().Single().getBounds(Quorlin.current.root);
        Assert.True(bar.left >= 0 && bar.right <= 360, $"{bar}");
    }

    /// <summary>Whoever tries out a level has won none of those before.</summary>
    [Theory]
    [InlineData(20)]
    [InlineData(70)]
    public void ALevelThatBeginsTheGameCanBeWon(int level)
    {
        StartOptions.level = level;
        Frames.until(static () => Repository.getInstance() is { gameStarted: true } game && game.stateManager.isStateStarted());
        var (states, dialogs) = (Repository.getInstance().stateManager, Repository.getInstance().dialogManager);
        dialogs.ed.dispatchEvent(new GameEvent(GameEvent.COMPLETE));
        Frames.until(() => dialogs.currentWindow() is LevelWinDialog { opened: true }, endsAtFaults: true);
        step(120);
        click(((DialogWindowQuorlin)dialogs.currentWindow()!).getElement("PopupCanvas.ButtonPlay")!);
        Frames.until(() => states.currentState is MapState && states.isStateStarted(), endsAtFaults: true);
        step(600);
        Assert.Empty(Host.Faults);
    }

    /// <summary>An error leaves the player one way, which leads back into the game. What he has just won is still his.</summary>
    [Fact]
    public void AfterAnErrorTheGameBeginsAnew()
    {
        Frames.until(() => Repository.getInstance().gameStarted);
        var broken = Repository.getInstance();
        ApiConnector.getInstance().call(Methods.makeLevelEnd(1, 5000, 1, true, 0));
        step(6);
        broken.dialogManager.lockAddDialogs();
        leaveByError();
        Frames.until(() => Repository.getInstance() != broken && Repository.getInstance().gameStarted);

        var user = Repository.getInstance().user;
        Assert.Equal(1, user.findLevel(1)!.completedCnt);
        Assert.Equal((broken.user.lives.lives, broken.user.currency.coins), (user.lives.lives, user.currency.coins));
    }

    /// <summary>Neither the next screen nor what covers the game meanwhile may hide the way out.</summary>
    /// <param name="hasLoaded">The next screen has just taken the place of the old one.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnErrorBetweenTwoScreensLeadsOutOfTheGame(bool hasLoaded)
    {
        Frames.until(static () => Repository.getInstance() is { gameStarted: true } game && game.stateManager.isStateStarted());
        var broken = Repository.getInstance();
        var dialogs = broken.dialogManager;
        if (hasLoaded) dialogs.ed.addEventListener(StateEvent.STATE_SWITCHED, static _ => throw new InvalidOperationException("broken"));
        else Quorlin.current!.stage.addEventListener(Event.ENTER_FRAME, static _ => throw new InvalidOperationException("broken"));
        broken.stateManager.manualStateRequest(GameState.TREE_STATE);
        Frames.until(() => dialogs.isWindowOpened(DialogList.ERROR));
        step(300);
        Assert.False(broken.stateManager.isStateStarted());
        click(((DialogWindowQuorlin)dialogs.currentWindow()!).getElement("PopupCanvas.ButtonUpdate")!);
        Frames.until(() => Repository.getInstance() != broken && Repository.getInstance().gameStarted);
    }

    /// <summary>The error may lie in what is to be saved, or in dialogs. There must be a way out all the same.</summary>
    [Fact]
    public void WhatIsBrokenDoesNotKeepThePlayerInIt()
    {
        const int NO_LEVEL = 99999;
        var alert = (MemoryAlert)Host.Alert;
        alert.Answer = true;
        foreach (var isDialogBroken in new[] { false, true })
        {
            Frames.until(() => Repository.getInstance().gameStarted);
            var broken = Repository.getInstance();
            ApiConnector.getInstance().call(Methods.makeLevelEnd(NO_LEVEL, 5000, 1, true, 0));
            if (isDialogBroken) broken.dialogManager.ed.addEventListener(DialogEvent.CREATE_DIALOG, static _ => throw new InvalidOperationException());
            broken.errorGame("broken", "test");
            Assert.Equal(isDialogBroken ? 1 : 0, alert.Told.Count);
            if (!isDialogBroken) broken.reloadPage();
            Frames.until(() => Repository.getInstance() != broken);
        }
    }

    /// <summary>Then the game has no dialog of its own yet.</summary>
    [Fact]
    public void AnErrorBeforeTheFirstScreenIsToldInAPlainWindow()
    {
        var alert = (MemoryAlert)Host.Alert;
        alert.Answer = true;
        Frames.until(() => BasePreloader.getInstance()?.application != null);
        Repository.getInstance().errorGame("broken", "test");
        Repository.getInstance().errorGame("broken by that", "test");
        Assert.EndsWith("broken [Continue]", Assert.Single(alert.Told));
        Frames.until(() => Repository.getInstance().gameStarted);
        Assert.Single(alert.Told);
    }

    /// <summary>Hours later everything may have changed on the server.</summary>
    [Fact]
    public void WhoWasAwayForLongBeginsAnew()
    {
        var clock = new Clockwork();
        Host.Time = clock;
        Frames.until(() => Repository.getInstance().gameStarted);
        var before = Repository.getInstance();
        foreach (var (seconds, isNew) in new[] { (14399, false), (14401, true) })
        {
            BasePreloader.getInstance()!.onApplicationPause(true);
            clock.now = clock.now.AddSeconds(seconds);
            BasePreloader.getInstance()!.onApplicationPause(false);
            step(10);
            Assert.Equal(isNew, Repository.getInstance() != before);
        }
    }

    /// <summary>As when he minimises the game in the evening.</summary>
    [Fact]
    public void ALevelWaitsForThePlayerOvernight()
    {
        var clock = new Clockwork();
        (Host.Time, StartOptions.level, StartOptions.seed) = (clock, 1, 7);
        Frames.until(() => Repository.getInstance().gameStarted);
        step(60);
        var level = (LevelState)Repository.getInstance().stateManager.currentState!;
        BasePreloader.getInstance()!.onApplicationPause(true);
        clock.now = clock.now.AddHours(10);
        BasePreloader.getInstance()!.onApplicationPause(false);
        step(10);
        Assert.Same(level, Repository.getInstance().stateManager.currentState);
    }

    /// <summary>Lets the game fail, and presses the button of the dialog that says so.</summary>
    static void leaveByError()
    {
        Quorlin.current!.stage.addEventListener(Event.ENTER_FRAME, static _ => throw new InvalidOperationException("broken"));
        step(30);
        click(((DialogWindowQuorlin)Repository.getInstance().dialogManager.getWindow(DialogList.ERROR)!).getElement("PopupCanvas.ButtonUpdate")!);
        ((MemoryLog)Host.Log).Entries.Clear();
    }

    static void click(DisplayObject button)
    {
        var place = button.localToGlobal(new Point(button.width / button.scaleX / 2, button.height / button.scaleY / 2));
        foreach (var down in new[] { false, true, false })
        {
            Host.Point(place.x, place.y, down);
            step(2);
        }
    }

    static void begin(HostMode mode)
    {
        CleanUp.start(mode);
        Program.takeServerIn();
        Program.defineScenes();
        Scenes.Load(Splash.GAME_SCENE);
    }

    static void step(int frames)
    {
        for (; frames > 0; frames--) Host.Step(FRAME);
    }

    public void Dispose() => CleanUp.forgetAll();

    sealed class Clockwork : TimeProvider
    {
        public DateTimeOffset now = DateTimeOffset.UtcNow;

        public override DateTimeOffset GetUtcNow() => now;
    }

    sealed class Stubborn : ISingleton
    {
        public Stubborn() => SingletonManager.getInstance().addSingleton(this);

        public void destroy() => throw new InvalidOperationException("stubborn");
    }
}
