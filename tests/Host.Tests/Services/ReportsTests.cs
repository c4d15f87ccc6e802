using System.IO;
using Xunit;

namespace Platform;

public class ReportsTests : IDisposable
{
    public void Dispose() => Host.ResetServices();

    [Fact]
    public void ReportsNeverFillTheDisk()
    {
        var path = Path.Combine(Host.Folders.Saves, "reports.txt");
        using (var reports = new FileReports(path))
        {
            var text = new string('x', 300_000);
            for (var i = 0; i < 12; i++)
                reports.Add("service", $"event{i}", text);
        }

        Assert.Equal(2, Directory.GetFiles(Host.Folders.Saves, "reports*").Length);
        Assert.InRange(new FileInfo(path).Length, 1, 1_500_000);
        Assert.Contains("event11", File.ReadAllText(path), StringComparison.Ordinal);
    }
}
