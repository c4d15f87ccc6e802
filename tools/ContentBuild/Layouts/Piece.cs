/*
 * Sets finished layers in rows and columns by shifting their coordinates. Row and Column expect
 * pieces centred on (0, 0) and return one that is centred there too, so that results can be
 * nested.
 */
using System.Text.Json.Nodes;

namespace ContentBuild.Layouts;

/// <summary>Finished layers of a template, and the room that they take around the point (0, 0).</summary>
sealed record Piece(float Width, float Height, IReadOnlyList<JsonObject> Layers)
{
    /// <summary>The distance to what stands above.</summary>
    public float Above { get; init; }

    /// <summary>
    /// Changes the layers themselves and returns the same piece, so a second call adds to the
    /// first. Each call rounds to whole units.
    /// </summary>
    public Piece Move(float x, float y)
    {
        foreach (var layer in Layers)
        {
            layer["x"] = MathF.Round((float)layer["x"]! + x);
            layer["y"] = MathF.Round((float)layer["y"]! + y);
        }
        return this;
    }

    /// <summary>Side by side, centred.</summary>
    public static Piece Row(IReadOnlyList<Piece> pieces, float gap)
    {
        // Widths 100 and 60 with a gap of 10 make 170: the centres come to -35 and 55. An empty
        // list fails at Max.
        var width = pieces.Sum(static p => p.Width) + gap * (pieces.Count - 1);
        var x = -width / 2;
        foreach (var piece in pieces)
        {
            piece.Move(x + piece.Width / 2, 0);
            x += piece.Width + gap;
        }
        return new(width, pieces.Max(static p => p.Height), [.. pieces.SelectMany(static p => p.Layers)]);
    }

    /// <summary>One below the other, centred.</summary>
    public static Piece Column(IReadOnlyList<Piece> pieces)
    {
        if (pieces.Count == 0)
            return new(0, 0, []);
        var height = pieces.Sum(static p => p.Height) + pieces.Skip(1).Sum(static p => p.Above);
        // The first piece's Above is taken off here because the loop adds it again; it doesn't
        // count in the height.
        var y = -height / 2 - pieces[0].Above;
        foreach (var piece in pieces)
        {
            y += piece.Above;
            piece.Move(0, y + piece.Height / 2);
            y += piece.Height;
        }
        return new(pieces.Max(static p => p.Width), height, [.. pieces.SelectMany(static p => p.Layers)]);
    }
}
