using injection;
using pellatrove.domain;
using pellatrove.domain.tutorial;
using pellatrove.state;
using pellatrove.tutorial;
using Platform;
using Pollywink.Tests.state;
using quorlin;
using quorlin.display;
using vantex.geom;
using Xunit;

namespace Pollywink.Tests.tutorial;

/// <summary>What lessons draw over a level.</summary>
public sealed class OverlayTests : IDisposable
{
    readonly PlayedGame _game = new();
    readonly ITutorialView _view;
    readonly TutorialLevelState _level;

    public OverlayTests()
    {
        Repository.getInstance().selectedLevel = "lvl10";
        _game.states.manualStateRequest(GameState.TUTORIAL_LEVEL);
        _game.waitUntil(_game.states.isStateStarted);
        _level = (TutorialLevelState)_game.states.currentState!;
        _view = Repository.getInstance().injector!.Get<ITutorialView>();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void HolesFollowTheirCellsInEveryWindow()
    {
        _view.drawBlockerFromPoints([new() { x = 3, y = 7 }, new() { x = 3, y = 8 }, new() { x = 5, y = 5 }]);
        Assert.False(_view.hitBlocker(centreOf(0, 0)));
        _view.isTutorial = true;
        foreach (var (width, height) in new[] { (850, 640), (1280, 720), (600, 900), (333, 777) })
        {
            Host.Resize(width, height);
            _game.step();
            for (var x = 0; x < 9; x++)
                for (var y = 0; y < 9; y++)
                    Assert.Equal((x, y) is not ((3, 7) or (3, 8) or (5, 5)), _view.hitBlocker(centreOf(x, y)));
            foreach (var corner in new[] { (1, 1), (width - 1, 1), (1, height - 1), (width - 1, height - 1) })
                Assert.True(_view.hitBlocker(new Point(corner.Item1, corner.Item2)));
        }
        _view.hideBlocker(animate: false);
        Assert.False(_view.hitBlocker(centreOf(0, 0)));
        Assert.Empty(Host.Faults);
    }

    /// <summary>Its button, what is dimmed, and time can do it, but not a tap before the player has seen it.</summary>
    [Theory]
    [InlineData(true, 0, true, 1)]
    [InlineData(true, 1000, false, 1)]
    [InlineData(true, 0, false, 0)]
    [InlineData(false, 1000, true, 0)]
    public void AMessageIsClosed(bool hasButton, int timeout, bool isTouched, int closed)
    {
        var count = 0;
        _view.drawBlocker();
        _view.showDialog("Meow", new TutorialActionDialogData { timeoutMs = timeout }, null, hasButton ? close : null);
        if (isTouched) Mouse.click(new Point(20, 620));
        Assert.Equal(0, count);
        _game.wait(0.6f);
        if (isTouched) Mouse.click(new Point(20, 620));
        _game.wait(2);
        Assert.Equal(closed, count);
        Assert.Equal(timeout > 0 && hasButton, _view.isLastTimeTimeOut());

        void close()
        {
            count++;
            _view.hideDialog();
        }
    }

    /// <summary>It is still in the picture behind the bar.</summary>
    [Fact]
    public void WhatIsDimmedFadesWhileTheNextLessonLoads()
    {
        _view.drawBlocker();
        _game.wait(0.6f);
        _view.hideBlocker();
        Repository.getInstance().selectedLevel = "lvl1";
        _game.states.manualStateRequest(GameState.LEVEL_STATE);
        _view.isTutorial = true;
        Assert.True(_view.hitBlocker(new Point(1, 1)));
    }

    /// <summary>It is lent by the screen, which lays itself out anew when the window is turned.</summary>
    [Fact]
    public void ALessonIsSkippedOnce()
    {
        var (count, button) = (0, (DisplayObject)_level.getUI()!.tutorialSkip);
        Assert.False(button.visible);
        _view.drawBlocker();
        _view.showSkip(() => count++);
        _view.showDialog("Meow", new TutorialActionDialogData { cellX = 400, cellY = 300 }, null);
        _view.setSkipSettings(new SkipSettingsData { portraitEnable = true, portraitX = -50, portraitY = 100 });
        foreach (var (width, height) in new[] { (600, 900), (1280, 720) })
        {
            Host.Resize(width, height);
            _game.wait(0.2f);
            var place = button.getBounds(Quorlin.current!.stage);
            Assert.True(new Rectangle(0, 0, width, height).containsRect(place), $"{place} is outside {width}x{height}");
            if (width > height) continue;

            // It keeps to the message, in units of the layout.
            var scale = _level.ui!.scaleX;
            Assert.Equal(400 * width / 850f - 50 * scale, button.localToGlobal(new Point(0, 0)).x, 1f);
        }
        for (var i = 0; i < 2; i++) Mouse.press(button);
        Assert.Equal(1, count);
        _view.hideSkip();
        Assert.False(button.visible);
        Assert.Same(_level.ui, button.parent);
    }

    Point centreOf(int x, int y) => Mouse.middleOf(_level.injector!, x, y);
}
