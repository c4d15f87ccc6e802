using System.IO;
using Xunit;

namespace ContentBuild.Sound;

public class SoundBookTests
{
    static readonly string _fixture = Path.Combine(AppContext.BaseDirectory, "Sound", "Fixture");

    // The hashes come from another program that follows the same formulas.
    [Theory]
    [InlineData("short", "d6c11790a54f2942e024aad6ea1d6c23a931d71f1516882538f89237b3b7c665")]
    [InlineData("round", "063c03c82d63d4a87ba28588cd1855c5ffad5190f620c99974a84c341cdc96f4")]
    [InlineData("again", "da4c3e2e888004daa40374c1fb5f496e1b9647200e94743eafccb8f880ae0e7a")]
    public void EveryMachineComputesTheSameSamples(string id, string hash) =>
        Assert.Equal(hash, SoundBook.Read(_fixture).Render(id).Single().Hash);

    [Theory]
    [InlineData("\"peak\": 0.3, \"play\": [\"pluck C4 H4\"]", "H4")]
    [InlineData("\"peak\": 0.3, \"play\": [\"pluck C4 ... C4\"]", "...")]
    [InlineData("\"peak\": 0.3, \"play\": [\"harpp C4\"]", "harpp")]
    [InlineData("\"peak\": 0.3, \"play\": [\"pluck ...\"]", "no notes")]
    [InlineData("\"peak\": 0.3, \"play\": [\"pluck _:4\"]", "silent")]
    [InlineData("\"peak\": 0.3, \"like\": \"nobody\"", "nobody")]
    [InlineData("\"peak\": 0.3, \"order\": [\"A\"], \"parts\": {\"B\": [\"pluck C4\"]}", "part A")]
    [InlineData("\"peek\": 0.3, \"play\": [\"pluck C4\"]", "peek")]
    public void FaultsNameThePlace(string piece, string named)
    {
        var folder = Directory.CreateTempSubdirectory("sound-").FullName;
        try
        {
            File.Copy(Path.Combine(_fixture, "sounds.json"), Path.Combine(folder, "sounds.json"));
            File.WriteAllText(Path.Combine(folder, "music.json"), $"{{\"tune\": {{{piece}}}}}");
            var thrown = Assert.ThrowsAny<Exception>(() => SoundBook.Read(folder).Render("tune").ToList());
            var fault = Assert.IsType<ContentException>(thrown is AggregateException several ? several.InnerException : thrown);
            Assert.Matches("tune|music.json", fault.Message);
            Assert.Contains(named, fault.Message);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
