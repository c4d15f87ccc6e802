using System.IO;
using Xunit;

namespace Platform;

public class SettingsTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("settings-").FullName;
    readonly MemoryLog _log = new();

    public SettingsTests() => Host.Log = _log;

    string FilePath => Path.Combine(_folder, "settings.json");

    public void Dispose()
    {
        Host.ResetServices();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void EntriesOfEachKindOutlastTheProgram()
    {
        var settings = new FileSettings(FilePath);
        settings.SetInt("level", 7);
        settings.SetFloat("level", 0.1f);
        settings.SetText("level", "sept \"日本\"\n");
        settings.Flush();

        var later = new FileSettings(FilePath);
        Assert.Equal((7, 0.1f, "sept \"日本\"\n"), (later.GetInt("level"), later.GetFloat("level"), later.GetText("level")));
        Assert.Equal((false, 0, ""), (later.Has("other"), later.GetInt("other"), later.GetText("other")));

        later.DeleteAll();
        later.Flush();
        Assert.False(new FileSettings(FilePath).Has("level"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void FailedWritingKeepsWhatWasSavedAndIsMadeUpLater(bool diskIsFull)
    {
        if (diskIsFull && !File.Exists("/dev/full"))
            return;
        var settings = new FileSettings(FilePath);
        settings.SetText("name", "old");
        settings.Flush();

        if (diskIsFull)
            File.CreateSymbolicLink(FilePath + ".new", "/dev/full");
        else
            Directory.CreateDirectory(FilePath + ".new");
        settings.SetText("name", "new");
        settings.Flush();
        Assert.Equal("old", new FileSettings(FilePath).GetText("name"));
        Assert.Equal(diskIsFull, _log.Entries.Single().Message.Contains("disk"));

        if (!diskIsFull)
            Directory.Delete(FilePath + ".new");
        settings.Flush();
        Assert.Equal("new", new FileSettings(FilePath).GetText("name"));
    }

    [Fact]
    public void DamagedFileIsPutAsideAndNotLost()
    {
        File.WriteAllText(FilePath, "{\"Texts\":{\"name\":\"ol");
        var settings = new FileSettings(FilePath);
        settings.SetInt("starts", 1);
        settings.Flush();

        Assert.Equal(1, new FileSettings(FilePath).GetInt("starts"));
        Assert.StartsWith("{\"Texts\"", File.ReadAllText(FilePath + ".damaged"));
        Assert.Contains("damaged", _log.Entries.Single().Message);
    }
}
