using System.IO;
using Platform;
using Xunit;

namespace pellatrove.localProgress;

public sealed class DamagedSavesTests : OfflineTestBase
{
    const string DATA = "user.get#data", LEVELS = "user.get#levels", PREVIOUS = "user.get#previous";

    /// <summary>Each win brings a level and costs a wand, so that halves of different saves are seen.</summary>
    static void win(int level)
    {
        play(level, won: true);
        store.user.useBooster("wand");
        store.flush();
    }

    static (int level, int wands) progress => (repository.user.findLastLevel(), repository.user.boosters.wand);

    [Theory]
    [InlineData(DATA)]
    [InlineData(LEVELS)]
    public void The_last_save_but_one_stands_in_for_a_damaged_one(string name)
    {
        win(1);
        win(2);
        var content = File.ReadAllBytes(file(name));
        foreach (var damage in new Action[]
        {
            () => File.WriteAllBytes(file(name), [.. content[..^9], (byte)(content[^9] ^ 1), .. content[^8..]]),
            () => File.WriteAllBytes(file(name), content[..20]),
            () => File.WriteAllBytes(file(name), []),
            () => File.Delete(file(name)),
        })
        {
            damage();
            start();
            Assert.Equal((3, 2), progress);
        }
        win(3);
        start();
        Assert.Equal((4, 1), progress);
    }

    /// <summary>Whatever stops a save at one of its files, the program's end or a full disk, leaves the save before it.</summary>
    [Theory]
    [InlineData(DATA)]
    [InlineData(LEVELS)]
    [InlineData(PREVIOUS)]
    public void A_save_counts_as_a_whole(string name)
    {
        win(1);
        Directory.CreateDirectory(file(name) + ".new");
        win(2);
        start();
        Assert.Equal((2, 2), progress);

        win(2);
        Directory.Delete(file(name) + ".new");
        closeAndStart();
        Assert.Equal((3, 1), progress);
    }

    [Fact]
    public void A_new_player_is_never_written_over_one_that_cant_be_read()
    {
        win(1);
        var files = Directory.GetFiles(file(""));
        foreach (var each in files) File.AppendAllText(each, " ");
        start();
        Assert.Equal((1, 3), progress);
        Assert.Equal(files.Select(static each => each + ".damaged1").Order(), Directory.GetFiles(file(""), "*.damaged1").Order());
    }

    [Fact]
    public void A_save_that_cant_be_opened_stops_the_start()
    {
        win(1);
        using (File.Open(file(LEVELS), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Contains(LEVELS, Assert.ThrowsAny<Exception>(() => store.loadFromLocalData()).Message);
        start();
        Assert.Equal((2, 2), progress);
    }

    [Fact]
    public void Damaged_settings_are_replaced_by_the_shipped_ones()
    {
        File.WriteAllText(file("config.game"), new string('0', 32) + """{"response":{"restoreDelaySec":1}}""");
        start();
        Assert.Equal(1800, repository.gameConfig.restoreDelaySec);
    }

    [Fact]
    public void Saves_follow_a_folder_that_has_moved()
    {
        win(1);
        using var empty = new TemporaryFolders();
        Host.Folders = new MovedFolders(empty.Saves, Host.Folders.Saves);
        // An earlier try was cut off.
        Directory.CreateDirectory(Path.Combine(empty.Saves, "localData.new", "commands"));
        foreach (var level in new[] { 2, 3 })
        {
            LocalDataHelper.fixAndroidSaveData();
            start();
            Assert.Equal((level, 4 - level), progress);
            win(level);
        }
    }

    [Fact]
    public void A_deleted_player_doesnt_come_back()
    {
        win(1);
        store.clearLocalUser();
        store.user.addCoins(5);
        closeAndStart();
        Assert.Equal((1, 3), progress);
        Assert.Equal(20, repository.user.currency.coins);
    }

    sealed class MovedFolders(string saves, string old) : Folders(saves), IFolders
    {
        public string OldSaves => old;
    }
}
