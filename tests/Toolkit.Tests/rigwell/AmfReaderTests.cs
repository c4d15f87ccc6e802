using System.IO;
using rigwell.objects.amfReader;
using Xunit;

namespace Toolkit.Tests.rigwell;

public class AmfReaderTests
{
    [Theory]
    [InlineData("04 FF FF FF FF", -1)]
    [InlineData("04 C0 00", 8192)]
    [InlineData("04 81 00", 128)]
    [InlineData("05 3F F8 00 00 00 00 00 00", 1.5)]
    [InlineData("06 05 C3 A9", "é")]
    [InlineData("06 01", "")]
    [InlineData("03", true)]
    [InlineData("01", null)]
    public void ReadsSimpleValues(string bytes, object? expected) => Assert.Equal(expected, readerOf(bytes).read());

    [Fact]
    public void MembersAndElementsComeInOrder()
    {
        // An object of the kind (a, b) with c, an array of one named and two other values, and another object of that kind.
        var reader = readerOf("0A 2B 01 03 61 03 62 04 01 04 02 03 63 04 03 01"
            + "09 05 03 78 04 09 01 04 04 04 05" + "0A 01 04 06 04 07 01");
        var recorder = new Recorder(reader);
        for (var i = 0; i < 3; i++)
            reader.read(recorder);
        Assert.Equal("a1 b2 c3 [2] 4 5 a6 b7", string.Join(' ', recorder.found));
    }

    [Theory]
    [InlineData("0D 01 00", "Unknown AMF 13")]
    [InlineData("07 01", "XMLDocument unsupported")]
    [InlineData("06 04", "AMF reference 2 leads nowhere")]
    [InlineData("0A 02", "AMF references are read for texts only")]
    [InlineData("06 FF FF FF FF 61", "Data end")]
    [InlineData("09 FF FF FF FF 01 01", "Data end")]
    public void DamageIsReported(string bytes, string expected) =>
        Assert.Equal(expected, Assert.Throws<InvalidDataException>(() => readerOf(bytes).read()).Message);

    [Fact]
    public void NumbersAreOfTheKindThatIsAskedFor()
    {
        Assert.Equal(3f, readerOf("04 03").readNumber());
        Assert.Equal("Unknown int AMF 5", Assert.Throws<InvalidDataException>(() => readerOf("05").readIntNumber()).Message);
        Assert.Equal("Unknown number AMF 6", Assert.Throws<InvalidDataException>(() => readerOf("06").readNumber()).Message);
    }

    [Fact]
    public void EndlessNestingDoesNotEndTheProcess() =>
        Assert.Throws<InvalidDataException>(() => readerOf(string.Concat(Enumerable.Repeat("09 03 01", 1_000_000))).read());

    static AmfReader readerOf(string bytes) => new(SkeletonFiles.plain(Convert.FromHexString(bytes.Replace(" ", ""))));

    sealed class Recorder(AmfReader reader) : IAmfReaderProcessor
    {
        public readonly List<string> found = [];

        public void onKeyFound(string key) => found.Add($"{key}{reader.read()}");

        public void onArrayFound(int length)
        {
            found.Add($"[{length}]");
            for (var i = 0; i < length; i++)
                found.Add($"{reader.read()}");
        }
    }
}
