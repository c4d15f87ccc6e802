using System.IO;

namespace ContentBuild.Layouts;

/// <summary>A layout as people write it: one text for all its templates.</summary>
/// <param name="Kind">dialog, screen or item.</param>
/// <param name="Marks">"corner": (0, 0) is the upper left corner of an item; "plain": a dialog has no ribbon; "broad": it is broader in a wide window.</param>
/// <param name="Files">The templates' names with the shapes for which they are.</param>
/// <param name="Lines">Without the first one.</param>
sealed record LayoutSource(
    string Place, string Kind, IReadOnlyList<string> Marks, IReadOnlyList<(string Name, Shape Shape)> Files,
    IReadOnlyList<SourceLine> Lines)
{
    const string Wide = "_landscape", High = "_portrait";

    static readonly string[] _kinds = ["dialog", "screen", "item"];

    public static LayoutSource Read(string file)
    {
        var place = Path.Combine(Path.GetFileName(Path.GetDirectoryName(file)!), Path.GetFileName(file)).Replace('\\', '/');
        var lines = File.ReadAllLines(file).Select((text, index) => (Text: text.TrimEnd(), Number: index + 1))
            .Where(static line => line.Text.Length > 0).ToList();
        if (lines.Count == 0 || lines[0].Text.Split(' ') is not [var kind, .. var rest] || !_kinds.Contains(kind))
            throw new ContentException(place, $"must begin with {string.Join(", ", _kinds[..^1])} or {_kinds[^1]}");
        var marks = rest.TakeWhile(static word => word is "corner" or "plain" or "broad").ToList();
        var files = FilesOf(string.Join(' ', rest.Skip(marks.Count)), Path.GetFileNameWithoutExtension(file));
        return new(place, kind, marks, [.. files], SourceLine.Nest(place, lines.Skip(1)));
    }

    static IEnumerable<(string, Shape)> FilesOf(string header, string name)
    {
        if (string.IsNullOrWhiteSpace(header))
            return [(name + Wide, Shape.Wide), (name + High, Shape.High)];
        var sides = header.Split('|').Select(static side => side.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToArray();
        return sides is [var any]
            ? any.Select(static file => (file, Shape.Any))
            : sides[0].Select(static file => (file, Shape.Wide)).Concat(sides[1].Select(static file => (file, Shape.High)));
    }
}
