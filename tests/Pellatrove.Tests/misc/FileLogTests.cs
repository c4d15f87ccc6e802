using System.IO;
using System.IO.Compression;
using System.Text;
using dorrel.console;
using pellatrove.loader.nativeLoaders;
using Platform;
using Xunit;

namespace pellatrove.misc;

public sealed class FileLogTests : IDisposable
{
    public FileLogTests() => Host.Start(HostMode.Headless);

    public void Dispose()
    {
        Cc.file = null;
        FullDiskManager.registerFullDiskErrorCallback(null);
        Host.Reset();
    }

    [Fact]
    public void Lines_have_a_time_and_errors_their_stack()
    {
        Host.Step(12.34f);
        var log = started();

        Cc.logch("App", "a", null, 3);
        log.handleLog("Broken", "at here\nat there", LogKind.Exception);

        var lines = log.getLogContent().ReplaceLineEndings("\n");
        Assert.Equal("12.3 [App]a null 3 \n12.3 Broken\nBroken\nat here\n    at there\n", lines);
    }

    [Fact]
    public void A_pack_holds_this_run_and_the_one_before_without_secrets()
    {
        started();
        Cc.log("{\"token\":\"T0K3N\",\"user\":{\"userToken\": \"T0K3N\"}}", "http://game/api?a=1&token=T0K3N&b=2");
        Cc.log("""{"saved":"{\"pushToken\":\"T0K3N\",\"analyticsSecretKey\":\"T0K3N\"}","last":"seen"}""");
        Cc.log("""{"response":{"purchases":["T0K3N","T0K3N"]}}""", """{"data":"{\"purchases\":[\"T0K3N\",""");
        var log = started();
        log.handleLog("NetworkError: http://game/api/level.end?token=T0K3N", "", LogKind.Error);

        using var pack = new ZipArchive(new MemoryStream(log.getZippedLogs(isError: true)!));
        var texts = pack.Entries.ToDictionary(static entry => entry.Name, static entry => new StreamReader(entry.Open()).ReadToEnd());

        Assert.Equal(["log.txt", "old_log.txt", "screenshot.jpg"], texts.Keys);
        Assert.DoesNotContain(texts.Values, static text => text.Contains("T0K3N"));
        Assert.Contains("&b=2", texts["old_log.txt"]);
        Assert.Contains("seen", texts["old_log.txt"]);
        Assert.True(log.hasOldLog());
    }

    [Fact]
    public void A_long_run_keeps_its_last_two_files()
    {
        var log = started();
        for (var i = 1; i <= 3; i++) Cc.log(i + new string('x', 5 << 20));
        Cc.log("last");

        Assert.EndsWith(" last \n", log.getLogContent().ReplaceLineEndings("\n"));
        Assert.InRange(new FileInfo(log.fullLogPath).Length, 1, 100);
        Assert.StartsWith("0.0 3x", File.ReadAllText(log.fullOldLogPath));
    }

    [Fact]
    public void A_full_disk_is_told_once_and_spoils_nothing()
    {
        if (!File.Exists("/dev/full")) return;
        LocalResourceManager.saveOrUpdateFile("a.json", "old"u8.ToArray(), "1");
        _ = new FullLog();
        var told = 0;
        FullDiskManager.registerFullDiskErrorCallback(_ =>
        {
            told++;
            Cc.log("The player is told");
        });

        for (var i = 0; i < 100; i++) Cc.log(i);
        for (var i = 0; i < 10; i++)
        {
            File.CreateSymbolicLink(LocalResourceManager.SAVE_DIR + "a.json.new", "/dev/full");
            LocalResourceManager.saveOrUpdateFile("a.json", Encoding.UTF8.GetBytes($"new {i}"), "2");
        }

        Assert.Equal(1, told);
        Assert.Equal("old"u8, LocalResourceManager.getFile("a.json"));
        Assert.Equal("1", LocalResourceManager.getVersion("a.json"));
    }

    /// <summary>Begins the log of another run.</summary>
    static FileLogExtension started()
    {
        var log = new FileLogExtension();
        Cc.file = null;
        log.init();
        return log;
    }

    sealed class FullLog : FileLogExtension
    {
        public FullLog()
        {
            init();
            writeStream = new FileStream("/dev/full", FileMode.Open, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0);
        }
    }
}
