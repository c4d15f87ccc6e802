namespace ContentBuild.Clips;

/// <summary>A named movement of a clip, cut into frames.</summary>
/// <param name="Next">The movement that follows by itself.</param>
sealed record Animation(string Name, int Frames, bool Loops, IReadOnlyList<Layer> Layers, string? Next = null)
{
    public const int FramesPerSecond = 50;

    public static Animation Of(string name, Movement movement, Palette palette)
    {
        var frames = FramesOf(movement.Loop ?? movement.Time ?? movement.Parts.Max(static p => p.End));
        return new(name, frames, movement.Loop != null, [.. movement.Parts.SelectMany(p => LayersOf(
            p, frames, palette, (time, copy) => p.At(time, copy).Turned(movement.Turned)))]);
    }

    /// <summary>Lets the first pose of the movement <paramref name="next"/> appear, which then goes on.</summary>
    public static Animation Of(string name, Entrance entrance, string next, Movement movement, Palette palette)
    {
        var frames = FramesOf(entrance.Time);
        return new(
            name, frames, false,
            [
                .. entrance.Below.SelectMany(p => LayersOf(p, frames, palette, p.At)),
                .. movement.Parts.SelectMany(p => LayersOf(
                    p, frames, palette, (time, copy) => p.At(0, copy).Scaled(entrance.Scale.At(time)))),
                .. entrance.Above.SelectMany(p => LayersOf(p, frames, palette, p.At)),
            ],
            next);
    }

    static int FramesOf(float seconds) => Math.Max(1, (int)MathF.Round(seconds * FramesPerSecond));

    static IEnumerable<Layer> LayersOf(Part part, int frames, Palette palette, Func<float, int, Pose> poseAt)
    {
        if (part.Pic == "" && part.Bone == null)
            throw new FormatException("a part needs a \"pic\" or a \"bone\"");
        var (pics, tints) = (part.Pic.Split(' '), part.Tint.Split(' '));
        for (var copy = 0; copy < part.Count; copy++)
        {
            var poses = new Pose[frames + 1];
            for (var frame = 0; frame <= frames; frame++)
                poses[frame] = poseAt(frame / (float)FramesPerSecond, copy);
            yield return new(
                pics[copy % pics.Length], part.Bone, part.Pivot[0], part.Pivot[1], palette[tints[copy % tints.Length]], Layer.Thin(poses));
        }
    }
}
