namespace ContentBuild.Lettering;

/// <summary>Where the pen stands, and how wide it is there.</summary>
readonly record struct PenPoint(float X, float Y, float Radius);

/// <summary>A straight movement of the pen, which may grow or shrink on the way.</summary>
readonly record struct PenLine(PenPoint From, PenPoint To)
{
    public PenLine Moved(float x, float y) => new(
        From with { X = From.X + x, Y = From.Y + y }, To with { X = To.X + x, Y = To.Y + y });

    /// <summary>How far a point is from the ink; negative within it.</summary>
    public float DistanceTo(float x, float y)
    {
        var (dx, dy) = (To.X - From.X, To.Y - From.Y);
        var length = MathF.Sqrt(dx * dx + dy * dy);
        var growth = length > 0 ? (To.Radius - From.Radius) / length : 1;
        if (MathF.Abs(growth) >= 1)
        {
            // One end's circle holds the whole line.
            var end = To.Radius > From.Radius ? To : From;
            return Hypot(x - end.X, y - end.Y) - end.Radius;
        }
        var along = ((x - From.X) * dx + (y - From.Y) * dy) / length;
        var beside = MathF.Abs((x - From.X) * dy - (y - From.Y) * dx) / length;
        var nearest = Math.Clamp(along + beside * growth / MathF.Sqrt(1 - growth * growth), 0, length);
        return Hypot(along - nearest, beside) - From.Radius - growth * nearest;
    }

    static float Hypot(float x, float y) => MathF.Sqrt(x * x + y * y);
}
