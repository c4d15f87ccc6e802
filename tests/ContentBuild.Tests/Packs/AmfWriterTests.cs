using System.IO;
using System.IO.Compression;
using Xunit;

namespace ContentBuild.Packs;

public class AmfWriterTests
{
    public static TheoryData<object, string> Values => new()
    {
        { new Dictionary<string, object> { ["name"] = "a" }, "0A0B01 096E616D65 060361 01" },
        { new object[] { 127, 128, 16384, 2097152 }, "090901 047F 048100 04818000 0480C08000" },
        { new object[] { -1, 1.5f }, "090501 04FFFFFFFF 053FF8000000000000" },
    };

    [Theory]
    [MemberData(nameof(Values))]
    public void WritesTheGamesBinaryForm(object value, string bytes)
    {
        using var zlib = new ZLibStream(new MemoryStream(AmfWriter.Write(value)), CompressionMode.Decompress);
        var written = new MemoryStream();
        zlib.CopyTo(written);
        Assert.Equal(bytes.Replace(" ", ""), Convert.ToHexString(written.ToArray()));
    }
}
