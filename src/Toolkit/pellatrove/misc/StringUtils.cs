using System.Text.RegularExpressions;

namespace pellatrove.misc;

/// <summary>Puts parameters into translated texts.</summary>
public static partial class StringUtils
{
    /// <summary>
    /// Fills the places marked $0 to $9 in the order in which they stand: the digit selects nothing. A missing parameter
    /// leaves its place empty.
    /// </summary>
    public static string format(string original, IReadOnlyList<object?>? @params)
    {
        var next = 0;
        return placeholder().Replace(original, _ =>
        {
            var index = next++;
            return index < @params?.Count && @params[index] is { } value ? TextForm.of(value) : "";
        });
    }

    [GeneratedRegex(@"\$[0-9]")]
    private static partial Regex placeholder();
}
