/*
 * Holds a width and a height, and reads them from text such as 236x76, both for callers with their
 * own separator and, through Converter, for JSON.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace ContentBuild.Layouts;

/// <summary>Width and height in units of the design.</summary>
readonly record struct Size(float Width, float Height)
{
    /// <param name="text">Two whole numbers with a separator between them.</param>
    public static bool TryParse(string text, char separator, out Size size)
    {
        size = default;
        // The search begins at the second character, so a leading separator is never the middle.
        // Math.Min keeps the start valid for an empty text, which yields false.
        var middle = text.IndexOf(separator, Math.Min(1, text.Length));
        if (middle < 0 || !Number(text[..middle], out var first) || !Number(text[(middle + 1)..], out var second))
            return false;
        size = new(first, second);
        return true;
    }

    /// <summary>
    /// Takes a sign but no spaces or decimals: "-5,12" parses with a comma, "5, 12" doesn't.
    /// Overflow gives false too.
    /// </summary>
    static bool Number(string text, out int number) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);

    public sealed class Converter : JsonConverter<Size?>
    {
        public override Size? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            TryParse(reader.GetString() ?? "", 'x', out var size) ? size : throw new JsonException("A size looks like 236x76.");

        public override void Write(Utf8JsonWriter writer, Size? value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}
