using System;
using System.Collections.Generic;
using System.Linq;
using Xunit;

namespace ContentBuild.Clips;

public class AnimationTests
{
    static readonly Palette _palette = new(new Dictionary<string, string> { ["white"] = "#FFFFFF" });

    [Fact]
    public void FewKeysTellTheWholeMovement()
    {
        var part = new Part { Pic = "a", X = Track.Parse("0 out 100@1"), Turn = Track.Parse("0 720@1"), Alpha = Track.Parse("1 1@0.5 0@1") };
        var layer = Animation.Of("a", new Movement { Parts = [part] }, _palette).Layers.Single();

        Assert.InRange(layer.Keys.Count, 6, 20);
        for (var frame = 0; frame <= 50; frame++)
        {
            var (told, meant) = (layer.At(frame), part.At(frame / 50f, 0));
            Assert.Equal(meant.X, told.X, 0.31);
            Assert.Equal(meant.Alpha, told.Alpha, 0.03);
        }
        // The game turns the short way from key to key.
        Assert.All(layer.Keys.Zip(layer.Keys.Skip(1)), static pair => Assert.True(Math.Abs(pair.First.Pose.Turn - pair.Second.Pose.Turn) < 180));
    }

    [Fact]
    public void CopiesOfABurstFlyEverywhere()
    {
        var burst = new Part { Pic = "a", Count = 4, Fly = Track.Parse("0 10@1"), From = 0.5f };
        var ends = Animation.Of("a", new Movement { Parts = [burst] }, _palette).Layers.Select(static l => l.Keys[^1].Pose).ToArray();

        Assert.Equal([(10, 0), (0, 10), (-10, 0), (0, -10)], ends.Select(static p => ((int)MathF.Round(p.X), (int)MathF.Round(p.Y))));
        Assert.Equal(0, burst.At(0.4f, 0).Alpha);
    }
}
