using Xunit;

namespace ContentBuild.Clips;

public class AnimationTests
{
    static readonly Palette _palette = new(new Dictionary<string, string> { ["white"] = "#FFFFFF" });

    [Fact]
    public void FewKeysTellTheWholeMovement()
    {
        var part = new Part
        {
            Pic = "a", X = Track.Parse("0 out 100@1"), Turn = Track.Parse("0 720@1"), Alpha = Track.Parse("1 1@0.5 0@1"),
        };
        var layer = Animation.Of("a", new Movement { Parts = [part] }, _palette).Layers.Single();

        Assert.InRange(layer.Keys.Count, 6, 15);
        for (var frame = 0; frame <= 50; frame++)
        {
            var (told, meant) = (layer.At(frame), part.At(frame / 50f, 0));
            Assert.Equal(meant.X, told.X, 0.71);
            Assert.Equal(meant.Alpha, told.Alpha, 0.06);
        }
        // The game turns the short way from key to key.
        var turns = layer.Keys.Select(static k => k.Pose.Turn).ToArray();
        Assert.All(turns.Zip(turns.Skip(1)), static pair => Assert.InRange(pair.Second - pair.First, 0, 179));
    }

    /// <summary>What ends elsewhere than it began jumps back instead of gliding.</summary>
    [Theory]
    [InlineData("0 100@1", "1", 0, 49)]
    [InlineData("0 100@0.2", "1", 0, 10, 49)]
    [InlineData("0 100@0.5 0@1", "1", 0, 25)]
    [InlineData("0 100@1", "0 1@0.5 0@1", 0, 25, 49)]
    [InlineData("5", "1", 0)]
    public void EndlessMovementsKeepTheirWayToTheEnd(string x, string alpha, params int[] keys)
    {
        var part = new Part { Pic = "a", X = Track.Parse(x), Alpha = Track.Parse(alpha) };
        var round = Animation.Of("a", new Movement { Loop = 1, Parts = [part] }, _palette).Layers.Single().Round();
        Assert.Equal(keys, round.Select(static key => key.Frame));
        Assert.All(round, key => Assert.Equal(part.At(key.Frame / 50f, 0).X, key.Pose.X, 0.01));
    }

    [Fact]
    public void CopiesOfABurstFlyEverywhere()
    {
        var burst = new Part { Pic = "a", Count = 4, Fly = Track.Parse("0 10@1"), From = 0.5f };
        var ends = Animation.Of("a", new Movement { Parts = [burst] }, _palette).Layers.Select(static l => l.Keys[^1].Pose);

        Assert.Equal([(10, 0), (0, 10), (-10, 0), (0, -10)], ends.Select(static p => (MathF.Round(p.X), MathF.Round(p.Y))));
        Assert.Equal(0, burst.At(0.4f, 0).Alpha);
    }
}
