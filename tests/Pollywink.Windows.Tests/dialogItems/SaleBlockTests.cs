using pellatrove.domain;
using pellatrove.misc;
using pellatrove.windows.dialogItems;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.windows.dialogItems;

/// <summary>Rewards stand in layouts of their own number, each with its amount.</summary>
public class SaleBlockTests
{
    [Fact]
    public void It_changes_with_the_rewards()
    {
        using var game = new StartedGame();
        game.play(1);
        var block = new SaleBlock();
        Assert.Equal(["500", "x3", "2h", "30m", "x1", "x1"], show(("coins", 500), ("wand", 3), ("unlimitedLives", 7200),
            ("unlimitedLives", 1800), ("paw", 1), ("move", 1), ("wand", 1), ("wand", 1)));
        Assert.Equal(["x2"], show(("paw", 2)));
        Assert.Empty(show());
        Assert.Equal(0, block.numChildren);
        Assert.Equal(["x1", "x2"], show(("paw", 1), ("wand", 2)));

        List<string> show(params (string name, int count)[] rewards) =>
        [
            .. block.setContent([.. rewards.Select(static r => new Reward(new ValueMap { ["name"] = r.name, ["count"] = (double)r.count }))])
                .Select(static item => item.getTextField("tfCount")!.text!),
        ];
    }
}
