using System;
using System.Collections.Generic;
using System.Linq;

namespace ContentBuild.Clips;

/// <summary>A named movement of a clip, cut into frames.</summary>
sealed record Animation(string Name, int Frames, bool Loops, IReadOnlyList<Layer> Layers)
{
    public const int FramesPerSecond = 50;

    public static Animation Of(string name, Movement movement, Palette palette)
    {
        var seconds = movement.Loop ?? movement.Time ?? movement.Parts.Max(static p => p.End);
        var frames = Math.Max(1, (int)MathF.Round(seconds * FramesPerSecond));
        return new(name, frames, movement.Loop != null, [.. movement.Parts.SelectMany(p => LayersOf(p, frames, palette))]);
    }

    static IEnumerable<Layer> LayersOf(Part part, int frames, Palette palette)
    {
        var (pics, tints) = (part.Pic.Split(' '), part.Tint.Split(' '));
        for (var copy = 0; copy < part.Count; copy++)
        {
            var poses = new Pose[frames + 1];
            for (var frame = 0; frame <= frames; frame++)
                poses[frame] = part.At(frame / (float)FramesPerSecond, copy);
            yield return new(
                pics[copy % pics.Length], part.Pivot[0], part.Pivot[1], palette[tints[copy % tints.Length]], Layer.Thin(poses));
        }
    }
}
