using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.graphics;
using quorlin;
using Xunit;

namespace Pollywink.Tests.graphics;

public sealed class StartBoostersViewTests
{
    [Fact]
    public void boostersComeBeforeTheFirstMove()
    {
        using var shown = open();
        Assert.True(shown.waitFor(GameEvent.MOVE_END));
        Assert.Equal("BPYG. RYPYR RBsPB GYRBG RGGRR", shown.rows);
        Assert.True(shown.field.active);
    }

    [Fact]
    public void boostersEndWithTheirLevel()
    {
        using var shown = open();
        var shownAtFirst = Quorlin.current!.stage.numChildren;
        shown.open("BPYGR\nRYPYR\nRBBPB\nGYRBG\nRGGRR");
        shown.events.Clear();
        shown.wait(5);
        Assert.DoesNotContain(shown.events, found => found.type == "explosionView");
        Assert.Equal(shownAtFirst - 1, Quorlin.current.stage.numChildren);
    }

    static ShownLevel open() => new("BPYGR\nRYPYR\nRBBPB\nGYRBG\nRGGRR", "9, red 9", static level =>
    {
        level.boosters = new StartBoosterDataSource();
        foreach (var name in new[] { "makeSuper", "explodeSquare" })
        {
            level.boosters.addData(new() { type = name, count = 1 });
            Repository.getInstance().selectedStartBoosters[name] = true;
        }
    });
}
