using System.IO;
using System.Threading;
using System.Threading.Tasks;
using Xunit;

namespace Platform;

public sealed class OnlyCopyTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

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
    public async Task AnAutomaticRunLeavesTheFolderToThePlayer()
    {
        var automatic = OnlyCopy.TryBe(_folder, calls: false)!;
        var player = Task.Run(() => OnlyCopy.TryBe(_folder));
        Assert.True(SpinWait.SpinUntil(() => automatic.WasCalled(answers: false), 5000));
        automatic.Dispose();
        using var game = await player;
        Assert.NotNull(game);
        Assert.Null(OnlyCopy.TryBe(_folder, calls: false));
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
