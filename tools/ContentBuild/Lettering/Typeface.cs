using System.Text.Json;

namespace ContentBuild.Lettering;

/// <summary>A typeface drawn with a round pen. <see cref="Em"/> units make its size; y goes up from the baseline.</summary>
sealed record Typeface
{
    public required int Em { get; init; }
    public required int Ascent { get; init; }
    public required int Descent { get; init; }
    public int CapHeight { get; init; }
    public int XHeight { get; init; }
    public int Stroke { get; init; }

    /// <summary>By which the game asks for it.</summary>
    public IReadOnlyList<string> Names { get; init; } = ["BubbleBodySdf"];
    public required IReadOnlyDictionary<string, Letter> Letters { get; init; }

    /// <summary>Closer pairs of letters, for whoever sets type by hand; the game's texts don't use them.</summary>
    public JsonElement Pairs { get; init; }

    /// <summary>The characters; longer names are accents that only other letters use.</summary>
    public IEnumerable<char> Characters => Letters.Keys.Where(static k => k.Length == 1).Select(static k => k[0]).Order();

    public IEnumerable<PenLine> LinesOf(string letter)
    {
        if (!Letters.TryGetValue(letter, out var found))
            throw new FormatException($"there is no letter {letter}");
        return found.Strokes.SelectMany(LinesOf).Concat(found.Parts.SelectMany(part => LinesOf(part[0].GetString()!)
            .Select(line => line.Moved(part[1].GetSingle(), part[2].GetSingle()))));
    }

    static IEnumerable<PenLine> LinesOf(float[][] stroke)
    {
        const int pieces = 16;
        var from = new PenPoint(stroke[0][0], stroke[0][1], stroke[0][2] / 2);
        if (stroke.Length == 1)
            yield return new(from, from);
        foreach (var step in stroke.Skip(1))
        {
            var to = new PenPoint(step[^3], step[^2], step[^1] / 2);
            if (step.Length == 3)
                yield return new(from, to);
            else
            {
                var before = from;
                for (var i = 1; i <= pieces; i++)
                {
                    var at = Curve(from, step, to, i / (float)pieces);
                    yield return new(before, at);
                    before = at;
                }
            }
            from = to;
        }
    }

    static PenPoint Curve(PenPoint from, float[] handles, PenPoint to, float t)
    {
        var u = 1 - t;
        var (a, b, c, d) = (u * u * u, 3 * u * u * t, 3 * u * t * t, t * t * t);
        return new(
            a * from.X + b * handles[0] + c * handles[2] + d * to.X, a * from.Y + b * handles[1] + c * handles[3] + d * to.Y,
            from.Radius + (to.Radius - from.Radius) * t * t * (3 - 2 * t));
    }
}
