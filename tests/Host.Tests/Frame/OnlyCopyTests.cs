using System.IO;
using System.Threading;
using System.Threading.Tasks;
using Xunit;

namespace Platform;

public sealed class OnlyCopyTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose()
    {
        Disk.LongestWait = 8;
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public async Task ASecondCopyCallsTheFirstAndGivesWay()
    {
        using var first = OnlyCopy.TryBe(_folder)!;
        var second = Task.Run(() => OnlyCopy.TryBe(_folder));
        Assert.True(SpinWait.SpinUntil(() => first.WasCalled(), 5000));
        Assert.Null(await second);
        Thread.Sleep(600);
        Assert.False(first.WasCalled());
    }

    [Fact]
    public async Task ACopyThatIsBeingClosedMakesRoom()
    {
        Task<OnlyCopy?> second;
        using (OnlyCopy.TryBe(_folder))
        {
            second = Task.Run(() => OnlyCopy.TryBe(_folder));
            Assert.True(SpinWait.SpinUntil(() => File.Exists(Path.Combine(_folder, "called")), 5000));
        }
        using var next = await second;
        Assert.NotNull(next);
    }

    [Fact]
    public void AnAutomaticRunLeavesThePlayerAndHisFilesAlone()
    {
        Disk.LongestWait = 1;
        using var player = OnlyCopy.TryBe(_folder)!;
        using var automatic = OnlyCopy.TryBe(_folder, calls: false)!;
        Assert.NotNull(automatic.Fault);
        Assert.False(player.WasCalled());
        // Nor does it answer. Whoever wants to play reads why he can't.
        Assert.Throws<IOException>(() => OnlyCopy.TryBe(_folder));
        Assert.False(player.WasCalled());
    }

    [Fact]
    public void WhereNoFolderCanBeMadeTheGameStartsAllTheSame()
    {
        var file = Path.Combine(_folder, "file");
        File.WriteAllBytes(file, []);
        using var copy = OnlyCopy.TryBe(Path.Combine(file, "saves"));
        Assert.NotNull(copy);
    }
}
