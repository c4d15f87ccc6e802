namespace ContentBuild.Clips;

/// <summary>One picture of a clip, or a burst of several, as its author describes it.</summary>
sealed record Part
{
    const float Golden = 0.618034f;

    static readonly Track _none = new(0), _full = new(1);

    /// <summary>A drawing; several, parted by spaces, take turns in a burst. Only a <see cref="Bone"/> can do without.</summary>
    public string Pic { get; init; } = "";

    /// <summary>The name by which code hangs texts or other clips here. It is the same part of every movement that has it.</summary>
    public string? Bone { get; init; }

    /// <summary>Colours that the drawing is multiplied with, such as "red-light"; several take turns.</summary>
    public string Tint { get; init; } = "white";

    /// <summary>The fixed point of scaling and turning, as shares of the drawing's width and height.</summary>
    public float[] Pivot { get; init; } = [0.5f, 0.5f];

    /// <summary>When it appears, in seconds; its tracks count from there.</summary>
    public float From { get; init; }

    /// <summary>How many copies there are, spread over <see cref="Arc"/> degrees, each <see cref="Gap"/> later.</summary>
    public int Count { get; init; } = 1;

    /// <summary>Where the first copy flies: 0 right, 90 down.</summary>
    public float Dir { get; init; }
    public float Arc { get; init; } = 360;
    public float Gap { get; init; }

    /// <summary>How much copies differ in way, size and turn: 0 not at all, 0.3 clearly.</summary>
    public float Vary { get; init; }

    /// <summary>Whether the picture points where it flies.</summary>
    public bool Aim { get; init; }

    public Track X { get; init; } = _none;
    public Track Y { get; init; } = _none;
    public Track Fly { get; init; } = _none;
    public Track Fall { get; init; } = _none;
    public Track Scale { get; init; } = _full;
    public Track ScaleX { get; init; } = _full;
    public Track ScaleY { get; init; } = _full;
    public Track Turn { get; init; } = _none;
    public Track Alpha { get; init; } = _full;

    /// <summary>When the last copy's last track ends.</summary>
    public float End
    {
        get
        {
            var end = 0f;
            foreach (var track in new[] { X, Y, Fly, Fall, Scale, ScaleX, ScaleY, Turn, Alpha })
                end = Math.Max(end, track.End);
            return From + (Count - 1) * Gap + end;
        }
    }

    public Pose At(float time, int copy)
    {
        var t = time - From - copy * Gap;
        var angle = Dir + Arc * (copy + 0.5f * Differ(copy, 1)) / Count;
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        var way = Fly.At(t) * (1 + Differ(copy, 2));
        var scale = Scale.At(t) * (1 + Differ(copy, 3));
        return new Pose(
            X.At(t) + cos * way, Y.At(t) + sin * way + Fall.At(t), scale * ScaleX.At(t), scale * ScaleY.At(t),
            Turn.At(t) * (1 + Differ(copy, 4)) * (Vary > 0 && copy % 2 == 1 ? -1 : 1) + (Aim ? angle : 0),
            t < -0.001f ? 0 : Alpha.At(t));
    }

    /// <summary>Spreads copies evenly between plus and minus <see cref="Vary"/>, otherwise for each property.</summary>
    float Differ(int copy, int property)
    {
        var place = (copy + 1) * Golden * property + property * 0.37f;
        return Vary * (2 * (place - MathF.Floor(place)) - 1);
    }
}
