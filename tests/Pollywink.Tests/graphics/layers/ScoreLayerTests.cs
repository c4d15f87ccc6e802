using pellatrove;
using pellatrove.game;
using pellatrove.graphics.layers;
using pellatrove.misc;
using quorlin.text;
using Xunit;

namespace Pollywink.Tests.graphics.layers;

public class ScoreLayerTests
{
    const string BOARD = """
        RRBR
        GGYG
        """;

    [Fact]
    public void theScoresOfAStoneRiseAboveItInLines()
    {
        using var level = new ShownLevel(BOARD, "50, red 60");
        var layer = level.get<ScoreLayer>();
        var explosion = new Explosion(level.field.getStone(1, 1)!);
        explosion.scores.AddRange([new(60, ScoreType.RED), new(20, ScoreType.RED), new(100, ScoreType.RED)]);
        layer.showScores(explosion);
        Assert.Equal([("60", 96, 71), ("20", 96, 91), ("100", 96, 111)], texts(layer));

        level.wait(0.88f);
        Assert.Equal([-59, -39, -19], texts(layer).Select(static text => text.y), (one, other) => System.Math.Abs(one - other) < 10);
        Assert.All(Enumerable.Range(0, 3), i => Assert.InRange(layer.getChildAt(i).alpha, 0, 0.1f));
        level.wait(0.05f);
        Assert.Empty(texts(layer));

        // A new bonus is seen below them.
        explosion.createdBonus = explosion.stone;
        layer.showScores(explosion);
        Assert.Equal([26, 46, 66], texts(layer).Select(static text => text.y));
    }

    [Fact]
    public void onlyGoodMovesArePraised()
    {
        using var level = new ShownLevel(BOARD, "50, red 60");
        var layer = level.get<ScoreLayer>();
        Assert.Equal([null, 1, 3, 4], new[] { 1249, 1250, 9999, 10000 }.Select(score => layer.getComplement(score)?.id));
        layer.showComplement(1249);
        Assert.Empty(texts(layer));
        layer.showComplement(1250);
        var (_, x, y) = Assert.Single(texts(layer));
        Assert.Equal((128, 64), (x, y));

        level.wait(ScoreLayer.COMPLEMENT_TIME + 0.1f);
        ApplicationConfig.getInstance().init(new ValueMap { [ApplicationConfig.IS_EDITOR] = 1 });
        layer.showComplement(1250);
        Assert.False(layer.showWellPlayedComplement());
        Assert.Empty(texts(layer));
        ApplicationConfig.getInstance().destroy();
    }

    [Fact]
    public void whatIsSaidAtTheSameTimeCanBeRead()
    {
        using var level = new ShownLevel(BOARD, "50, red 60");
        var layer = level.get<ScoreLayer>();
        layer.showTurn(ComplementData.USER_TURN, 1);
        layer.showComplement(1250);
        layer.showWellPlayedComplement();
        Assert.Equal([64, 136, 208], texts(layer).Select(static text => text.y));
        Assert.Equal([64, 136, 208], layer.ribbons.children.Select(static ribbon => ribbon.y));

        level.wait(1.1f);
        layer.showTurn(ComplementData.USER_TURN, 0.3f);
        Assert.Equal([136, 208, 64], layer.ribbons.children.Select(static ribbon => ribbon.y));
        level.wait(0.5f);
        Assert.Equal((0, 0), (layer.numChildren, layer.ribbons.numChildren));
    }

    /// <summary>From the highest to the lowest in sight.</summary>
    static List<(string text, float x, float y)> texts(ScoreLayer layer) =>
    [
        .. layer.children.OfType<TextField>().Reverse()
            .Select(static field => (field.text, field.x, field.y)),
    ];
}
