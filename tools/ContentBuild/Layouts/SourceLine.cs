namespace ContentBuild.Layouts;

/// <summary>A line of a layout, with those that are indented below it.</summary>
/// <param name="IsBeside">It begins with "+": what it describes stands beside that of the line before.</param>
sealed record SourceLine(string Place, string Text, bool IsBeside, IReadOnlyList<SourceLine> Children)
{
    /// <summary>The lines below this one, for one of the elements that it names.</summary>
    /// <remarks>"a,b" is a for the first and b for the second.</remarks>
    public IReadOnlyList<SourceLine> ChildrenOf(int index) => [.. Children.Select(child => child with
    {
        Text = string.Join(' ', child.Text.Split(' ').Select(word => Choose(word, index))),
        Children = child.ChildrenOf(index),
    })];

    static string Choose(string word, int index) =>
        !word.StartsWith('@') && word.Split(',') is { Length: > 1 } words ? words[index % words.Length] : word;

    public static IReadOnlyList<SourceLine> Nest(string place, IEnumerable<(string Text, int Number)> lines)
    {
        var rest = new Queue<(string Text, int Number)>(lines);
        var nested = Take(place, rest, 0);
        return rest.TryPeek(out var wrong)
            ? throw new ContentException($"{place}:{wrong.Number}", "is indented, but below nothing")
            : nested;
    }

    static List<SourceLine> Take(string place, Queue<(string Text, int Number)> rest, int depth)
    {
        var taken = new List<SourceLine>();
        while (rest.TryPeek(out var line) && IndentOf(line.Text) == depth)
        {
            rest.Dequeue();
            var below = rest.TryPeek(out var next) ? IndentOf(next.Text) : 0;
            var children = below > depth ? Take(place, rest, below) : [];
            taken.Add(new($"{place}:{line.Number}", line.Text.Trim(' ', '+'), line.Text.TrimStart().StartsWith('+'), children));
        }
        return taken;
    }

    static int IndentOf(string text) => text.Length - text.TrimStart().Length;
}
