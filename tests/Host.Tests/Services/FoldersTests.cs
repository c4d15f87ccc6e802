using System.IO;
using Xunit;

namespace Platform;

public class FoldersTests : IDisposable
{
    public void Dispose() => Host.ResetServices();

    [Fact]
    public void OnlyFullDiskIsCalledDisk()
    {
        var missing = Assert.ThrowsAny<IOException>(() => File.ReadAllText(Path.Combine(Host.Folders.Saves, "disk", "file")));
        Assert.DoesNotContain("disk", Host.Folders.Explain(missing).Message);

        if (!File.Exists("/dev/full"))
            return;
        var full = Assert.ThrowsAny<IOException>(() => File.WriteAllText("/dev/full", "text"));
        Assert.Contains("disk", Host.Folders.Explain(full).Message);
    }

    /// <summary>A locked or missing home would else end the program before its window opens.</summary>
    [Fact]
    public void TheirPlaceNeedNotExist()
    {
        if (!OperatingSystem.IsLinux())
            return;
        const string name = "XDG_DATA_HOME";
        var before = Environment.GetEnvironmentVariable(name);
        Environment.SetEnvironmentVariable(name, "/dev/null/home");
        try
        {
            Assert.Equal("/dev/null/home/game", Folders.PlaceFor("game"));
        }
        finally
        {
            Environment.SetEnvironmentVariable(name, before);
        }
    }

    [Fact]
    public void ShippedFilesAreFoundByPathWithoutLastExtensionAndByKind()
    {
        var root = Host.Folders.Saves;
        Directory.CreateDirectory(Path.Combine(root, "Embed"));
        File.WriteAllText(Path.Combine(root, "Embed", "config.flashVars.json"), "{}");
        File.WriteAllText(Path.Combine(root, "Embed", "click.xml"), "<click/>");
        File.WriteAllBytes(Path.Combine(root, "Embed", "click.wav"), Wav.Constant(1000, frames: 22050));
        File.WriteAllBytes(Path.Combine(root, "Embed", "dot.png"), Picture.FromPixels(3, 2, new Rgba8[6]).ToPng());
        var files = new ShippedFiles(root);

        Assert.Equal("{}", files.Text("Embed/config.flashVars"));
        Assert.Equal("<click/>", files.Text("Embed/click"));
        Assert.Equal(0.5f, files.Sound("Embed/click")!.Seconds);
        Assert.Null(files.Text("Embed/config"));
        files.Expect("Embed/dot");
        Assert.NotSame(files.Picture("Embed/dot")!, files.Picture("Embed/dot")!);
        Assert.Null(files.Picture("Embed/click"));

        var load = files.Begin("Embed/click");
        Assert.True(Wait.Until(() => load.Done));
        Assert.IsType<Clip>(load.Asset);

        var picture = files.Begin("Embed/dot");
        Assert.True(Wait.Until(() => picture.Done));
        Assert.Equal(("Embed/dot", 3, 2), Assert.IsType<Picture>(picture.Asset) is var p ? (p.Name, p.Width, p.Height) : default);
    }

    [Fact]
    public void BrokenShippedPictureIsReplacedAndLogged()
    {
        var files = new MemoryShippedFiles();
        files.Add("broken.png", "no picture");
        var load = files.Begin("broken");
        Assert.True(Wait.Until(() => load.Done));

        Assert.NotNull(Assert.IsType<Picture>(load.Asset));
        Assert.Equal(LogKind.Warning, Assert.Single(((MemoryLog)Host.Log).Entries).Kind);
    }

    [Fact]
    public void SubscriberOfTheLogIsNotToldWhatItWritesItself()
    {
        var log = new MemoryLog();
        var heard = "";
        log.Written += (message, _, kind) =>
        {
            heard += $"{kind} {message};";
            log.Write(LogKind.Info, "noted");
        };
        log.Write(LogKind.Warning, "first");
        log.Write(LogKind.Error, "second");

        Assert.Equal("Warning first;Error second;", heard);
        Assert.Equal(["first", "noted", "second", "noted"], log.Entries.Select(static e => e.Message));
    }
}
