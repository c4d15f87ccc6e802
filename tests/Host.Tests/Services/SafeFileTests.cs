using System.IO;
using System.Text;
using System.Threading;
using Xunit;

namespace Platform;

public sealed class SafeFileTests : IDisposable
{
    readonly string _place = Directory.CreateTempSubdirectory("saves-").FullName;
    readonly string _folder;

    public SafeFileTests()
    {
        _folder = Path.Combine(_place, "game");
        Journal.Quiet = 0;
    }

    public void Dispose()
    {
        Disk.Store = Disk.StoreNow;
        Disk.LongestWait = 8;
        SafeFile.End();
        Directory.Delete(_place, recursive: true);
    }

    /// <summary>Else the game would begin anew, and write over what it has only not found.</summary>
    [Fact]
    public void WhereTheDiskDoesNotAnswerNoFileIsMissing()
    {
        if (OperatingSystem.IsWindows())
            return;
        Disk.LongestWait = 0;
        Assert.Null(SafeFile.Read(Path.Combine(_folder, "save")));
        Assert.Empty(SafeFile.FilesUnder(_folder));
        // The way to a disk in the network that is gone, and to one that was unplugged.
        foreach (var target in new[] { _folder, Path.Combine(_place, "nowhere") })
        {
            Directory.CreateSymbolicLink(_folder, target);
            Assert.ThrowsAny<IOException>(() => SafeFile.Read(Path.Combine(_folder, "save")));
            Assert.ThrowsAny<IOException>(() => SafeFile.FilesUnder(_folder));
            Assert.ThrowsAny<IOException>(Begin);
            File.Delete(_folder);
        }
    }

    /// <summary>A later start would find there what a killed run has left, and take it for newer than all that came after.</summary>
    [Fact]
    public void AFolderThatCantBeListedIsNotEmpty()
    {
        if (OperatingSystem.IsWindows() || Environment.IsPrivilegedProcess)
            return;
        Directory.CreateDirectory(_folder);
        File.SetUnixFileMode(_folder, UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        Assert.Throws<UnauthorizedAccessException>(Begin);
        File.SetUnixFileMode(_folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    /// <summary>The player may have begun anew, because his home wasn't there yet.</summary>
    [Fact]
    public void WhoeverHasStartedWithoutTheFolderWritesNothingWhenItIsThere()
    {
        Directory.Delete(_place);
        File.WriteAllBytes(_place, []);
        Begin();
        Assert.Null(SafeFile.Read(Path.Combine(_folder, "player")));
        File.Delete(_place);
        foreach (var file in new[] { "player", "odd", Path.Combine("deep", "down", "levels") })
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(_folder, file))!);
            File.WriteAllBytes(Path.Combine(_folder, file), Content(7));
        }
        Assert.Throws<IOException>(() => Save(1));
        SafeFile.End();
        Assert.Equal(7, Open(_folder));
    }

    /// <summary>Whoever brings his files back from a backup would else never save again.</summary>
    [Fact]
    public void ALockThatMayOnlyBeReadIsOne()
    {
        Directory.CreateDirectory(_folder);
        var file = new FileInfo(Path.Combine(_folder, "running"));
        file.Create().Dispose();
        file.IsReadOnly = true;
        Begin();
        Save(1);
        Disk.LongestWait = 0;
        Assert.NotNull(OnlyCopy.TryBe(_folder, calls: false)!.Fault);
        SafeFile.End();
        file.IsReadOnly = false;
        Assert.Equal(1, Open(_folder));
    }

    /// <summary>While the program waits for the disk, the player goes on, and at any moment everything may stop.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhateverStopsItTheNextRunHasOneWholeSave(int seed)
    {
        const int last = 50;
        var (chance, disk, faults, saved) = (new Random(seed), new FragileDisk(_folder), new List<string>(), 0);
        // How many saves there were when each step of waiting began.
        var steps = new List<int>();
        Disk.Store = path =>
        {
            if (path != _folder && !path.StartsWith(_folder + Path.DirectorySeparatorChar, StringComparison.Ordinal)) return;
            lock (disk)
            {
                if (Path.GetFileNameWithoutExtension(path) == "journal") steps.Add(saved);
                if (saved < last && chance.Next(6) == 0) Save(++saved);
                var safe = steps.ElementAtOrDefault(steps.Count - 3);
                if (chance.Next(4) == 0) Try("killed", saved, Kill);
                else Try("without power", safe, target => disk.CutPower(target, chance.Next(3) == 0 ? null : chance));
                disk.Store(path);
            }
        };
        Begin();
        while (saved < last)
        {
            lock (disk) Save(++saved);
            Assert.True(Wait.Until(() => Directory.GetFiles(_folder, "journal*").Length == 0, 300));
        }
        SafeFile.End();
        Assert.Empty(faults);
        Assert.Equal(last, Open(_folder));

        void Try(string what, int least, Action<string> stop)
        {
            var copy = Path.Combine(_place, "stopped");
            stop(copy);
            try
            {
                Assert.InRange(Open(copy), least, saved);
            }
            catch (Exception e)
            {
                faults.Add($"{what} after save {saved}: {e}");
            }
            Directory.Delete(copy, recursive: true);
        }

        // Any of the fresh files may just have come to its place.
        void Kill(string target)
        {
            foreach (var file in Directory.GetFiles(_folder, "*", SearchOption.AllDirectories).Where(static file => Path.GetFileName(file) != "running"))
            {
                var copy = target + file[_folder.Length..];
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, chance.Next(2) == 0 ? copy : copy.Replace(".new", ""), overwrite: true);
            }
        }
    }

    [Fact]
    public void NobodyWaitsForTheDiskAndAllReadWhatWasWrittenLast()
    {
        using var disk = new ManualResetEventSlim();
        Disk.Store = _ => disk.Wait();
        var (player, levels) = (Path.Combine(_folder, "player"), Path.Combine(_folder, "deep", "down", "levels"));
        Directory.CreateDirectory(_folder);
        File.WriteAllBytes(player, Content(0));
        Begin();

        for (var i = 1; i <= 3; i++)
        {
            Save(i);
            Assert.Equal(Content(i), SafeFile.Read(player));
            Assert.Equal(Content(i), SafeFile.Read(levels));
        }
        SafeFile.Delete(levels);
        Assert.False(SafeFile.Exists(levels));
        Assert.Null(SafeFile.Read(levels));
        Assert.Empty(SafeFile.FilesUnder(Path.Combine(_folder, "deep")));
        Assert.Contains(Path.Combine(_folder, "odd"), SafeFile.FilesUnder(_folder));
        Assert.Equal(Content(0), File.ReadAllBytes(player));

        disk.Set();
        SafeFile.End();
        Assert.Equal(Content(3), File.ReadAllBytes(player));
        Assert.False(File.Exists(levels));
    }

    [Fact]
    public void AFullDiskIsToldAndChangesNothing()
    {
        if (!File.Exists("/dev/full")) return;
        Begin();
        Save(1);
        File.CreateSymbolicLink(Path.Combine(_folder, "journal.2"), "/dev/full");
        Assert.Contains("disk", Assert.Throws<IOException>(() => Save(2)).Message);
        Assert.Equal(Content(1), SafeFile.Read(Path.Combine(_folder, "player")));
        Save(3);
        SafeFile.End();
        Assert.Equal(3, Open(_folder));
    }

    /// <summary>As when a full disk took a part of a record, and another program held that when it was to be deleted.</summary>
    [Fact]
    public void NothingRemainsOfALongerRecordThatFailed()
    {
        Disk.Store = static _ => throw new IOException();
        Begin();
        File.WriteAllBytes(Path.Combine(_folder, "journal.1"), new byte[9999]);
        Save(1);
        SafeFile.End();
        Disk.Store = Disk.StoreNow;
        Assert.Equal(1, Open(_folder));
    }

    [Fact]
    public void ADiskThatStoresNothingIsToldToWhoeverWritesNext()
    {
        Disk.Store = static _ => throw new IOException("", 28);
        Begin();
        Save(1);
        Assert.True(Wait.Until(() => TrySave(2) is IOException e && e.Message.Contains("disk")));
        // As long as it lasts.
        Assert.Throws<IOException>(() => Save(3));
        Disk.Store = Disk.StoreNow;
        Assert.True(Wait.Until(() => TrySave(4) == null));
        SafeFile.End();
        Assert.Equal(4, Open(_folder));

        // Nobody saves without a pause. The disk would still be busy with all those records at the end.
        Exception? TrySave(int number)
        {
            Thread.Sleep(100);
            return Record.Exception(() => Save(number));
        }
    }

    /// <summary>On Windows, others may hold a file.</summary>
    [Fact]
    public void AFileThatCantBeReplacedKeepsBackNobody()
    {
        var player = Path.Combine(_folder, "player");
        Directory.CreateDirectory(player);
        Begin();
        Save(1);
        Assert.True(Wait.Until(() => File.Exists(Path.Combine(_folder, "odd"))));
        Save(3);
        Assert.Equal(Content(3), SafeFile.Read(player));
        SafeFile.End();
        Directory.Delete(player);
        Assert.Equal(3, Open(_folder));
    }

    /// <summary>On Windows, whoever looks for viruses does so.</summary>
    [Fact]
    public void AFileThatOthersHoldForAMomentIsReadAfterwards()
    {
        var player = Path.Combine(_folder, "player");
        Directory.CreateDirectory(_folder);
        File.WriteAllBytes(player, Content(1));
        var held = new FileStream(player, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        using var soon = new Timer(_ => held.Dispose(), null, 300, Timeout.Infinite);
        Assert.Equal(Content(1), SafeFile.Read(player));
    }

    /// <summary>On Windows, others may hold files for a while just when the game starts.</summary>
    [Fact]
    public void WhatAKilledRunHasLeftNeverReplacesNewerFiles()
    {
        Disk.Store = static _ => throw new IOException();
        Begin();
        Save(1);
        SafeFile.End();
        Disk.Store = Disk.StoreNow;

        var held = Directory.GetFiles(_folder).Select(static file => File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None)).ToList();
        using var later = new Timer(_ => held.ForEach(static file => file.Dispose()), null, 2000, Timeout.Infinite);
        Begin();
        Save(2);
        SafeFile.End();
        Assert.Equal(2, Open(_folder));
    }

    void Begin() => SafeFile.Begin(OnlyCopy.TryBe(_folder)!);

    /// <summary>Two files that belong together, and one that only every other save has.</summary>
    void Save(int number) => SafeFile.Write(new()
    {
        [Path.Combine(_folder, "player")] = Content(number),
        [Path.Combine(_folder, "deep", "down", "levels")] = Content(number),
        [Path.Combine(_folder, "odd")] = number % 2 == 0 ? null : Content(number),
    });

    static byte[] Content(int number) => Encoding.ASCII.GetBytes(string.Concat(Enumerable.Repeat($"{number} ", 50)));

    /// <summary>Starts the program in a folder, and ends it again.</summary>
    /// <returns>The number of the save that it finds.</returns>
    static int Open(string folder)
    {
        new Journal(OnlyCopy.TryBe(folder)!).Dispose();
        // A busy disk may take longer than the end of the program waits.
        Assert.True(Wait.Until(() => Directory.GetFiles(folder, "journal*").Length == 0));
        var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
            .Where(static file => Path.GetExtension(file) != ".new" && Path.GetFileName(file) != "running").ToList();
        if (files.Count == 0) return 0;
        var number = int.Parse(File.ReadAllText(files[0]).Split(' ')[0]);
        Assert.Equal(2 + number % 2, files.Count);
        Assert.All(files, file => Assert.Equal(Content(number), File.ReadAllBytes(file)));
        return number;
    }
}
