namespace ContentBuild.Clips;

/// <summary>How a picture stands at one moment: place in units, turn in degrees.</summary>
readonly record struct Pose(float X, float Y, float ScaleX, float ScaleY, float Turn, float Alpha)
{
    const float SeenPlace = 0.7f, SeenScale = 0.025f, SeenTurn = 4, SeenAlpha = 0.05f;

    // The game turns the short way, so a step must stay clearly below half a turn.
    const float MostTurn = 150;

    public static Pose Between(Pose a, Pose b, float share) => new(
        a.X + (b.X - a.X) * share, a.Y + (b.Y - a.Y) * share,
        a.ScaleX + (b.ScaleX - a.ScaleX) * share, a.ScaleY + (b.ScaleY - a.ScaleY) * share,
        a.Turn + (b.Turn - a.Turn) * share, a.Alpha + (b.Alpha - a.Alpha) * share);

    public static bool CanTurn(Pose a, Pose b) => MathF.Abs(a.Turn - b.Turn) < MostTurn;

    /// <summary>As a part of a larger picture that is scaled about its centre.</summary>
    public Pose Scaled(float scale) => this with { X = X * scale, Y = Y * scale, ScaleX = ScaleX * scale, ScaleY = ScaleY * scale };

    /// <summary>As a part of a larger picture that is turned around its centre.</summary>
    public Pose Turned(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return this with { X = X * cos - Y * sin, Y = X * sin + Y * cos, Turn = Turn + degrees };
    }

    /// <summary>Whether nobody sees the difference.</summary>
    public bool LooksLike(Pose other) =>
        MathF.Abs(Alpha - other.Alpha) < SeenAlpha && (Alpha < SeenAlpha || StandsLike(other));

    /// <summary>The same, whether there is anything to see or not.</summary>
    public bool StandsLike(Pose other) =>
        MathF.Abs(X - other.X) < SeenPlace && MathF.Abs(Y - other.Y) < SeenPlace
        && MathF.Abs(ScaleX - other.ScaleX) < SeenScale && MathF.Abs(ScaleY - other.ScaleY) < SeenScale
        && MathF.Abs(Turn - other.Turn) < SeenTurn;
}
