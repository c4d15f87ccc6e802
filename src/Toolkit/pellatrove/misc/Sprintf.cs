using System.Text;

namespace pellatrove.misc;

/// <summary>Formats values as C's printf does, the same on every computer. Nothing in a format or its values is an error.</summary>
public static class Sprintf
{
    /// <summary>Each directive takes the next value; a missing one counts as null.</summary>
    public static string format(string? format, IReadOnlyList<object?>? args)
    {
        if (format is null) return "";

        var output = new StringBuilder();
        var position = 0;
        var next = 0;
        while (format.IndexOf('%', position) is var start and >= 0)
        {
            output.Append(format, position, start - position);
            position = start + 1;

            var directive = SprintfDirective.read(format, ref position);
            if (directive.conversion == '%')
            {
                output.Append('%');
                continue;
            }
            output.Append(directive.write(next < args?.Count ? args[next] : null));
            next++;
        }
        return output.Append(format, position, format.Length - position).ToString();
    }
}
