using System.IO;
using System.Threading;
using Xunit;

namespace Platform;

public class OnlyCopyTests
{
    [Fact]
    public void ASecondCopyCallsTheFirstAndGivesWay()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        using (var first = OnlyCopy.TryBe(folder)!)
        {
            Assert.Null(OnlyCopy.TryBe(folder));
            Thread.Sleep(600);
            Assert.True(first.WasCalled());
            Thread.Sleep(600);
            Assert.False(first.WasCalled());
        }
        OnlyCopy.TryBe(folder)!.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
