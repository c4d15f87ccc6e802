using injection;
using LayoutShow;
using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.game.controllers;
using Platform;
using pollywink.ui.field;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.ui.field;

/// <summary>The panels beside the board tell what has happened on it.</summary>
public class LevelPanelsTests
{
    [Theory]
    [InlineData(0, 0.1062)]
    [InlineData(500, 0.2384)]
    [InlineData(1500, 0.4706)]
    [InlineData(3000, 0.7706)]
    [InlineData(16500, 0.8853)]
    [InlineData(40000, 1)]
    public void The_bar_reaches_each_star_with_its_score(int score, double share)
    {
        using var layout = new ShownLayout(HostMode.Headless, 850, 640);
        var panel = new PollywinkScorePanelQuorlin();
        panel.setMedalScores(new StarsDataSource(1000, 2000, 3000));
        Assert.Equal(share, panel.getScoresFactor(score), 0.0001);
    }

    [Fact]
    public void Goals_count_stones_when_they_land()
    {
        using var game = new StartedGame();
        game.play(1, new pellatrove.state.GameStateData { replaySeed = 7 });
        var panel = game.level.getUI()!.requirements;
        var (judge, counter) = (game.level.injector!.Get<LevelCompleteController>(), game.level.getCounter());
        var items = Enumerable.Range(0, 2).Select(i => panel.getRequirementItem(i)!).ToList();

        int done() => items.Sum(item => judge.getCount(item.requirement, counter));
        for (var moves = 0; done() == 0 && moves < 10; moves++)
        {
            game.waitUntil(() => game.field.active);
            game.move();
            game.step(30);
        }
        Assert.True(done() >= 3);
        Assert.Equal(0, items.Sum(item => item.count));

        // Others may have gone in the meantime.
        game.step(480);
        Assert.Equal(done(), items.Sum(item => item.count));
        Assert.Empty(Host.Faults);
    }

    /// <summary>It beats when something arrives.</summary>
    [Fact]
    public void A_goals_picture_fits_its_place_after_the_window_was_turned()
    {
        using var game = new StartedGame();
        game.play(1);
        var goal = (PollywinkRequirementsPanelItemQuorlin)game.level.getUI()!.requirements.getRequirementItem(0)!;
        goal.count = 1;
        game.step(6);
        Repository.getInstance().resizer.resize(600, 900);
        game.step(60);
        Assert.Equal(goal.getLayerTemplate("ContainerItem")!.scaleX, goal.iconContainer.scaleX, 0.001f);
    }

    /// <summary>The last pieces still fly when the level is won.</summary>
    [Fact]
    public void A_win_is_celebrated_when_all_goals_are_ticked()
    {
        using var game = new StartedGame();
        game.win();
        game.waitUntil(() => game.level.getGameField()!.glowShowed);
        var goals = game.level.getUI()!.requirements;
        for (var i = 0; goals.getRequirementItem(i) is { } goal; i++) Assert.Equal(goal.getNeed(), goal.count);
    }
}
