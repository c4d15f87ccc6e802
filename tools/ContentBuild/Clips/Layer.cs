using SkiaSharp;

namespace ContentBuild.Clips;

/// <summary>One picture's way through an animation, as the few key poses that tell it.</summary>
/// <param name="Pic">Empty where only code shows something.</param>
sealed record Layer(string Pic, string? Bone, float PivotX, float PivotY, SKColor Tint, IReadOnlyList<(int Frame, Pose Pose)> Keys)
{
    /// <summary>Keeps only poses that can't be guessed from their neighbours.</summary>
    public static IReadOnlyList<(int, Pose)> Thin(Pose[] frames)
    {
        var keys = new List<(int, Pose)> { (0, frames[0]) };
        for (var from = 0; from < frames.Length - 1;)
        {
            var to = from + 1;
            while (to + 1 < frames.Length && IsStraight(frames, from, to + 1))
                to++;
            keys.Add((to, frames[to]));
            from = to;
        }
        return keys;
    }

    /// <summary>What fades away elsewhere does not: it would glide back while it fades.</summary>
    public bool EndsAsItBegins => Keys[^1].Pose.LooksLike(Keys[0].Pose) && Keys[^1].Pose.StandsLike(Keys[0].Pose);

    /// <summary>
    /// The keys of an endless movement, whose end is the beginning of the next round. Where the two differ, the pose just
    /// before the end is a key, or the picture would glide back.
    /// </summary>
    public IReadOnlyList<(int Frame, Pose Pose)> Round()
    {
        var last = Keys[^1].Frame - 1;
        return EndsAsItBegins || Keys[^2].Frame == last ? [.. Keys.SkipLast(1)] : [.. Keys.SkipLast(1), (last, At(last))];
    }

    public Pose At(float frame)
    {
        for (var i = 1; i < Keys.Count; i++)
        {
            var ((start, from), (end, to)) = (Keys[i - 1], Keys[i]);
            if (frame < end)
                return Pose.Between(from, to, (frame - start) / (end - start));
        }
        return Keys[^1].Pose;
    }

    static bool IsStraight(Pose[] frames, int from, int to)
    {
        if (!Pose.CanTurn(frames[from], frames[to]))
            return false;
        for (var i = from + 1; i < to; i++)
        {
            if (!frames[i].LooksLike(Pose.Between(frames[from], frames[to], (i - from) / (float)(to - from))))
                return false;
        }
        return true;
    }
}
