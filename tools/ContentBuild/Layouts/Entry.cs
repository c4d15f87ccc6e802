namespace ContentBuild.Layouts;

/// <summary>A line of a layout as it is meant for one shape of the window.</summary>
sealed record Entry(SourceLine Source, Wording Wording)
{
    public string Place => Source.Place;

    /// <summary>What is fixed to a side of the window or has a place of its own takes no room among the other lines.</summary>
    public bool IsPlaced => Wording.IsPlaced;

    /// <summary>Leaves out what this shape doesn't have.</summary>
    public static IReadOnlyList<Entry> Read(IEnumerable<SourceLine> lines, Shape shape, StyleBook styles) =>
        [.. from line in lines
            let wording = Wording.Read(line.Text, shape, styles, line.Place)
            where wording != null
            select new Entry(line, wording)];
}
