using Xunit;

namespace Platform.Tests.Text;

public class TextLinesTests
{
    [Theory]
    [InlineData("", "")]
    [InlineData("one two", "one two")]
    [InlineData("one two three", "one two |three")]
    [InlineData("one    two  ", "one    |two  ")]
    [InlineData("a\n\nb", "a\n|\n|b")]
    [InlineData("unbreakable", "unbreaka|ble")]
    [InlineData("an unbreakable", "an |unbreaka|ble")]
    [InlineData("漢字漢字漢字漢字漢字", "漢字漢字漢字漢字|漢字")]
    public void LinesBreakAtEightCharacters(string text, string expected)
    {
        var lines = new TextLines();
        lines.Arrange(text, 8, static _ => 1);
        var starts = Enumerable.Range(0, lines.Count).Select(lines.Start).Append(text.Length).ToArray();
        Assert.Equal(expected, string.Join('|', Enumerable.Range(0, lines.Count).Select(i => text[starts[i]..starts[i + 1]])));
    }
}
