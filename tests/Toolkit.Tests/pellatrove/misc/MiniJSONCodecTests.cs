/*
 * Defines how the JSON codec reads and writes: lenient about separators and trailing text, strict
 * about broken tokens, and answering null instead of throwing. Most tests decode a text, encode
 * the result and compare strings, which fixes number forms, escapes, spacing and member order
 * together. The rest cover cut-off texts, extreme nesting, self-reference, culture and error
 * positions.
 */
using System.Globalization;
using pellatrove.misc;
using Xunit;

namespace Toolkit.Tests.pellatrove.misc;

public class MiniJSONCodecTests
{
    /// <summary>
    /// Must be in the exact form that the encoder writes, with a space after a comma but none after
    /// a colon. 123456789012 does not fit in 32 bits.
    /// </summary>
    const string SAVED = """{"a":1, "b":[1, 2.5, "x", -7, 1E-07, 123456789012], "c":null, "d":{"e":true, "f":[], "g":{}}}""";

    [Fact]
    public void What_is_written_reads_the_same() =>
        Assert.Equal(SAVED, MiniJSONCodec.jsonEncode(MiniJSONCodec.jsonDecode(SAVED)));

    /// <summary>
    /// Among the accepted texts, stray or missing commas are tolerated, anything after the first
    /// value is ignored, a repeated key keeps its first place but takes the last value, and the
    /// unknown escape \q disappears. Among the refused ones, 1e999 is beyond the range of a double
    /// and a form feed does not count as white space.
    /// </summary>
    [Theory]
    [InlineData("\uFEFF{}", "{}")]
    [InlineData(" [,1,,2 3,]x", "[1, 2, 3]")]
    [InlineData("""{"a":1 "b":2,"a":3}""", """{"a":3, "b":2}""")]
    [InlineData("[007 -.5 1.5e3 truefalse]", "[7, -0.5, 1500, true, false]")]
    [InlineData("""["\u00E9\q\/\t\"\\"]""", """["\u00e9/\t\"\\"]""")]
    [InlineData("[trueabc]", null)]
    [InlineData("[1-2]", null)]
    [InlineData("[1e999]", null)]
    [InlineData("-", null)]
    [InlineData("nul", null)]
    [InlineData("{x}", null)]
    [InlineData("[1\f]", null)]
    [InlineData("[1}", null)]
    [InlineData("""{"a":1,"b":[{]}""", null)]
    public void Loose_texts_are_read_and_broken_ones_give_null(string text, string? expected)
    {
        var value = MiniJSONCodec.jsonDecode(text);
        Assert.Equal(expected, value is null ? null : MiniJSONCodec.jsonEncode(value));
        Assert.Equal(value is not null, MiniJSONCodec.lastDecodeSuccessful());
    }

    [Fact]
    public void A_text_cut_off_anywhere_gives_null()
    {
        const string TEXT = """{"a":[1.5, "x\n\u00e9", true, null], "b":{"c":false}}""";
        // The lengths start at 0, so the empty text is covered too.
        for (var length = 0; length < TEXT.Length; length++) Assert.Null(MiniJSONCodec.jsonDecode(TEXT[..length]));
        Assert.NotNull(MiniJSONCodec.jsonDecode(TEXT));
    }

    /// <summary>
    /// Recursion without a depth limit would overflow the stack here, and .NET cannot catch that:
    /// the whole test process would end.
    /// </summary>
    [Theory]
    [InlineData("[")]
    [InlineData("""{"a":""")]
    public void Endless_nesting_gives_null(string opening) =>
        Assert.Null(MiniJSONCodec.jsonDecode(string.Concat(Enumerable.Repeat(opening, 100_000))));

    [Fact]
    public void A_map_that_holds_itself_cannot_be_written()
    {
        var map = new ValueMap();
        map["self"] = new List<object?> { map };
        Assert.Null(MiniJSONCodec.jsonEncode(map));
    }

    [Fact]
    public void Names_and_numbers_survive_under_any_culture()
    {
        // Czech writes a decimal comma, which would break the JSON if the current culture were
        // used.
        CultureInfo.CurrentCulture = new CultureInfo("cs");
        var map = new ValueMap { ["name"] = "Zoé😀", ["n"] = 0.1f };

        var json = MiniJSONCodec.jsonEncode(map);

        // The emoji becomes two escapes, one for each half of its surrogate pair. The float 0.1
        // shows its error once widened to a double and written with 15 digits.
        Assert.Equal("""{"name":"Zo\u00e9\ud83d\ude00", "n":0.100000001490116}""", json);
        Assert.Equal("Zoé😀", JsonExtension.jsonToDictionary(json)!["name"]);
    }

    [Fact]
    public void Numbers_that_json_lacks_leave_the_rest_readable() =>
        Assert.Equal("[0, 0, 1]", MiniJSONCodec.jsonEncode(new List<double> { double.NaN, double.NegativeInfinity, 1 }));

    /// <summary>
    /// A plain Dictionary puts a new entry in the slot freed by a removal, so "d" would be listed
    /// first, where "a" was.
    /// </summary>
    [Fact]
    public void Members_keep_their_order_after_removals()
    {
        var map = new ValueMap { ["a"] = 1, ["b"] = 2, ["c"] = 3 };
        map.Remove("a");
        map["d"] = 4;
        Assert.Equal("""{"b":2, "c":3, "d":4}""", MiniJSONCodec.jsonEncode(map));
    }

    [Fact]
    public void A_message_can_name_the_place_of_the_error()
    {
        MiniJSONCodec.jsonDecode("""{"level":12, "goals":[1 2 ?], "moves":20}""");
        // Index 26 is the question mark. The snippet begins five characters before it and here
        // runs to the end of the text.
        Assert.Equal((26, "[1 2 ?], \"moves\":20}"), (MiniJSONCodec.getLastErrorIndex(), MiniJSONCodec.getLastErrorSnippet()));
    }
}
